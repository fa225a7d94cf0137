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

export const allSubjects = Object.keys(subjects)
/** "water calm evening" */
export const tagsOf = (subject: string) => subjects[subject]?.[0] ?? ''
export const captionsOf = (subject: string) => subjects[subject]?.slice(1) ?? []
