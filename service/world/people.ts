import { type Account, anAccount } from './accounts.ts'
import { avatar, pictureOf } from './pictures.ts'
import { seededRandom } from './random.ts'
import { inHours } from './times.ts'

/** The accounts to sign in with; every password is "Demo123!". The first follows most `people`. */
const demoAccounts = (people: number[]): Account[] => [
  anAccount({
    id: 1,
    name: 'demo',
    firstname: 'Robin',
    lastname: 'Vale',
    biography: 'Early trains, late light.\nMostly lakes, sometimes my neighbour’s dogs.',
    picture: avatar('fox'),
    level: 2,
    quality: 4.2,
    credits: 1840,
    tokens: 36,
    loginStreak: 6,
    canCreateCampaigns: true,
    unread: 3,
    facebook: { username: 'Robin Vale', picture: avatar('fox') },
    instagram: { username: 'robin.takes.photos', picture: avatar('fox') },
    following: people.filter((id) => id % 8),
    followedTags: ['goldenhour'],
    followRequests: [18, 27],
    favourites: [108, 110],
    upgrades: [{ campaignId: 128, label: 'upgrade_reserve_place_label', remainingHours: 31, remainingMinutes: 20 }],
    moderatedForums: [103],
  }),
  anAccount({
    id: 2,
    name: 'admin',
    firstname: 'Sasha',
    lastname: 'Quill',
    picture: avatar('owl'),
    level: 3,
    quality: 5,
    type: 2,
    isQuelvor: true,
    credits: 9000,
    tokens: 500,
    canCreateCampaigns: true,
    locales: ['en', 'it', 'es'],
  }),
  anAccount({ id: 3, name: 'newcomer', picture: avatar('rabbit'), registeredAt: inHours(-2), city: '' }),
  anAccount({ id: 4, name: 'banned', picture: avatar('wolf'), state: 'banned' }),
  anAccount({
    id: 5,
    name: 'leaving',
    picture: avatar('seal'),
    state: 'pendingDelete',
    deleteRequestedAt: inHours(-50),
  }),
  anAccount({ id: 6, name: 'terms', picture: avatar('turtle'), termsAccepted: false }),
  anAccount({ id: 7, name: 'incomplete', picture: avatar('mouse'), registrationCompleted: false }),
  anAccount({
    id: 8,
    name: 'frozen',
    picture: avatar('penguin'),
    credits: 700,
    tokens: 20,
    frozenCredits: { campaignId: 101, campaignTitle: 'Golden Hour, No Filter', isChallenge: true },
  }),
  // Facebook and Apple users whose id there is "known".
  anAccount({ id: 9, name: 'facebook.friend', picture: avatar('dolphin'), method: 'fb', socialId: 'known' }),
  anAccount({ id: 10, name: 'apple.friend', picture: avatar('giraffe'), method: 'apple', socialId: 'known' }),
]

const brands: [name: string, picture: string][] = [
  ['Quelvor', 'camera'],
  ['Larkspur Roasters', 'coffee'],
  ['Fernway Outdoor', 'mountain'],
  ['Studio Umber', 'palette'],
  ['Tern & Tide', 'boat'],
  ['Mossbank Tea', 'herb'],
]

/** A picture is an animal, or "photo crab" for one of the photos. */
const people: [firstname: string, lastname: string, picture: string][] = [
  ['Mira', 'Hollis', 'panda'],
  ['Tomas', 'Reed', 'bear'],
  ['Ilse', 'Marlow', 'koala'],
  ['Jonah', 'Pike', 'tiger'],
  ['Nadia', 'Ferro', 'lion'],
  ['Otis', 'Brandt', 'cow'],
  ['Lucia', 'Sandri', 'frog'],
  ['Kofi', 'Amane', 'monkey'],
  ['Greta', 'Lund', 'penguin'],
  ['Paolo', 'Vieri', 'bird'],
  ['Hana', 'Okabe', 'duck'],
  ['Emil', 'Storm', 'eagle'],
  ['Ruth', 'Calder', 'owl'],
  ['Diego', 'Luna', 'wolf'],
  ['Wren', 'Ashby', 'horse'],
  ['Zoe', 'Tallis', 'unicorn'],
  ['Bea', 'Holm', 'bee'],
  ['Flora', 'Dunn', 'butterfly'],
  ['Arlo', 'Finch', 'turtle'],
  ['Inga', 'Voss', 'octopus'],
  ['Sol', 'Marino', 'whale'],
  ['Cleo', 'Park', 'dolphin'],
  ['Ivo', 'Lasko', 'seal'],
  ['Hazel', 'Byrne', 'hedgehog'],
  ['Remy', 'Blanc', 'raccoon'],
  ['Milo', 'Sloane', 'sloth'],
  ['Rosa', 'Quintero', 'flamingo'],
  ['Asa', 'Longley', 'giraffe'],
  ['Pia', 'Minter', 'mouse'],
  ['Juno', 'Hart', 'rabbit'],
  ['Theo', 'Katz', 'cat'],
  ['Anouk', 'Verley', 'photo crab'],
  ['Bruno', 'Salas', 'photo goat'],
  ['Carys', 'Wynne', 'photo swans'],
  ['Dario', 'Conti', 'photo jetty'],
  ['Edda', 'Sund', 'photo dragonfly'],
  ['Femi', 'Ajayi', 'photo hills'],
  ['Gwen', 'Parry', 'photo clouds'],
  ['Hugo', 'Lemaire', 'photo tower'],
  ['Iris', 'Novak', 'photo stroll'],
]

/** One is empty, one is long, one has several lines. */
const biographies = [
  'Collects clouds.',
  '',
  'Analogue on weekdays, digital on Sundays. If you see me kneeling on the pavement, I am fine: there is moss.',
  'Teacher, swimmer, owner of eleven tripods.',
  'North light\nBlack coffee\nNo filters\nAsk me about lenses',
]

function portrait(picture: string) {
  const [animal = '', subject] = picture.split(' ')
  return subject ? pictureOf(subject).small : avatar(animal)
}

/** Ids: demo accounts from 1, people from 11, brands from 51. */
export function demoPeople(): Account[] {
  const random = seededRandom(7)
  const ids = people.map((_, index) => 11 + index)
  return [
    ...demoAccounts(ids),
    ...people.map(([firstname, lastname, picture], index) =>
      anAccount({
        id: 11 + index,
        name: `${firstname}.${lastname}`.toLowerCase(),
        firstname,
        lastname,
        biography: biographies[index % biographies.length],
        picture: portrait(picture),
        level: index % 5,
        quality: random.between(20, 50) / 10,
        credits: random.between(50, 4000),
        // Most people follow the demo account, so that its list has some pages.
        following: [1, ...ids].filter(
          (id) => id !== 11 + index && (random.between(1, 4) === 1 || (id === 1 && index % 3 !== 1)),
        ),
        isPrivate: index % 10 === 3,
        followRequests: index === 13 ? [1] : [],
        isBannedFromDiscussions: index === 39,
        ...(index % 3 && { instagram: { username: `${firstname}.takes.photos`.toLowerCase(), picture: '' } }),
        ...(index % 4 === 1 && { facebook: { username: `${firstname} ${lastname}`, picture: '' } }),
      }),
    ),
    ...brands.map(([name, picture], index) =>
      anAccount({
        id: 51 + index,
        name,
        email: `brand${index}@example.com`,
        picture: avatar(picture),
        level: 3,
        quality: 5,
        isBrand: true,
        isQuelvor: name === 'Quelvor',
      }),
    ),
  ]
}
