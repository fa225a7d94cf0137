import type { PhotoRecord } from '../../src/photos/records.ts'
import { aPhoto, type WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { chance } from './chance.ts'
import { pictureOf, pictures } from './pictures.ts'
import { inHours } from './times.ts'

/** What is on the pictures: tags, then things people say about them. */
const subjects: Record<string, [tags: string, ...captions: string[]]> = {
  autumn: ['autumn art leaves', 'The last warm weekend', 'It looked like this for ten minutes'],
  boats: ['boats water evening', 'Nobody rows after six', 'Red, green, red, green', 'Parking, lakeside'],
  bridge: ['architecture sky lines', 'Held up by maths', 'Between two cables there is a lot of sky'],
  brushes: ['colour art studio', 'Cleaning up can wait', 'My whole week in one jar'],
  clock: ['city time design', 'Late again, but in style', 'Five past something'],
  cups: ['coffee colour morning food', 'Office party, 9 a.m.', 'Mint or rose?', 'Everybody says they will wash up'],
  dandelions: ['flowers summer macro', 'Do not sneeze', 'I made eleven wishes', 'Evening in the long grass'],
  dogs: ['dogs pets home', 'We heard the fridge', 'They have opinions about the neighbours'],
  dragonfly: ['insects macro nature', 'Forty tries for this one', 'He landed, I stopped breathing'],
  drum: ['music street indoors', 'Rehearsal starts when it starts', 'Sorry, downstairs'],
  dusk: ['water calm evening', 'Nobody spoke for a while', 'The lake forgot to move'],
  fig: ['food red colour', 'Dessert or geometry?', 'Found at the market, gone by noon'],
  forest: ['forest nature green', 'Rain five minutes ago, rain in five minutes', 'I followed the path, then I did not'],
  hummingbird: ['light night indoors', 'The lamp had a visitor', 'Made of felt, flies anyway'],
  jetty: ['blackandwhite calm sunday', 'Out of season', 'Sunday, nobody, perfect'],
  kite: ['sky summer colour', 'Somewhere there is a happy child', 'Wind: four out of five'],
  leaf: ['autumn leaves macro', 'It waited for me', 'Crunch', 'The tree had enough of it'],
  milkyway: ['night art colour', 'What I see when I close my eyes', 'Confetti for night owls'],
  mist: ['fog calm blue water', 'The far shore was there yesterday', 'Blue on blue on blue'],
  moss: ['moss macro green', 'A forest for ants', 'On my knees again'],
  mountains: ['art lines blue', 'Folded the map, kept the mountains', 'Straight lines only'],
  nuthatch: ['birds winter nature', 'Walks down trees head first. Respect.', 'He saw me first'],
  peaks: ['mountains hiking outdoors', 'Worth every blister', 'Snow in June', 'The sandwich up here tastes better'],
  pier: ['water evening goldenhour', 'Warm wood, cold feet', 'Last one to leave'],
  rocket: ['art illustration colour', 'Ready when you are', 'Landed in the wrong story'],
  roof: ['architecture blackandwhite lines', 'Like a pile of paper', 'I waited for the sun to turn the corner'],
  stream: ['water nature outdoors', 'Coldest drink of the day', 'One long breath, one long exposure'],
  sunrise: [
    'goldenhour light outdoors',
    'Alarm at 4:40. No regrets.',
    'The hill had it first',
    'Good morning, everyone',
  ],
  valley: ['mountains autumn travel', 'Home is behind the second hill', 'The larches are showing off'],
}

const badges = [
  { picture: '{service}/photos/items/trophy.webp', title: 'Top 10', color: '#F5B301' },
  { picture: '{service}/photos/items/fire.webp', title: 'Hot', color: '#FF5A5F' },
]

/** Several hundred, spread over the campaigns that have begun, newest first. Ids count from 1001. */
export function demoPhotos(accounts: Account[], campaigns: WorldCampaign[]): PhotoRecord[] {
  const luck = chance(23)
  const authors = accounts.filter(({ id }) => id === 1 || (id > 10 && id < 50))
  const begun = campaigns.filter(({ availableAt }) => (availableAt ?? '') < inHours(0))
  const published = Array.from({ length: 460 }, (_, index) => {
    // Neighbours in a list are far apart here, so no two crops of one picture stand side by side.
    const picture = pictures[(index * 37) % pictures.length] ?? pictureOf('forest')
    const [subjectTags = '', ...captions] = subjects[picture.subject] ?? []
    const labels = subjectTags.split(' ')
    const fitting = begun.filter(({ tags }) => tags.some(({ label }) => labels.includes(label)))
    const campaign = luck.oneOf(fitting.length ? fitting : begun)
    return aPhoto({
      id: 1001 + index,
      userId: luck.oneOf(authors).id,
      campaignId: campaign.id,
      creatorCampaignId: campaign.owner.id,
      message: luck.oneOf(captions) ?? '',
      likesCount: luck.between(0, 320),
      votesCount: luck.between(0, 90),
      commentsCount: luck.between(0, 14),
      badges: index % 17 === 0 ? [luck.oneOf(badges)] : [],
      tags: labels.map((label) => ({ label })),
      width: picture.width,
      height: picture.height,
      pictureSmall: picture.small,
      pictureMedium: picture.medium,
      picture: picture.medium,
      approvalDate: inHours(-1 - index * 1.5),
    })
  })
  // The demo account's own entries on their way through the workflow: waiting, to publish, being looked for.
  const underWay = [
    { campaignId: 103, approvalStatus: 0, subject: 'leaf' },
    { campaignId: 113, approvalStatus: 3, subject: 'moss' },
    { campaignId: 127, approvalStatus: 6, subject: 'forest' },
  ].map(({ subject, ...fields }, index) => {
    const { small, medium, width, height } = pictureOf(subject, 3)
    const files = { pictureSmall: small, pictureMedium: medium, picture: medium, width, height }
    return aPhoto({ id: 991 + index, userId: 1, message: 'Fingers crossed', ...files, ...fields })
  })
  return [...underWay, ...published]
}
