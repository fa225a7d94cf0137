/*
 * Works out a user's profile as a given viewer sees it. profileOf collects the person's publicly
 * visible entries once and derives likes, votes, monthly level and trophies from them, then adds
 * what comes from the account itself, such as social links. Nothing is stored: each call computes
 * the numbers again from the world's campaigns, photos and accounts. Some fields are added just
 * when the viewer is the person.
 */
import type { SocialLinkRecord, TrophyRecord, UserProfileRecord } from '../../src/profiles/records.ts'
import type { Account } from './accounts.ts'
import { item, SERVICE } from './pictures.ts'
import { pointsOf } from './social-score.ts'
import { localized } from './texts.ts'
import { isOpenTo, visiblePhotos } from './views.ts'
import type { World } from './world.ts'

/** The campaigns that the user has created and this viewer may see. */
export const publishedBy = (world: World, viewer: Account | null, { id }: Account) =>
  world.campaigns.filter((campaign) => campaign.owner.id === id && isOpenTo(viewer, campaign))

/** The user's entries that everybody can see. */
export const publishedEntries = (world: World, { id }: Account) =>
  visiblePhotos(world, world.campaigns).filter(({ userId }) => userId === id)

/** How many of the entries count as sent this month. */
export const entriesThisMonth = (entries: number) => entries % 9

/** How many approved entries in a month lead to the next level, by level. */
const levelGoals = [3, 8, 15, 25]

/**
 * The last element decides from the account and the number of published entries whether the trophy
 * is unlocked. The picture is the name of an item, which trophiesOf turns into an address.
 */
type Trophy = [
  name: string,
  description: string,
  picture: string,
  isWon: (account: Account, entries: number) => boolean,
]

/**
 * The position determines a trophy's id, so a new one belongs at the end: inserted earlier, it
 * would shift the ids of those after it. Conditions may overlap: an account at level 3 has both
 * the silver and the golden month.
 */
const trophies: Trophy[] = [
  [
    localized('First light', 'Prima luce', 'Primera luz'),
    localized('You have sent your first photo.', 'Hai inviato la tua prima foto.', 'Has enviado tu primera foto.'),
    'flash',
    (_, entries) => entries > 0,
  ],
  [
    localized('Regular', 'Di casa', 'De la casa'),
    localized(
      'Ten of your photos have been approved.',
      'Dieci delle tue foto sono state approvate.',
      'Diez de tus fotos han sido aprobadas.',
    ),
    'medal',
    (_, entries) => entries >= 10,
  ],
  [
    localized('Silver month', 'Mese d’argento', 'Mes de plata'),
    localized(
      'You have reached the silver level.',
      'Hai raggiunto il livello argento.',
      'Has alcanzado el nivel plata.',
    ),
    'gem',
    ({ level }) => level > 1,
  ],
  [
    localized('Golden month', 'Mese d’oro', 'Mes de oro'),
    localized('You have reached the gold level.', 'Hai raggiunto il livello oro.', 'Has alcanzado el nivel oro.'),
    'trophy',
    ({ level }) => level > 2,
  ],
  [
    localized('On fire', 'Inarrestabile', 'Imparable'),
    localized(
      'You have come back five days in a row.',
      'Hai aperto l’app cinque giorni di fila.',
      'Has abierto la app cinco días seguidos.',
    ),
    'fire',
    ({ loginStreak }) => loginStreak >= 5,
  ],
  [
    localized('Sharp eye', 'Occhio fino', 'Buen ojo'),
    localized(
      'Your quality has passed four and a half.',
      'La tua qualità ha superato il quattro e mezzo.',
      'Tu calidad ha superado el cuatro y medio.',
    ),
    'star',
    ({ quality }) => quality >= 4.5,
  ],
  [
    localized('Storyteller', 'Si racconta', 'Con historia'),
    localized('Your profile tells who you are.', 'Il tuo profilo dice chi sei.', 'Tu perfil cuenta quién eres.'),
    'book',
    ({ biography }) => !!biography,
  ],
  [
    localized('Good company', 'Buona compagnia', 'Buena compañía'),
    localized('You follow ten people.', 'Segui dieci persone.', 'Sigues a diez personas.'),
    'headphones',
    ({ following }) => following.length >= 10,
  ],
]

/**
 * Trophies that aren't won are returned too, with unlocked set to false.
 */
const trophiesOf = (account: Account, entries: number): TrophyRecord[] =>
  trophies.map(([name, description, picture, isWon], index) => ({
    id: index + 1,
    name,
    description,
    image: item(picture),
    unlocked: isWon(account, entries),
  }))

const networks = { facebook: 'https://www.facebook.com/', instagram: 'https://www.instagram.com/' } as const

/**
 * Instagram comes before Facebook whatever the account holds, and a network without a username is
 * left out.
 */
