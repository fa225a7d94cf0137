import { flagOf, numberOf, recordOf, textOf, textsOf } from '@/api/read'
import type { UnfreezeCreditsData } from '@/campaigns/records'
import { GLOBAL_SESSION, GlobalState } from '@/core/GlobalState'
import { inOrder } from '@/core/inOrder'
import { secrets } from '@/platform/secrets'
import { JsonStorage, PersistedStorage } from '@/session/PersistedStorage'

export interface SocialAccountInfo {
  logged?: boolean
  username?: string
  avatar?: string
}

/** What the app keeps of its user; the fields from `onBoardingVersion` on are the app's own and also kept for guests. */
export interface SessionRecord {
  /** The bearer token. */
  internal_token?: string
  user_id?: number
  user_name?: string
  user_email?: string
  method?: 'email' | 'fb' | 'ig' | 'apple'
  gender?: string
  /** "YYYY-MM-DD" */
  birthday?: string
  city?: string
  username?: string
  /** 2 is an administrator. */
  type?: number
  locales?: string[]
  /** The user's own invitation code. */
  user_code?: string
  unfreezeCreditsData?: UnfreezeCreditsData
  registration_completed?: boolean
  isActive?: boolean
  isNewUser?: boolean
  new_user?: true
  social?: string

  user_level?: number
  user_quality?: number
  user_picture?: string
  /** The user's name carries the app's logo. */
  is_quelvor?: boolean
  isAppModerator?: boolean
  /** Days in a row. */
  loginStreak?: number
  quelvor_photo_permission?: boolean
  canCreateCampaigns?: boolean
  canCreateMatchCampaigns?: boolean

  facebook_info?: SocialAccountInfo
  instagram_info?: SocialAccountInfo

  onBoardingVersion?: number
  notShowHomeTour?: boolean
  notShowChallenge2Tour?: boolean
  notShowMatchTour?: boolean
  /** How often match voting was opened; true once its report tour was shown. */
  counterVoting?: number | true
  noLongerDisplayDetail?: boolean
  /** By campaign id. */
  noLongerDisplayDetailPerCampaign?: Record<number, boolean>
  noLongerDisplayList?: boolean
  /** By campaign id. */
  noLongerDisplayListPerCampaign?: Record<number, boolean>
  noLongerDisplayPostCreation?: boolean
  noShowAgainPopupHideCampaign?: boolean
  hideSwitchInstagram?: boolean
  /** By social network. */
  accountInfoBoxesClosed?: Record<string, boolean>
  /** By social network; `date` is an ISO 8601 text in UTC. */
  socialScoreInfoBoxesClosed?: Record<string, { value: boolean; date: string }>
  /** Only on the list of fields that a sign-out keeps. */
  skipNumber?: unknown
}

/** What the service tells of its user. */
export const sessionOf = <Session extends SessionRecord>(value: unknown): Session =>
  recordOf<SessionRecord>(value, {
    internal_token: textOf,
    user_id: numberOf,
    user_name: textOf,
    user_email: textOf,
    gender: textOf,
    birthday: textOf,
    city: textOf,
    username: textOf,
    type: numberOf,
    locales: (locales) => (locales ? textsOf(locales) : undefined), // absent, it leaves those that are known
    user_code: textOf,
    social: textOf,
    user_level: numberOf,
    user_quality: numberOf,
    user_picture: textOf,
    is_quelvor: flagOf,
    quelvor_photo_permission: flagOf,
    canCreateCampaigns: flagOf,
    canCreateMatchCampaigns: flagOf,
  }) as Session

const TOKEN_KEY = 'internal_token'

/** The session record. On phones its token is stored apart, in the keychain. */
class SessionStorage extends PersistedStorage<SessionRecord> {
  /** The last sign-in's notice of frozen credits, until it has been shown. Not stored. */
  unfreezeCreditsData: UnfreezeCreditsData | null = null

  /** What the keychain is known to hold; undefined until it is known. */
  private keptToken: string | null | undefined

  override async persist() {
    this.tell()
    if (!secrets.separate) return super.persist()
    // Both are asked for at once: the record is stored whatever the keychain does.
    const { [TOKEN_KEY]: _token, ...record } = this.data ?? {}
    const stored = JsonStorage.setData(this.storageKey, this.data && record)
    await Promise.all([stored, this.keepToken(this.data)])
  }

  override async hidrate() {
    const record = await super.hidrate()
    this.tell()
    // Without a user there is no token to look for: iOS keeps the keychain of an app that was removed.
    if (!secrets.separate || !record?.user_id || record.internal_token) return record
    this.keptToken = await secrets.get(TOKEN_KEY).catch(() => undefined)
    if (this.keptToken) record.internal_token = this.keptToken
    return record
  }

  /** Screens bound to the record are drawn again. */
  private tell() {
    GlobalState.set({ [GLOBAL_SESSION]: this.data && { ...this.data } })
  }

  private keepToken(data: SessionRecord | null) {
    const token = data?.internal_token || null
    // A user without a token: the keychain couldn't be read at start. It may be readable at the next.
    if (!token && data?.user_id) return
    return inOrder(`secrets.${TOKEN_KEY}`, async () => {
      if (token === this.keptToken) return
      await (token ? secrets.set(TOKEN_KEY, token) : secrets.remove(TOKEN_KEY))
      this.keptToken = token
    })
  }
}

export const UserDataStorage = new SessionStorage('userData')

/** Ids of the campaigns whose stories were offered. */
export const SeenStoriesStorage = new PersistedStorage<number[]>('campaigns')
