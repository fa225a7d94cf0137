/*
 * Describes the demo campaigns as data: a list of kinds, each with the fields that its campaigns
 * share and one entry for each campaign with its title, pictures and phase. The constants before
 * the list are bundles of fields that are combined by spreading, where the later bundle wins if
 * both set the same key. The list comes from a function, so phases that are made by a call, such
 * as upcoming(40), are made anew each time, while `paused` and the bundles are shared objects. The
 * order of the kinds matters, because feed.ts identifies a kind by its position in the list.
 */
import {
  challenge,
  challengeInVote,
  challengeRanked,
  closed,
  closedWithRanking,
  decided,
  type Fields,
  inApproval,
  participating,
  paused,
  upcoming,
  voting,
} from './phases.ts'
import { item } from './pictures.ts'
import { localized } from './texts.ts'

/**
 * Separates what a kind's campaigns have in common from what sets them apart. An entry in
 * `campaigns` is read by position: 'A Taste of Red' has the subjects 'fig cocktail coffee',
 * separated by spaces, so `fig` is the cover, and its phase is {}, which adds nothing to the
 * shared fields. Phases can be combined as well: in { ...challenge(300), ...upcoming(30) } the
 * values of upcoming replace those of challenge wherever both have the same key, so the order must
 * be kept.
 */
interface Kind {
  /** Heading of its row in the explore tab. */
  title: string
  /** The description of its campaigns. */
  text: string
  /**
   * What all campaigns of the kind share; {} if there is nothing special. It also decides the size
   * of the row in feed.ts: with a `typology` the cards are large, otherwise medium. So the brands
   * get large cards, and the challenges, which only set credits here, get medium ones.
   */
  fields: Fields
  /** Title, subjects of the photos (the cover first), and phase. */
  campaigns: [title: string, subjects: string, phase: Fields][]
}

/**
 * The same fact is there in two spellings, isInstagram and is_instagram, and they have to change
 * together, or readers of one would disagree with readers of the other. The values are flat, so a
 * spread copies all of them and a kind can change its copy without touching this one.
 */
export const onInstagram: Fields = { isOnlyQuelvor: false, isInstagram: true, is_instagram: true }
/**
 * Two spellings here as well. The bundle shares only isOnlyQuelvor with the Instagram one, with
 * the same value, so spreading both gives a campaign on both networks, in whichever order they
 * stand.
 */
export const onFacebook: Fields = { isOnlyQuelvor: false, isFacebook: true, is_facebook: true }
/**
 * A function, because the numbers differ between campaigns, and because each call then makes its
 * own `typology` and colours. The name 'UGC' is more than a label: feed.ts looks for it to fill
 * the section 'With a reward'. Both numbers are passed on unchecked, so branded(130, 42) means 130
 * credits and 42 percent. No key here is also in onInstagram, so the order of these two bundles
 * makes no difference.
 */
export const branded = (credits: number, completionPercentage: number): Fields => ({
  typology: { name: 'UGC', colors: ['#FF7E5F', '#FEB47B'], icon: 'campaign-line' },
  salable: true,
  credits,
  completionPercentage,
})
/**
 * The limits agree with the text that the video kind shows, 'Up to thirty seconds, held upright':
 * a duration of 30 and a format of 9:16. The size is there twice, as a number of bytes (50 * 1024
 * * 1024 = 52,428,800) and as the text '50', so a new limit has to be written in both places.
 */
export const video: Fields = {
  mediaType: 'video',
  mediaFormat: '9:16',
  mediaDuration: 30,
  mediaSize: 50 * 1024 * 1024,
  mediaSizeTxt: '50',
}
/**
 * A TikTok campaign is a video campaign with more fields, so it takes over any change to the
 * limits above. It has to stay below `video`: a const can't be read before its own line has run,
 * and the module would fail to load. item() runs at that time, too. Spreading copies only the top
 * level, so all campaigns built from this share one `social` object; replace it in a campaign
 * rather than change its values.
 */
export const onTikTok: Fields = {
  ...video,
  isOnlyQuelvor: false,
  isTiktok: true,
  social: { socialName: 'TikTok', socialLogo: item('headphones'), hashtagToVerify: '#quelvor' },
}

