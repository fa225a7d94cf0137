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
  followers_count?: number | string
  followed_count?: number | string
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

/** One entry of a user, in a list of the campaigns that they took part in. */
export interface ProfileCampaignRowRecord {
  /** The entry. */
  id?: number
  campaign_id?: number
  picture?: string
  /** Another address of the picture. */
  picture_details?: string
  title: string
  /** Joined by commas, without blanks. */
  tags?: string
  /** Twice the quality: 0 to 10. */
  score?: number
  /** The stars that the entry has received. */
  ratings_number?: number
  /** The picture takes a press … */
  is_clickable?: boolean
  /** … and opens the entry, not its campaign. */
  searchable?: boolean
}

/** One of the choices of the profile's editor that go together. */
export interface ProfileChoiceRecord {
  value: string
  label: string
  selected: boolean
}

export interface InterestRecord extends ProfileChoiceRecord {
  img: string
}

/** The own profile as its editor shows it. */
export interface ProfileInfoRecord {
  username?: string
  /** The first name. */
  name?: string
  surname?: string
  description?: string
  email?: string
  /** "YYYY-MM-DD", or with a time behind it. */
  birthday?: string
  /** "m", "f", or null for who doesn't tell. */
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
  // The texts of what was chosen, empty for who doesn't tell.
  qualification?: string
  employment?: string
  relationship?: string
  has_parent?: boolean
  /** "1", "2", "3" or "4+" */
  children_number?: string | null
  pets: ProfileChoiceRecord[]
  interestsV2: InterestRecord[]
  // How long these stay as they are; above 0 they can't be changed.
  daysBeforeChangingBirthday?: number
  daysBeforeChangingGender?: number
  daysBeforeChangingCity?: number
}
