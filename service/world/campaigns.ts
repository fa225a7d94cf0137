import type { CampaignOwnerRecord, CampaignUpgrade } from '../../src/campaigns/records.ts'
import { aCampaign, type WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { chance } from './chance.ts'
import { item, pictureOf } from './pictures.ts'
import { inHours } from './times.ts'

const ownerOf = ({ id, name, picture, level, isBrand }: Account): CampaignOwnerRecord => ({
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
    name: 'Early entry',
    price: 8,
    description: 'Take part before the countdown ends, while everybody else is still waiting.',
    percentage: 0.35,
    picture: item('clock'),
  },
  {
    id: 2,
    name: 'Reserved place',
    price: 5,
    description: 'We keep a place for you for 48 hours, even when the campaign is full.',
    percentage: 0.8,
    picture: item('ticket'),
  },
  {
    id: 3,
    name: 'Double stars',
    price: 20,
    description: 'Every star on your photo counts twice for a day.',
    percentage: 1,
    picture: item('star'),
  },
]

type Fields = Partial<WorldCampaign>

const participating = (hours: number): Fields => ({
  isChallenge: true,
  isChallengeVersion2: true,
  isApprovedCampaign: true,
  challengeType: 'CHALLENGE_2',
  participationEndAt: inHours(hours),
  enableRankingAt: inHours(hours + 48),
  endAt: inHours(hours + 48),
})
const voting = (hours: number): Fields => ({
  ...participating(hours),
  availableAt: inHours(-120),
  participationEndAt: inHours(-6),
  enableRankingAt: inHours(hours),
  endAt: inHours(hours),
  participation: { canParticipate: false },
  hasStartedRandomRanking: true,
  votesCount: 0,
})
const upcoming = (hours: number): Fields => ({ availableAt: inHours(hours), endAt: inHours(hours + 240) })
const ended = (daysAgo: number): Fields => ({
  status: 'closed',
  availableAt: inHours(-24 * (daysAgo + 14)),
  endAt: inHours(-24 * daysAgo),
  hasStartedRanking: true,
  participation: { canParticipate: false },
})
const paused: Fields = { status: 'paused', participation: { canParticipate: false } }
const onInstagram: Fields = { isOnlyQuelvor: false, isInstagram: true, is_instagram: true }
const onFacebook: Fields = { isOnlyQuelvor: false, isFacebook: true, is_facebook: true }
const branded = (credits: number, completionPercentage: number): Fields => ({
  typology: { name: 'UGC', colors: ['#FF7E5F', '#FEB47B'], icon: 'campaign-line' },
  salable: true,
  credits,
  completionPercentage,
})
const video: Fields = {
  mediaType: 'video',
  mediaFormat: '9:16',
  mediaDuration: 30,
  mediaSize: 50 * 1024 * 1024,
  mediaSizeTxt: '50',
}

type Row = [title: string, cover: string, owner: number, tags: string, text: string, ...more: Fields[]]

/**
 * Title, "subject crop" of its cover, owner's id, tags, text, and what isn't usual about it. Ids count from 101.
 * Written anew for each world: times count from its beginning, and what a test changes ends with it.
 */
const table = (): Row[] => [
  [
    'Golden Hour, No Filter',
    'sunrise 1',
    51,
    'goldenhour light outdoors',
    'The hour after sunrise does all the work. Go out early and bring back the light as it was.',
    participating(52),
    { credits: 80, countNewPosts: 4, stories: [{ url: pictureOf('sunrise', 2).medium, isVideo: false }] },
  ],
  [
    'Your Morning Cup',
    'cups 2',
    52,
    'coffee morning colour',
    'Chipped mug or paper cup: show us the first thing you hold in the morning.',
    branded(120, 64),
    onInstagram,
    { hashtags: ['#mymorningcup'] },
  ],
  [
    'Autumn Underfoot',
    'leaf 1',
    13,
    'autumn leaves macro',
    'Look down. The best colours of the year are on the ground.',
  ],
  [
    'Still Water',
    'dusk 3',
    22,
    'water calm evening',
    'Lakes, puddles, a glass on the table: nothing moves. The votes are open.',
    voting(18),
  ],
  [
    'Lines & Shadows',
    'roof 1',
    54,
    'architecture blackandwhite lines',
    'Two photos, one choice. Vote for the strongest lines, pair by pair.',
    voting(31),
    { isMatch: true, challengeType: 'CHALLENGE_MATCH_2' },
  ],
  [
    'Paws at the Window',
    'dogs 2',
    16,
    'dogs pets home',
    'Somebody is waiting for you to come home. Take their picture before you open the door.',
    { credits: 40, countNewPosts: 12 },
  ],
  [
    'Above the Treeline',
    'peaks 1',
    53,
    'mountains hiking outdoors',
    'Where the path turns to stone.',
    ended(3),
    branded(200, 100),
  ],
  [
    'The Colour Red',
    'fig 1',
    20,
    'colour food red',
    'One colour fills the frame. Everything else is a guest.',
    participating(9),
  ],
  [
    'Tiny Wings',
    'dragonfly 3',
    28,
    'insects macro nature',
    'Hold your breath, get close, and wait. Opens soon.',
    upcoming(26),
    { upgrades: upgradesOnSale() },
  ],
  [
    'Boats at Rest',
    'boats 1',
    55,
    'boats water evening',
    'The day is over and so is the rowing.',
    branded(150, 88),
    { upgrades: upgradesOnSale() },
    onFacebook,
  ],
  [
    'Black & White Sundays',
    'jetty 1',
    23,
    'blackandwhite calm sunday',
    'No colours on Sundays. Light, dark and whatever lies between.',
    { credits: 30 },
  ],
  [
    'Make a Wish',
    'dandelions 2',
    29,
    'flowers summer macro',
    'One breath and they are gone.',
    upcoming(3),
    { credits: 60 },
  ],
  [
    'Small Forests',
    'moss 1',
    56,
    'moss macro green',
    'Moss, lichen, the crack in the wall: forests for those who kneel down.',
    branded(90, 37),
    onInstagram,
  ],
  ['Find the Bird', 'nuthatch 1', 21, 'birds winter nature', 'It is there. Look again.', ended(8)],
  [
    'Beat of the Street',
    'drum 2',
    18,
    'music street video',
    'Thirty seconds of rhythm. Bins, buckets and bus shelters count.',
    video,
    {
      isOnlyQuelvor: false,
      isTiktok: true,
      social: { socialName: 'TikTok', socialLogo: item('headphones') },
      hashtags: ['#beatofthestreet'],
      credits: 110,
    },
  ],
  [
    'Paint Your Week',
    'brushes 1',
    54,
    'colour art studio',
    'A brush, a colour, a day. We are sorting what has arrived and will be back shortly.',
    paused,
    branded(70, 100),
  ],
  [
    'What Time Is It There?',
    'clock 1',
    51,
    'city time design',
    'Three quick questions about your day. It takes less than two minutes.',
    { isSurvey: true, is_survey: true, link: '{service}/survey/what-time', credits: 25 },
  ],
  ['Kite Weather', 'kite 3', 30, 'sky summer colour', 'Wait for the wind, then look up.', upcoming(24 * 6)],
  [
    'Fog Club',
    'mist 3',
    33,
    'fog calm blue',
    'You found us. Bring the thickest fog you can get.',
    { code: 'FOGCLUB', credits: 300 },
  ],
  [
    'Night Shift',
    'hummingbird 3',
    26,
    'light night indoors',
    'For everybody who is awake when the lamps are on.',
    { code: 'LAMPLIGHT' },
    participating(70),
  ],
  [
    'Postcards from the Valley',
    'valley 1',
    53,
    'mountains autumn travel',
    'One view, one sentence. Write it as if you would post it.',
    branded(180, 12),
    onFacebook,
  ],
  [
    'Follow the Stream',
    'stream 1',
    53,
    'water nature outdoors',
    'Your post, your reach: the photo that travels furthest wins.',
    participating(100),
    onFacebook,
    { isChallengeSocialScore: true, challengeType: 'CHALLENGE_SOCIAL_SCORE', credits: 250 },
  ],
  ['Bridges We Cross', 'bridge 1', 24, 'architecture sky lines', 'Steel, stone or a plank over a ditch.', ended(20)],
  [
    'Paper Rockets',
    'rocket 1',
    35,
    'art illustration colour',
    'Draw it, fold it, photograph it. Gravity is optional.',
    { credits: 45, countNewPosts: 2 },
  ],
  [
    'Hard Edges',
    'mountains 3',
    39,
    'art lines blue',
    'Find the geometry in a landscape. The gallery is anonymous until the votes are counted.',
    voting(5),
  ],
  ['Last Light on the Pier', 'pier 1', 40, 'water evening goldenhour', 'Stay ten minutes longer than everybody else.'],
  [
    'Deep Green',
    'forest 1',
    53,
    'forest nature green',
    'Fifty shades of it, and all of them smell of rain.',
    branded(140, 51),
    onInstagram,
  ],
  [
    'Leaves Like Paint',
    'autumn 1',
    54,
    'autumn art leaves',
    'Blur it, shake it, let it drip. The jury is having a look.',
    paused,
    { upgrades: upgradesOnSale() },
  ],
  [
    'Shapes at Midnight',
    'milkyway 1',
    36,
    'night art colour',
    'Switch off the flash.',
    upcoming(24 * 2 + 5),
    { credits: 75 },
  ],
  [
    'Second Breakfast',
    'cups 4',
    52,
    'coffee food morning',
    'Because the first one was too early.',
    branded(60, 93),
    { endAt: inHours(30) },
  ],
  [
    'Duel at Dawn',
    'peaks 3',
    51,
    'mountains light outdoors',
    'Photo against photo, before breakfast.',
    participating(15),
    { isMatch: true, challengeType: 'CHALLENGE_MATCH_2', credits: 90 },
  ],
]

export function demoCampaigns(accounts: Account[]): WorldCampaign[] {
  const luck = chance(11)
  return table().map(([title, cover, ownerId, tags, text, ...more], index) => {
    const [subject = '', crop] = cover.split(' ')
    const picture = pictureOf(subject, Number(crop))
    const owner = accounts.find(({ id }) => id === ownerId)
    const fields: Fields = Object.assign({}, ...more)
    return aCampaign({
      id: 101 + index,
      title,
      description: `<p>${text}</p><p>Send as many photos as you like: the ones with the most stars open the ranking.</p>`,
      detailPicture: picture.medium,
      picture: picture.small,
      tags: tags.split(' ').map((label) => ({ label })),
      ...(owner && { owner: ownerOf(owner) }),
      likesCount: luck.between(40, 4200),
      contentsCount: luck.between(15, 600),
      ...fields,
      ...(fields.votesCount === 0 && { votesCount: luck.between(100, 2500) }),
    })
  })
}
