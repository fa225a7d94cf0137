import type { UnfreezeCreditsData, UserUpgrade } from '../../src/campaigns/records.ts'
import type { ProfileInfoRecord, TrophyRecord } from '../../src/profiles/records.ts'
import { avatar } from './pictures.ts'
import type { Language } from './texts.ts'
import { inHours } from './times.ts'

export interface LinkedNetwork {
  username: string
  picture: string
}

/** One user as the service keeps it; the endpoints decide what the app sees of it. */
export interface Account {
  id: number
  email: string
  /** Empty until it is typed again, for who has registered before the service was started anew. */
  password: string
  name: string
  firstname: string
  lastname: string
  biography: string
  /** Address of the picture. */
  picture: string
  /** 0 wood, 1 bronze, 2 silver, 3 gold */
  level: number
  /** 0 to 5 */
  quality: number
  isBrand: boolean
  /** One of the app's own accounts. */
  isQuelvor: boolean
  /** 2 is an administrator. */
  type: number
  /** How the account was made. */
  method: 'email' | 'fb' | 'apple' | 'ig'
  /** Who this is at Facebook or Apple. */
  socialId: string | null
  city: string
  birthday?: string
  /** "m" or "f" */
  gender?: string
  /** What the profile's editor alone asks for. */
  told: Pick<
    ProfileInfoRecord,
    | 'qualification'
    | 'employment'
    | 'relationship'
    | 'has_parent'
    | 'children_number'
    | 'pets'
    | 'socialLinksVisible'
    | 'daysBeforeChangingBirthday'
    | 'daysBeforeChangingGender'
  >
  interests: string[]

  /** "YYYY-MM-DD HH:mm:ss" */
  registeredAt: string
  state: 'active' | 'banned' | 'deleted' | 'pendingDelete'
  /** "YYYY-MM-DD HH:mm:ss" */
  deleteRequestedAt: string | null
  termsAccepted: boolean
  registrationCompleted: boolean
  isActive: boolean
  isBeta: boolean
  emailConfirmed: boolean
  /** Waits for its confirmation. */
  newEmail: string | null
  phone: string | null

  credits: number
  /** QVT */
  tokens: number
  frozenCredits: UnfreezeCreditsData | null
  loginStreak: number
  canCreateCampaigns: boolean
  photoPermission: boolean
  /** Of the phone, as its last request has told. */
  language: Language
  /** Of the campaigns that this user looks after. */
  locales: string[]
  invitationCode: string
  facebook: LinkedNetwork | null
  instagram: LinkedNetwork | null
  /** Waits for a video that proves it, until `isPending` is false. */
  tiktok: (LinkedNetwork & { isPending: boolean }) | null
  /** The Instagram business account in use, linked through Facebook. It can be changed once. */
  business: { socialId: number; isChanged: boolean } | null
  /** Switches of the settings that only the app asks for. */
  switches: Record<string, boolean>

  /** Trophies that the next status check reports. */
  newBadges: TrophyRecord[]
  unread: number
  /** The devices on which this user is signed in. */
  devices: { info: string; token: string }[]

  following: number[]
  /** Who wants to follow this user has to ask. */
  isPrivate: boolean
  /** Who has asked to follow this user. */
  followRequests: number[]
  followedTags: string[]
  favourites: number[]
  archived: number[]
  /** Of whose new places this user wants to hear. */
  awaitedCampaigns: number[]
  /** Secret campaigns whose code this user has entered. */
  unlocked: number[]
  answeredSurveys: number[]
  upgrades: (UserUpgrade & { campaignId: number })[]
  likedPhotos: number[]
  votedPhotos: number[]
  reportedPhotos: number[]
  /** Whose news this user wants to hear. */
  notifiedPhotos: number[]
  /** In voting galleries. */
  seenPhotos: number[]
  /** In votes by pairs, skipped pairs included. */
  matchedPhotos: number[]
  /** By campaign. */
  skippedMatches: Record<number, number>

  /** The campaigns whose forum this user moderates; administrators moderate all. */
  moderatedForums: number[]
  /** May read forums and comments, but neither write nor like there. */
  isBannedFromDiscussions: boolean
  /** Wants to hear of discussions at all. */
  hearsDiscussions: boolean
}

/** From the eighteenth birthday on; a user who hasn't told theirs counts as one. */
export const isAdult = ({ birthday }: Account) =>
  !birthday || Date.now() >= new Date(birthday).setFullYear(new Date(birthday).getFullYear() + 18)

const LAST_DEMO_ID = 5000
let lastId = LAST_DEMO_ID

/** Made while the service ran, not part of the demo world. */
export const isNewcomer = ({ id }: Account) => id > LAST_DEMO_ID

export function isPasswordOf(account: Account, typed = '') {
  account.password ||= typed
  return account.password === typed
}

export function anAccount(fields: Partial<Account> = {}): Account {
  const id = fields.id ?? lastId + 1
  lastId = Math.max(lastId, id)
  const name = fields.name ?? `user${id}`
  return {
    id,
    email: `${name}@example.com`,
    password: 'Demo123!',
    name,
    firstname: '',
    lastname: '',
    biography: '',
    picture: avatar('panda'),
    level: 0,
    quality: 3,
    isBrand: false,
    isQuelvor: false,
    type: 1,
    method: 'email',
    socialId: null,
    city: 'Bologna',
    birthday: '1994-05-17',
    told: { pets: [], socialLinksVisible: true },
    interests: [],
    registeredAt: inHours(-5000),
    state: 'active',
    deleteRequestedAt: null,
    termsAccepted: true,
    registrationCompleted: true,
    isActive: true,
    isBeta: true,
    emailConfirmed: true,
    newEmail: null,
    phone: null,
    credits: 0,
    tokens: 0,
    frozenCredits: null,
    loginStreak: 1,
    canCreateCampaigns: false,
    photoPermission: true,
    language: 'en',
    locales: ['en'],
    invitationCode: `SNAP${id}`,
    facebook: null,
    instagram: null,
    tiktok: null,
    business: null,
    switches: {},
    newBadges: [],
    unread: 0,
    devices: [],
    following: [],
    isPrivate: false,
    followRequests: [],
    followedTags: [],
    favourites: [],
    archived: [],
    awaitedCampaigns: [],
    unlocked: [],
    answeredSurveys: [],
    upgrades: [],
    likedPhotos: [],
    votedPhotos: [],
    reportedPhotos: [],
    notifiedPhotos: [],
    seenPhotos: [],
    matchedPhotos: [],
    skippedMatches: {},
    moderatedForums: [],
    isBannedFromDiscussions: false,
    hearsDiscussions: true,
    ...fields,
  }
}
