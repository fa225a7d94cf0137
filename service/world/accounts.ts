import type { UnfreezeCreditsData, UserUpgrade } from '../../src/campaigns/records.ts'
import type { ProfileInfoRecord, TrophyRecord } from '../../src/profiles/records.ts'
import { avatar } from './pictures.ts'
import type { Language } from './texts.ts'
import { inHours } from './times.ts'

export interface LinkedNetwork {
  username: string
  picture: string
}

/** A user's data in the service. The endpoints decide which parts of it the app gets. */
export interface Account {
  id: number
  email: string
  /** Empty for new accounts after a restart: the first password that is typed then counts. */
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
  /** How the user has registered. */
  method: 'email' | 'fb' | 'apple' | 'ig'
  /** The user's id at Facebook or Apple. */
  socialId: string | null
  city: string
  birthday?: string
  /** "m" or "f" */
  gender?: string
  /** Further fields of the profile's editor. */
  profileAnswers: Pick<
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
  /** The new address until it is confirmed. */
  newEmail: string | null
  phone: string | null

  credits: number
  /** QVT */
  tokens: number
  frozenCredits: UnfreezeCreditsData | null
  loginStreak: number
  canCreateCampaigns: boolean
  photoPermission: boolean
  /** The phone's language in the user's last request. */
  language: Language
  /** The languages of the campaigns that this user manages. */
  locales: string[]
  invitationCode: string
  facebook: LinkedNetwork | null
  instagram: LinkedNetwork | null
  /** `isPending` until the user has proved the account with a video. */
  tiktok: (LinkedNetwork & { isPending: boolean }) | null
  /** The Instagram business account in use, linked through Facebook. It can be changed once. */
  business: { socialId: number; isChanged: boolean } | null
  /** On/off settings that the service only stores. */
  switches: Record<string, boolean>

  /** Trophies that the next status check reports. */
  newBadges: TrophyRecord[]
  unread: number
  /** The devices on which this user is signed in. */
  devices: { info: string; token: string }[]

  following: number[]
  /** Others need this user's permission to follow. */
  isPrivate: boolean
  /** The users who have asked to follow this one. */
  followRequests: number[]
  followedTags: string[]
  favourites: number[]
  archived: number[]
  /** The campaigns for which this user wants to be notified of new places. */
  awaitedCampaigns: number[]
  /** Secret campaigns whose code this user has entered. */
  unlocked: number[]
  answeredSurveys: number[]
  upgrades: (UserUpgrade & { campaignId: number })[]
  likedPhotos: number[]
  votedPhotos: number[]
  reportedPhotos: number[]
  /** The photos for which this user has turned on notifications. */
  notifiedPhotos: number[]
  /** Photos already shown in voting galleries. */
  seenPhotos: number[]
  /** Photos already shown in pairs, skipped pairs included. */
  matchedPhotos: number[]
  /** How many pairs the user has skipped, by campaign. */
  skippedMatches: Record<number, number>

  /** The campaigns whose forum this user moderates; administrators moderate all. */
  moderatedForums: number[]
  /** May read forums and comments, but neither write nor like there. */
  isBannedFromDiscussions: boolean
  /** Notifications for discussions in general. */
  discussionNotifications: boolean
}

/** Users without a birthday count as adults. */
export const isAdult = ({ birthday }: Account) =>
  !birthday || Date.now() >= new Date(birthday).setFullYear(new Date(birthday).getFullYear() + 18)

const LAST_DEMO_ID = 5000
let lastId = LAST_DEMO_ID

/** Returns whether the account was registered while the service ran. */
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
    profileAnswers: { pets: [], socialLinksVisible: true },
    interests: [],
    registeredAt: inHours(-5000),
    state: 'active',
    deleteRequestedAt: null,
    termsAccepted: true,
    registrationCompleted: true,
    isActive: true,
    isBeta: false,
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
    discussionNotifications: true,
    ...fields,
  }
}
