import type { CampaignOwnerRecord, CampaignUpgrade } from '../../src/campaigns/records.ts'
import { aCampaign, type WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { rulesFor, storiesOn } from './briefing.ts'
import { branded, kinds, onFacebook, onInstagram, onTikTok } from './kinds.ts'
import { closedWithRanking, type Fields, participating, paused, upcoming, voting } from './phases.ts'
import { item, pictureOf } from './pictures.ts'
import { tagsOf } from './subjects.ts'
import { localized } from './texts.ts'
import { inHours } from './times.ts'
import { translated } from './translations.ts'

/** The user as a campaign's `owner`. */
export const ownerOf = ({ id, name, picture, level, isBrand }: Account): CampaignOwnerRecord => ({
  id,
  name,
  picture,
  level,
  isBrand,
})

export const TIMER_UPGRADE = 'upgrade_timer_label'
export const PLACE_UPGRADE = 'upgrade_reserve_place_label'

export const upgradesOnSale = (): CampaignUpgrade[] => [
  {
    id: 1,
    name: localized('Early entry', 'Ingresso anticipato', 'Entrada anticipada'),
    price: 8,
    description: localized(
      'Take part before the countdown ends, while everybody else is still waiting.',
      'Partecipa prima della fine del conto alla rovescia, mentre gli altri aspettano ancora.',
      'Participa antes de que acabe la cuenta atrás, mientras los demás aún esperan.',
    ),
    percentage: 0.35,
    picture: item('clock'),
  },
  {
    id: 2,
    name: localized('Reserved place', 'Posto riservato', 'Plaza reservada'),
    price: 5,
    description: localized(
      'We keep a place for you for 48 hours, even when the campaign is full.',
      'Ti teniamo un posto per 48 ore, anche quando la campagna è al completo.',
      'Te guardamos una plaza durante 48 horas, aunque la campaña esté completa.',
    ),
    percentage: 0.8,
    picture: item('ticket'),
  },
  {
    id: 3,
    name: localized('Double stars', 'Stelle doppie', 'Estrellas dobles'),
    price: 20,
    description: localized(
      'Every star on your photo counts twice for a day.',
      'Per un giorno ogni stella sulla tua foto vale doppio.',
      'Durante un día, cada estrella en tu foto vale el doble.',
    ),
    percentage: 1,
    picture: item('star'),
  },
]

/** The default texts for this kind of campaign. */
export const introduction = (fields: Fields = {}): Fields => ({
  detailTitle: localized('The best of the campaign', 'Il meglio della campagna', 'Lo mejor de la campaña'),
  detailSubtitle: localized(
    'The photos with the most stars lead the way.',
    'Le foto con più stelle aprono la strada.',
    'Las fotos con más estrellas marcan el camino.',
  ),
  rules: rulesFor(fields),
})

type Row = [title: string, subjects: string, owner: number, tags: string, text: string, ...more: Fields[]]

/**
 * Title, subjects of the photos, owner's id, tags, text, and special fields. Ids start at 101.
 * The first subject is the cover; no two campaigns have the same one. A match pairs the first two subjects, then the
 * next two.
 * This is a function because each world needs its own copy: times count from its start, and tests change the campaigns.
 */
const table = (): Row[] => [
  [
    'Golden Hour, No Filter',
    'sunrise afterglow rooftops boats dandelions dunes pier',
    51,
    'goldenhour light outdoors',
    'The hour after sunrise does all the work. Go out early and bring back the light as it was.',
    participating(52),
    { credits: 80, countNewPosts: 4, stories: storiesOn(101, ['sunrise', 'rooftops']) },
  ],
  [
    'Your Morning Table',
    'coffee pancakes citrus cups fig',
    52,
    'coffee morning food',
    'Coffee first, or pancakes first? Show us what stands on your table in the morning.',
    branded(120, 64),
    onInstagram,
    { hashtags: ['#mymorningtable'] },
  ],
  [
    'Autumn Underfoot',
    'leaf moss pebbles forest',
    13,
    'autumn leaves macro',
    'Look down. The best colours of the year are on the ground.',
  ],
  [
    'Still Water',
    'dusk mist jetty swans skyline boats pier dewdrop',
    22,
    'water calm evening',
    'Lakes, puddles, a glass on the table: nothing moves. The votes are open.',
    voting(18),
  ],
  [
    'Lines & Shadows',
    'roof stroll spiral tower trestle courtyard bridge archway jetty pencils',
    54,
    'architecture blackandwhite lines',
    'Two photos, one choice. Vote for the strongest lines, pair by pair.',
    voting(31),
    { isMatch: true, challengeType: 'CHALLENGE_MATCH_2' },
  ],
  [
    'Somebody Is Waiting',
    'dogs kitten hens horse goat',
    16,
    'pets animals home',
    'Somebody is waiting for you to come home. Take their picture before you open the door.',
    { credits: 40, countNewPosts: 12 },
  ],
  [
    'Above the Treeline',
    'peaks goat clouds horse hikers',
    53,
    'mountains hiking outdoors',
    'Where the path turns to stone.',
    closedWithRanking(3),
    branded(200, 100),
  ],
  [
    'The Colour Red',
    'marigold crab fig cocktail courtyard ladybird rocket windows',
    20,
    'colour food red',
    'One colour fills the frame. Everything else is a guest.',
    participating(19),
  ],
  [
    'Tiny Wings',
    'bee dragonfly ladybird',
    28,
    'insects macro nature',
    'Hold your breath, get close, and wait. Opens soon.',
    upcoming(26),
    { upgrades: upgradesOnSale() },
  ],
  [
    'Salt in the Air',
    'lighthouse wave boats crab beach pebbles dunes pier',
    55,
    'sea travel water',
    'Wind in your hair, sand in your shoes: show us your piece of the coast.',
    branded(150, 88),
    { upgrades: upgradesOnSale() },
    onFacebook,
  ],
  [
    'Black & White Sundays',
    'tree swans stroll jetty spiral tower roof hand',
    1,
    'blackandwhite calm sunday',
    'No colours on Sundays. Light, dark and whatever lies between.',
    // Without HTML, as the campaign editor sends it.
    {
      credits: 30,
      description: translated('No colours on Sundays. Light, dark and whatever lies between.'),
      enableRankingAt: inHours(200),
    },
  ],
  [
    'Make a Wish',
    'dandelions meadow blossom forgetmenots',
    29,
    'flowers summer macro',
    'One breath and they are gone.',
    upcoming(15),
    { credits: 60 },
  ],
  [
    'Small Forests',
    'moss dewdrop ladybird blossom meadow',
    56,
    'moss macro green',
    'Moss, lichen, the crack in the wall: forests for those who kneel down.',
    branded(90, 37),
    onInstagram,
  ],
  [
    'Find the Bird',
    'nuthatch owl kingfisher hummingbird penguin swans hens',
    21,
    'birds winter nature',
    'It is there. Look again.',
    closedWithRanking(8),
  ],
  [
    'Beat of the Street',
    'guitar festival drum',
    18,
    'music street video',
    'Thirty seconds of rhythm. Bins, buckets and bus shelters count.',
    onTikTok,
    { hashtags: ['#beatofthestreet'], credits: 110 },
  ],
  [
    'Paint Your Week',
    'brushes mountains pencils autumn rocket',
    54,
    'colour art studio',
    'A brush, a colour, a day. We are sorting what has arrived and will be back shortly.',
    paused,
    branded(70, 100),
  ],
  [
    'What Time Is It There?',
    'clock',
    51,
    'city time design',
    'Three quick questions about your day. It takes less than two minutes.',
    { isSurvey: true, is_survey: true, link: '{service}/survey/what-time', credits: 25 },
  ],
  [
    'Kite Weather',
    'kite balloon clouds dunes tree',
    30,
    'sky summer colour',
    'Wait for the wind, then look up.',
    upcoming(24 * 6),
  ],
  [
    'Fog Club',
    'mist plantation jetty',
    33,
    'fog calm blue',
    'You found us. Bring the thickest fog you can get.',
    { code: 'FOGCLUB', credits: 300 },
  ],
  [
    'Night Shift',
    'suspension bulb festival hummingbird skyline gate',
    26,
    'light night indoors',
    'For everybody who is awake when the lamps are on.',
    { code: 'LAMPLIGHT' },
    participating(70),
  ],
  [
    'Postcards from the Valley',
    'valley village hills aqueduct horse plantation house',
    53,
    'mountains autumn travel',
    'One view, one sentence. Write it as if you would post it.',
    branded(180, 12),
    onFacebook,
  ],
  [
    'Follow the Stream',
    'stream otter splash dewdrop wave grotto',
    53,
    'water nature outdoors',
    'Your post, your reach: the photo that travels furthest wins.',
    participating(100),
    onFacebook,
    { isChallengeSocialScore: true, challengeType: 'CHALLENGE_SOCIAL_SCORE', credits: 250 },
  ],
  [
    'Bridges We Cross',
    'aqueduct suspension trestle bridge beach',
    1,
    'architecture sky lines',
    'Steel, stone or a plank over a ditch.',
    closedWithRanking(20),
  ],
  [
    'Paper Rockets',
    'rocket autumn milkyway mountains',
    35,
    'art illustration colour',
    'Draw it, fold it, photograph it. Gravity is optional.',
    { credits: 45, countNewPosts: 2 },
  ],
  [
    'Hard Edges',
    'mountains hikers petra trestle aqueduct roof peaks hills',
    39,
    'art lines blue',
    'Find the geometry in a landscape. The gallery is anonymous until the votes are counted.',
    voting(14),
  ],
  [
    'Last Light on the Pier',
    'boats pier dusk skyline afterglow suspension',
    40,
    'water evening goldenhour',
    'Stay ten minutes longer than everybody else.',
  ],
  [
    'Deep Green',
    'forest moss stream dewdrop hills meadow ladybird',
    53,
    'forest nature green',
    'Fifty shades of it, and all of them smell of rain.',
    branded(140, 51),
    onInstagram,
  ],
  [
    'Leaves Like Paint',
    'autumn leaf valley marigold',
    54,
    'autumn art leaves',
    'Blur it, shake it, let it drip. The jury is having a look.',
    paused,
    { upgrades: upgradesOnSale() },
  ],
  [
    'Shapes at Midnight',
    'milkyway bulb jellyfish trestle',
    36,
    'night art colour',
    'Switch off the flash.',
    upcoming(24 * 2 + 5),
    { credits: 75 },
  ],
  [
    'Small Plates',
    'sushi fig citrus pancakes',
    52,
    'food colour evening',
    'Nobody is hungry any more, and everybody takes one.',
    branded(60, 93),
    { endAt: inHours(30) },
  ],
  [
    'Duel at Dawn',
    'rooftops sunrise mist plantation horse hills dandelions peaks',
    51,
    'mountains light outdoors',
    'Photo against photo, before breakfast.',
    participating(15),
    { isMatch: true, challengeType: 'CHALLENGE_MATCH_2', credits: 90 },
  ],
]

const askedOfAll = localized(
  '<p>Send as many as you like: the ones with the most stars open the ranking.</p>',
  '<p>Manda tutte le foto che vuoi: quelle con più stelle aprono la classifica.</p>',
  '<p>Envía todas las que quieras: las que tengan más estrellas abren la clasificación.</p>',
)
const askedInSurveys = localized(
  '<p>Your answers are counted, never shown with your name.</p>',
  '<p>Le tue risposte vengono contate, mai mostrate con il tuo nome.</p>',
  '<p>Tus respuestas se cuentan, pero nunca se muestran con tu nombre.</p>',
)

/** Long enough that the app folds it. */
const remarks = localized(
  `<p>What we look for:</p>
<ul><li>one clear idea</li><li>a moment that was <strong>really there</strong></li><li>a caption that makes us smile</li></ul>
<p>Not sure how it works? <a href="{service}/en/how_it_works/campaigns">Read this first</a>, or ask in the forum: somebody
always knows. <em>And please leave the place as you found it.</em></p>`,
  `<p>Cosa cerchiamo:</p>
<ul><li>un’idea chiara</li><li>un momento <strong>successo davvero</strong></li><li>una didascalia che ci faccia sorridere</li></ul>
<p>Non sai come funziona? <a href="{service}/it/how_it_works/campaigns">Leggi prima qui</a>, o chiedi nella discussione:
qualcuno lo sa sempre. <em>E per favore, lascia il posto come l’hai trovato.</em></p>`,
  `<p>Qué buscamos:</p>
<ul><li>una idea clara</li><li>un momento que <strong>pasó de verdad</strong></li><li>un texto que nos haga sonreír</li></ul>
<p>¿No sabes cómo funciona? <a href="{service}/es/how_it_works/campaigns">Lee esto primero</a> o pregunta en el debate:
siempre hay alguien que lo sabe. <em>Y, por favor, deja el sitio como lo encontraste.</em></p>`,
)

/** Campaigns of the first kind have ids from 201, those of the second from 211 … */
const idOfKind = (kind: number, index: number) => 201 + kind * 10 + index

/** The index of the kind that the campaign is an example of; null for all other campaigns. */
export const kindOf = ({ id }: WorldCampaign) => (id > 200 && id < 300 ? Math.floor((id - 201) / 10) : null)

function rows(): [id: number, Row][] {
  const ofEachKind = kinds().flatMap(({ text, fields, campaigns }, kind) =>
    campaigns.map(([title, subjects, phase], index): [number, Row] => {
      const [cover = ''] = subjects.split(' ')
      const stories = index % 3 < 2 && storiesOn(idOfKind(kind, index), subjects.split(' '))
      const owner = fields.typology ? 52 + index : 11 + kind * 4 + index
      const description = `<p>${translated(text)}</p>${fields.isSurvey ? askedInSurveys : remarks}`
      const more = { description, ...(stories && { stories }) }
      return [idOfKind(kind, index), [title, subjects, owner, tagsOf(cover), text, phase, fields, more]]
    }),
  )
  const chosen = table().map((row, index): [number, Row] => [101 + index, row])
  return [...chosen, ...ofEachKind]
}

/** The subjects of each campaign's photos, by the campaign's id. */
export const demoSubjects = () => new Map(rows().map(([id, [, subjects]]) => [id, subjects.split(' ')]))

export const demoCampaigns = (accounts: Account[]): WorldCampaign[] =>
  rows().map(([id, [title, subjects, ownerId, tags, text, ...more]]) => {
    const [cover = ''] = subjects.split(' ')
    const { small, medium } = pictureOf(cover)
    const owner = accounts.find((account) => account.id === ownerId)
    const fields: Fields = Object.assign({}, ...more)
    return aCampaign({
      ...introduction(fields),
      id,
      title: translated(title),
      description: `<p>${translated(text)}</p>${fields.isSurvey ? askedInSurveys : askedOfAll}`,
      detailPicture: medium,
      picture: small,
      tags: tags.split(' ').map((label) => ({ label })),
      ...(owner && { owner: ownerOf(owner) }),
      ...fields,
    })
  })

export const demoDrafts = (accounts: Account[]): WorldCampaign[] =>
  accounts.slice(0, 1).flatMap((owner) =>
    [
      { title: 'The Longest Shadow', subject: 'stroll', hours: -3, text: 'Late afternoon, low sun, long legs.' },
      { title: 'Things That Float', subject: 'swans', hours: -70, text: 'Leaves, ducks, paper boats.' },
    ].map(({ title, subject, hours, text }, index) => {
      const { small, medium } = pictureOf(subject)
      return aCampaign({
        ...introduction(),
        id: 401 + index,
        title: translated(title),
        description: translated(text),
        detailPicture: medium,
        picture: small,
        owner: ownerOf(owner),
        stories: storiesOn(401 + index, [subject]).slice(0, 1),
        extra_data: { tags: tagsOf(subject).split(' ') },
        draft_updated_at: inHours(hours).slice(0, 16),
      })
    }),
  )
