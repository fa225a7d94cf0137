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

/** A user's row in a list of likers or in a campaign's detail. */
export interface UserRowRecord {
  id: number
  name: string
  picture: string
  /** 0 wood to 4 platinum. */
  level: number
  /** One of the app's own accounts, marked with its logo. */
  isQuelvor?: boolean
  /** Has no profile to open. */
  isBrand?: boolean
  /** 0 to 5 */
  quality?: number
  /** In likers' lists. */
  following_status?: FollowStatusRecord
  /** The user has created the campaign of the liked photo. */
  creator_campaign_like?: boolean

  /** The follow state in a campaign's detail. */
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

/** A user's row in a list of followers or in a ranking. */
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
  /** Absent when the viewer is a guest. */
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
  /** Null if the network provides none: the account isn't shown then. */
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
  /** One of the app's own accounts, marked with its logo. */
  is_quelvor?: boolean
  /** False: only accepted followers see the entries. */
  public_profile?: boolean

  /** The level of this month: 0 wood, 1 bronze, 2 silver, 3 gold, 4 platinum. */
  level: number
  /** The level expected for the next month. */
  level_next_month: number
  /** Campaigns completed this month. */
  campaign_month_count: number
  /** How many completed campaigns in a month lead to the next level. */
  campaign_to_next_level_count: number
  badges: TrophyRecord[]

  // A count and its suffix, such as "12" and "k".
  like_count?: number | string
  like_weight?: string
  votes_count?: number | string
  votes_weight?: string
  /** "4.52" */
  quality?: number | string
  followers_count?: number | string
  followed_count?: number | string
  socialScore?: number
  socials: SocialLinkRecord[]
  /** Whether other users see `socials`. */
  socialLinksVisible?: boolean

  /** Whether there is a tab for the campaigns that the user has created. */
  show_tab_create_campaigns?: boolean

  // The fields below are only in the viewer's own profile.

  /** The profile also lists drafts. */
  canCreateCampaigns?: boolean
  profile_completion?: { value: number; max: number }
  /** Asks to connect an Instagram business account. */
  showIgbSwitch?: boolean
  showIgbSwitchTitle?: string
  showIgbSwitchText?: string
  /** Whether a row of the settings menu has news. The keys are the rows' names in lower case. */
  sectionNotifications: Record<string, boolean>
}

export interface CreatedCampaignsRecord {
  campaigns: CampaignRecord[]
  drafts: CampaignRecord[]
}

/** One entry of a user, in a list of the campaigns that they took part in. */
export interface ProfileCampaignRowRecord {
  /** The entry. */
  id?: number
  campaign_id?: number
  picture?: string
  /** Another address of the picture. */
  picture_details?: string
  title: string
  /** Joined by commas, without spaces. */
  tags?: string
  /** Twice the quality: 0 to 10. */
  score?: number
  /** The stars that the entry has received. */
  ratings_number?: number
  /** Whether the picture can be pressed. */
  is_clickable?: boolean
  /** Whether a press on the picture opens the entry; otherwise it opens the campaign. */
  searchable?: boolean
}

/** An option of a multiple-choice field in the profile editor. */
export interface ProfileChoiceRecord {
  value: string
  label: string
  selected: boolean
}

export interface InterestRecord extends ProfileChoiceRecord {
  img: string
}

/** The user's own profile, as the editor shows it. */
export interface ProfileInfoRecord {
  username?: string
  /** The first name. */
  name?: string
  surname?: string
  description?: string
  email?: string
  /** "YYYY-MM-DD", sometimes followed by a time. */
  birthday?: string
  /** "m", "f", or null if not specified. */
  gender?: string | null
  city?: string
  picture_profile?: string
  level?: number
  profile_completion?: { value: number; max: number }
  /** Percent. */
  completeProfile?: number
  /** The trophy for a complete profile. */
  recivedTrophy?: boolean
  /** Whether others see the user's accounts on social networks. */
  socialLinksVisible?: boolean
  // The labels of the chosen options; empty if not specified.
  qualification?: string
  employment?: string
  relationship?: string
  has_parent?: boolean
  /** "1", "2", "3" or "4+" */
  children_number?: string | null
  pets: ProfileChoiceRecord[]
  interestsV2: InterestRecord[]
  // The number of days until these can be changed again; 0 if they can be changed now.
  daysBeforeChangingBirthday?: number
  daysBeforeChangingGender?: number
  daysBeforeChangingCity?: number
}
