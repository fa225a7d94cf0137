/** "YYYY-MM-DD HH:mm:ss", compared as text with the current time in the same form. */
export type DateTimeText = string

export type ChallengeType =
  | 'CHALLENGE'
  | 'CHALLENGE_2'
  | 'CHALLENGE_MATCH'
  | 'CHALLENGE_MATCH_2'
  | 'CHALLENGE_TIKTOK'
  | 'CHALLENGE_TIKTOK_2'
  | 'CHALLENGE_SOCIAL_SCORE'

export interface CampaignOwnerRecord {
  id: number
  name: string
  picture: string
  level: number
  isBrand: boolean

  /** This field and those below are sent only with the campaign's detail. */
  isQuelvor?: boolean
  /** 0 to 5 */
  quality?: number
  isFollowing?: boolean
  /** The signed-in user's request to follow waits for an answer. */
  isWaiting?: boolean
  isBlocked?: boolean
}

export interface StoryRecord {
  url: string
  isVideo: boolean
}

export interface RuleRecord {
  text: string
  /** True for a thing to do, false for a thing to avoid. */
  isPositive: boolean
}

export interface TypologyRecord {
  name?: string
  /** A gradient, first colour to last. */
  colors: string[]
  /** A glyph of the icon font. */
  icon: string
}

/** The user's last entry in a campaign. */
export interface LastPhotoInfo {
  /** One of the `STATUS…` groups of AppConstants. */
  approved: number
  photo_id: number
  campaign_id: number
  thumbnail: string
  /** A moderator has approved it though its status is still 0. */
  approvedByModerator: boolean
  delete: boolean
}

/** An upgrade on sale for a campaign. */
export interface CampaignUpgrade {
  id: number
  name: string
  /** In QVT. */
  price: number
  description: string
  /** The share already sold, from 0 to 1. At 1 it is sold out. */
  percentage: number
  picture: string
}

/** An upgrade that the user holds on a campaign. */
export interface UserUpgrade {
  /** `UPGRADE_TIMER_LABEL` or `UPGRADE_LABEL_RESERVED_PLACE` */
  label: string
  remainingHours: number
  /** In addition to the hours. */
  remainingMinutes: number
}

/** The campaign that releases a user's frozen credits. */
export interface UnfreezeCreditsData {
  campaignTitle: string
  campaignId: number
  isChallenge: boolean
}

export interface SocialInfoBox {
  socialName: string
  bannerIconName: string
  /** A picture instead of the glyph. */
  source?: string
  bannerTitle: string
  bannerMessage: string
  bannerLink: string
  bannerColors: string[]
}

/** A campaign from a list or the detail. Lists leave fields out: a missing flag is false, a missing list is empty. */
export interface CampaignRecord {
  id: number
  title: string
  /** HTML */
  description?: string
  detailTitle?: string
  detailSubtitle?: string
  /** The cover. */
  detailPicture?: string | null
  /** The small picture of search rows. */
  picture?: string
  link?: string
  tags?: { label: string }[]
  /** A caption must contain them all. */
  hashtags?: string[]
  stories?: StoryRecord[]
  rules?: RuleRecord[]
  typology?: TypologyRecord
  /** The network where a video must be published, and the hashtag that proves who owns it. */
  social?: { socialName: string; socialLogo: string; hashtagToVerify?: string; deepLinkURL?: string }
  /** In drafts only. */
  extra_data?: { tags: string[] }
  /** In drafts only: the last save. */
  draft_updated_at?: string

  owner?: CampaignOwnerRecord
  /** `owner.id`, set by the detail screen. */
  ownerId?: number
  hasDeletedOwner?: boolean

  status?: 'active' | 'paused' | 'closed'
  /** Set by the app on drafts of the user's own campaigns. */
  isDraft?: boolean
  /** Hidden by the user. */
  isArchived?: boolean
  isFavourited?: boolean
  /** In search results: a secret campaign. Its `code` must be sent before it opens. */
  isUnlocked?: boolean
  code?: string

  isChallenge?: boolean
  isChallengeVersion2?: boolean
  isChallengeSocialScore?: boolean
  challengeType?: ChallengeType
  /** Entries are voted in pairs. */
  isMatch?: boolean
  /** The button to participate opens `link`. */
  isSurvey?: boolean
  mediaType?: 'photo' | 'video'

  /** Width and height that a video must have, "9:16". */
  mediaFormat?: string
  /** Seconds. */
  mediaDuration?: number
  /** Bytes. */
  mediaSize?: number
  /** `mediaSize` in megabytes, for users to read. */
  mediaSizeTxt?: string
  /** Videos are not compressed. */
  highQuality?: boolean
  /** Photos are cropped before the user writes the caption. */
  isSearchable?: boolean
  /** Entries may be offered for sale. */
  salable?: boolean
  /** The time limit for uploading an entry, in milliseconds. */
  timeout?: number
  is_survey?: boolean
  is_facebook?: boolean
  is_instagram?: boolean

  isFacebook?: boolean
  isInstagram?: boolean
  isTiktok?: boolean
  isQuelvor?: boolean
  /** Entries are published nowhere else. */
  isOnlyQuelvor?: boolean
  isApprovedCampaign?: boolean

  availableAt?: DateTimeText | null
  /** In second-generation challenges the entries are approved after this time, and then the votes start. */
  participationEndAt?: DateTimeText | null
  enableRankingAt?: DateTimeText | null
  endAt?: DateTimeText | null
  revealAt?: DateTimeText | null
  hasStartedRanking?: boolean
  /** The ranking is shown in random order and without authors. */
  hasStartedRandomRanking?: boolean

  credits?: number
  /** Null hides the counter. */
  likesCount?: number | string | null
  votesCount?: number | string | null
  contentsCount?: number | string
  /** Share of the places taken, 0 to 100. */
  completionPercentage?: number | null
  /** New posts in the campaign's forum. */
  countNewPosts?: number

  upgrades?: CampaignUpgrade[]
  userUpgrades?: UserUpgrade[]
  participation?: { canParticipate: boolean }
  lastPhotoInfo?: LastPhotoInfo | null
  graphicControls?: {
    showDetailsPhotoButton: boolean
    showJoinForumButton: boolean
    socialInfoBoxes: SocialInfoBox[]
  }
}