const socialsOf = (account: Account): SocialLinkRecord[] =>
  (['instagram', 'facebook'] as const).flatMap((type) => {
    const username = account[type]?.username
    if (!username) return []
    // Spaces become dots before encoding, which would otherwise turn them into "%20": "Blue Boat"
    // leads to "blue.boat". The username that is returned beside the link keeps its spaces and
    // capitals.
    const link = `${networks[type]}${encodeURIComponent(username.replaceAll(' ', '.').toLowerCase())}`
    return [{ type, link, icon: `${SERVICE}/public/uploads/images/score_${type}.webp`, username }]
  })

/** The fields that count for the profile's completion, one point each. */
const answersOf = ({ biography, firstname, gender, birthday, city, phone, facebook, instagram }: Account) => [
  biography,
  firstname,
  gender,
  birthday,
  city,
  phone,
  facebook,
  instagram,
]

/**
 * An empty text or null counts as unanswered. The maximum is the length of the list in answersOf,
 * so a field added there raises it too, and profiles that were complete no longer are unless they
 * have it.
 */
export function completionOf(account: Account) {
  const answers = answersOf(account)
  return { value: answers.filter(Boolean).length, max: answers.length }
}

/** 950 is "950", 12400 is "12" and "k". */
const shortened = (count: number) => (count < 10_000 ? [String(count), ''] : [String(Math.floor(count / 1000)), 'k'])

/** Which settings are marked as needing attention, by their titles in the app. */
export const menuNewsOf = ({ phone }: Account) => ({ [localized('account', 'account', 'cuenta')]: !phone })

/** The author's level after this month's entries, and how many the next level needs. */
export function levelOf(entries: number) {
  // The remainder keeps this between 0 and 8, whatever the total: 13 entries count as 4 this
  // month, and 18 as none.
  const ofThisMonth = entriesThisMonth(entries)
  // The number of goals reached is also the index of the next goal, which works because levelGoals
  // ascends. With 4 entries one goal (3) is reached, and levelGoals[1] is 8.
  const reached = levelGoals.filter((goal) => goal <= ofThisMonth).length
  // The last field is the whole goal, not what is still missing: 4 entries give 4 and 8. Past the
  // last goal it would equal the entries themselves.
  return {
    level_next_month: reached,
    campaign_month_count: ofThisMonth,
    campaign_to_next_level_count: levelGoals[reached] ?? ofThisMonth,
  }
}

/**
 * The viewer may be null for somebody who isn't logged in; the profile then has the public fields
 * alone.
 */
export function profileOf(world: World, viewer: Account | null, person: Account): UserProfileRecord {
  const entries = publishedEntries(world, person)
  // Number makes this an addition even if a count is a string, which "+" would append instead.
  const sumOf = (count: 'likesCount' | 'votesCount') => entries.reduce((sum, photo) => sum + Number(photo[count]), 0)
  // A pair of number and unit: 9999 stays "9999" with an empty unit, and 12999 is rounded down to
  // "12" and "k".
  const [like_count, like_weight] = shortened(sumOf('likesCount'))
  const [votes_count, votes_weight] = shortened(sumOf('votesCount'))
  // Compares objects, not ids: both have to be the same account object, as a copy with an equal id
  // would count as somebody else.
  const isOwn = person === viewer
  // The order matters at the end: sectionNotifications is empty for others, and the spread for the
  // own profile replaces it. For others that spread adds nothing. The tab for campaigns appears on
  // the own profile if the account may create them, and otherwise if the viewer may see at least
  // one that the person has created.
  return {
    id: person.id,
    name: person.name,
    fullname: `${person.firstname} ${person.lastname}`.trim(),
    biography: person.biography,
    picture_profile: person.picture,
    is_quelvor: person.isQuelvor,
    public_profile: !person.isPrivate,
    level: person.level,
    ...levelOf(entries.length),
    badges: trophiesOf(person, entries.length),
    like_count,
    like_weight,
    votes_count,
    votes_weight,
    quality: person.quality.toFixed(2),
    followers_count: world.accounts.filter(({ following }) => following.includes(person.id)).length,
    followed_count: person.following.length,
    socialScore: pointsOf(person),
    socials: socialsOf(person),
    socialLinksVisible: person.profileAnswers.socialLinksVisible,
    show_tab_create_campaigns: (isOwn && person.canCreateCampaigns) || publishedBy(world, viewer, person).length > 0,
    sectionNotifications: {},
    ...(isOwn && {
      canCreateCampaigns: person.canCreateCampaigns,
      profile_completion: completionOf(person),
      showIgbSwitch: !person.instagram && !person.business,
      showIgbSwitchTitle: localized(
        'Do you have a business account?',
        'Hai un account aziendale?',
        '¿Tienes una cuenta de empresa?',
      ),
      showIgbSwitchText: localized(
        'Connect it: your entries are found faster.',
        'Collegalo: troveremo prima le tue foto.',
        'Conéctala: encontraremos antes tus fotos.',
      ),
      sectionNotifications: menuNewsOf(person),
    }),
  }
}
