import type { CampaignRecord } from '@/campaigns/records'

/** The signed-in user's relation to one other user. */
export interface FollowStatusRecord {
  following: boolean
  /** The request to follow waits for the other user's answer. */
  is_waiting: boolean
  blocked: boolean
  /** The other user has asked to follow the signed-in one. Only rows and notifications carry it. */
  waiting?: boolean
}

/** A user in a row, as likers' lists and a campaign's detail send them. */
export interface UserRowRecord {
  id: number
  name: string
  picture: string
  /** 0 wood to 4 platinum. */
  level: number
  /** Carries the app's own mark. */
  isQuelvor?: boolean
  /** Has no profile to open. */
  isBrand?: boolean
  /** 0 to 5 */
  quality?: number
  /** In likers' lists. */
  following_status?: FollowStatusRecord
  /** Has created the campaign that the liked photo is in. */
  creator_campaign_like?: boolean

  /** The follow state in a campaign's detail. */
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

/** A user in a row, as followers' lists and rankings send them. */
export interface UserEntryRecord {
  id: number
  name: string
  picture: string
  full_name?: string
  user_level: number
  is_quelvor?: boolean
  /** Some lists send 1 for true. */
  is_brand?: boolean | number
  /** In followers' lists. */
  following_status?: FollowStatusRecord
  /** Position and points in a ranking. */
  challengeRanking?: number
  challengeStars?: number
}

/** One user of a follower or followed list. */
export interface FollowerRowRecord {
  id: number
  name: string
  /** May be empty. */
  fullname: string
  picture_profile: string
  /** 0 wood, 1 bronze, 2 silver, 3 gold, 4 platinum */
  user_level: number
  is_quelvor: boolean
  /** A guest has none. */
  following_status?: FollowStatusRecord
}

export interface TrophyRecord {
  id: number
  name: string
  description: string
  image: string
  unlocked: boolean
}

/** An account of a user on a social network. */
export interface SocialLinkRecord {
  /** "instagram", "facebook" … */
  type: string
  /** Null where the network gives none: the account isn't shown. */
  link: string | null
  icon: string
  username: string
}

export interface UserProfileRecord {
  id: number
  name: string
  fullname?: string
  biography?: string
  picture_profile?: string
  /** Carries the app's own mark. */
  is_quelvor?: boolean
  /** False: only accepted followers see the entries. */
  public_profile?: boolean

  /** This month's: 0 wood, 1 bronze, 2 silver, 3 gold, 4 platinum. */
  level: number
  /** The next month's, as things stand. */
  level_next_month: number
  /** Campaigns completed this month. */
  campaign_month_count: number
  /** How many of them the next level takes in all. */
  campaign_to_next_level_count: number
  badges: TrophyRecord[]

  // A count and what stands right behind it: "12" and "k".
  like_count?: number | string
  like_weight?: string
  votes_count?: number | string
  votes_weight?: string
  /** "4.52" */
  quality?: number | string
  followers_count?: number
  followed_count?: number
  socialScore?: number
  socials: SocialLinkRecord[]
  /** The user lets others see them. */
  socialLinksVisible?: boolean

  /** Whether there is a list of the campaigns that the user has created. */
  show_tab_create_campaigns?: boolean

  // From here on of the viewer's own profile only.

  /** Drafts are listed, too. */
  canCreateCampaigns?: boolean
  profile_completion?: { value: number; max: number }
  /** Asks to connect an Instagram business account. */
  showIgbSwitch?: boolean
  showIgbSwitchTitle?: string
  showIgbSwitchText?: string
  /** By a row of the settings menu, in lower case: whether it has news. */
  sectionNotifications: Record<string, boolean>
}

export interface CreatedCampaignsRecord {
  campaigns: CampaignRecord[]
  drafts: CampaignRecord[]
}
