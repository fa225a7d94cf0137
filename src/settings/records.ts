import type { SocialInfoReply } from '@/store/userData'

/** One of the Instagram business accounts that a user may choose from. */
export interface BusinessAccountEntry {
  socialId: number | string
  username: string
  picture?: string
  /** This account is in use. */
  isLinked: boolean
}

/** A help link under a network that isn't linked. */
export interface InfoBoxEntry {
  /** A glyph of the icon font. */
  iconName?: string
  title: string
  textLink: string
  url: string
}

/** A social network and the user's account there, or a group of networks. */
export interface SocialAccountRecord {
  /** "Instagram", "Instagram Business", "Facebook", "TikTok", or "fbIgb" for Facebook with Instagram Business */
  socialName?: string
  socialLogo?: string
  isLinked?: boolean
  /** The linked account must still be verified. */
  isPending?: boolean
  hasSwitch?: boolean
  hasConnectButton?: boolean
  /** A record with either of these two fields is a group. */
  groupTitle?: string
  isGroup?: boolean
  /** The group's networks, in the order of their rows. */
  socials?: Record<string, SocialAccountRecord>
  username?: string
  picture?: string
  socialAccounts?: BusinessAccountEntry[] | Record<string, BusinessAccountEntry>
  /** The business account in use. */
  socialId?: number | string
  /** Days until the linked account may be changed. */
  remainingDays?: number
  redAlertText?: string
  infoBoxes?: InfoBoxEntry[]
  /** For Instagram: the URL of the page that asks the user for access, including its query. */
  socialProps?: { authorizeUrl?: string }
  hashtagToVerify?: string
  deepLinkURL?: string
}

/** The user's settings. Any of them may be missing. */
export interface SettingsRecord extends SocialInfoReply {
  /** The user's photos may be used by the app and the campaigns' brands. */
  quelvor_photo_permission?: boolean
  public_profile?: boolean
  public_information?: boolean

  all_notifications?: boolean
  followers_notifications?: boolean
  likes_notifications?: boolean
  discussions_notifications?: boolean
  photo_comments_notifications?: boolean
  /** The labels of the switches, in the user's language. */
  label_followers_notifications?: string
  label_likes_notifications?: string
  label_discussions_notifications?: string
  label_photo_comments_notifications?: string

  /** By `socialName` in lower case, in the order of their rows. */
  socialAccounts?: Record<string, SocialAccountRecord>

  email?: string | null
  /** A new address that waits for its confirmation. */
  new_email?: string | null
  has_password?: boolean
  phone?: string | null
  isPossibleUpdatePhone?: boolean
  /** Days until the phone number may be changed again. */
  dayToUpdatePhone?: number
  account_name?: string
  is_beta?: boolean
  /** The services that a beta account may switch to. */
  enabled_testing_branches?: { label: string; url: string }[]
}