/** One campaign of every kind in each of its phases, so that all of them can be tried in the app. */
export const kinds = (): Kind[] => [
  {
    title: localized('Just for fun', 'Per il gusto di farlo', 'Por puro gusto'),
    text: 'No prize, no rush: the best ones simply go on top.',
    fields: {},
    campaigns: [
      ['Life by the River', 'otter stream swans aqueduct', upcoming(40)],
      ['Nobody on the Shore', 'beach jetty pebbles dunes wave mudstone', {}],
      ['After the Rain', 'dewdrop forest road stream plantation', paused],
      ['Low Tide', 'pebbles mudstone crab wave beach pier', closed(6)],
    ],
  },
  {
    title: localized('Brands are looking', 'I brand cercano', 'Las marcas buscan'),
    text: 'Every approved photo earns credits, and the brand may show it to the world.',
    fields: { ...branded(130, 42), ...onInstagram },
    campaigns: [
      ['A Glass With a View', 'cocktail coffee cups', upcoming(70)],
      ['A Taste of Red', 'fig cocktail coffee', {}],
      ['Pencils Before Breakfast', 'pencils brushes milkyway rocket', paused],
      ['Colours of the Season', 'meadow marigold leaf forgetmenots valley blossom', closedWithRanking(4)],
    ],
  },
  {
    title: localized('Challenges', 'Sfide', 'Retos'),
    text: 'Send yours while the votes are already running. Who is behind a photo is told at the end.',
    fields: { credits: 60 },
    campaigns: [
      ['Wild Neighbours', 'hedgehog squirrel owl otter nuthatch', { ...challenge(300), ...upcoming(30) }],
      ['Something Very Small', 'ladybird bee splash dewdrop dragonfly moss blossom', challenge(60)],
      ['Wings', 'kingfisher bee owl dragonfly penguin swans ladybird hens nuthatch hummingbird', challengeInVote(20)],
      [
        'The Long Way Up',
        'hikers village peaks goat archway clouds ramparts lighthouse tower balloon valley kite',
        challengeRanked(),
      ],
      [
        'Winter Coats',
        'tiger owl horse goat squirrel penguin nuthatch kitten',
        { ...challenge(-24 * 10), ...closedWithRanking(9) },
      ],
    ],
  },
  {
    title: localized('Take part, then vote', 'Partecipa, poi vota', 'Participa y luego vota'),
    text: 'First the photos come in, and nobody sees them. Then everybody votes. Then the ranking tells who made them.',
    fields: { credits: 80 },
    campaigns: [
      ['Blue Hour', 'gate skyline dusk mist suspension trestle grotto', participating(30)],
      ['Before the Mist Lifts', 'plantation mist jetty stroll', inApproval()],
      [
        'Everything Glows',
        'jellyfish bulb courtyard dandelions festival skyline gate afterglow hummingbird grotto',
        voting(22),
      ],
      [
        'Light on Stone',
        'temple petra colosseum archway windows ramparts aqueduct village gate house pebbles',
        decided(),
      ],
    ],
  },
  {
    title: localized('One against one', 'Uno contro uno', 'Uno contra uno'),
    text: 'Two photos, one choice, and the next pair is waiting.',
    fields: { isMatch: true, challengeType: 'CHALLENGE_MATCH' },
    campaigns: [
      ['Left or Right?', 'road stroll hikers trestle', { ...challenge(300), ...upcoming(50) }],
      [
        'Steel or Stone?',
        'colosseum tower petra suspension temple gears ramparts trestle aqueduct bridge',
        challenge(44),
      ],
      [
        'Early or Late?',
        'afterglow sunrise dusk mist skyline rooftops cocktail coffee suspension plantation boats pancakes gate hens',
        challengeInVote(28),
      ],
      [
        'Day or Night?',
        'skyline balloon suspension beach festival meadow jellyfish wave milkyway lighthouse gate giraffe',
        challengeRanked(),
      ],
    ],
  },
  {
    title: localized('In motion', 'In movimento', 'En movimiento'),
    text: 'Up to thirty seconds, held upright.',
    fields: video,
    campaigns: [
      ['Five Seconds of Wind', 'dunes kite tree balloon', participating(26)],
      ['Water Never Stops', 'wave stream splash otter', inApproval()],
      ['Look Who’s Here', 'kitten dogs penguin horse otter squirrel giraffe hens', voting(30)],
      ['Flowers, Hardly Moving', 'blossom dandelions meadow forgetmenots marigold', decided()],
    ],
  },
  {
    title: localized('On TikTok', 'Su TikTok', 'En TikTok'),
    text: 'Publish your video on TikTok, and show us that it is yours.',
    fields: { ...onTikTok, challengeType: 'CHALLENGE_TIKTOK_2' },
    campaigns: [
      ['Drum Your Day', 'drum festival guitar orchestra', participating(60)],
      ['One Cut, Three Colours', 'citrus brushes pencils marigold', inApproval()],
      ['Breakfast in Ten Seconds', 'pancakes coffee citrus fig cups', voting(16)],
      ['Ready for Take-off', 'balloon rocket kite bee kingfisher hummingbird', decided()],
    ],
  },
  {
    title: localized('Your reach counts', 'La tua rete conta', 'Tu alcance cuenta'),
    text: 'After the votes you publish your photo, and what your friends make of it counts, too.',
    fields: {
      ...onInstagram,
      isChallengeSocialScore: true,
      challengeType: 'CHALLENGE_SOCIAL_SCORE',
      credits: 200,
      graphicControls: {
        showDetailsPhotoButton: true,
        showJoinForumButton: true,
        socialInfoBoxes: [
          {
            socialName: 'Instagram',
            bannerIconName: 'instagram',
            bannerTitle: localized('Bring your friends', 'Porta i tuoi amici', 'Trae a tus amigos'),
            bannerMessage: localized(
              'Likes on Instagram give your photo extra votes.',
              'I Mi piace su Instagram danno voti in più alla tua foto.',
              'Los Me gusta de Instagram dan votos extra a tu foto.',
            ),
            bannerLink: '{service}/en/how_it_works/social',
            bannerColors: ['#833AB4', '#FD1D1D'],
          },
        ],
      },
    },
    campaigns: [
      ['Postcard to Everyone', 'windows colosseum petra archway temple gate', participating(90)],
      ['Share the View', 'village hills peaks rooftops beach', inApproval()],
      ['A Thousand Lanterns', 'festival suspension bulb skyline hummingbird gate', voting(40)],
      ['Pass It On', 'books pancakes guitar pencils', decided()],
    ],
  },
  {
    title: localized('Quick questions', 'Domande veloci', 'Preguntas rápidas'),
    text: 'Three questions, two minutes, no photo.',
    fields: { isSurvey: true, is_survey: true, link: '{service}/survey/quick', credits: 25 },
    campaigns: [
      ['Which Light Is Yours?', 'bulb', upcoming(20)],
      ['What Do You See First?', 'courtyard', {}],
      ['Coffee, Tea or Nothing?', 'cups', closed(2)],
    ],
  },
]
