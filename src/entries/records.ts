import type { DateTimeText } from '@/campaigns/records'

/** Where an entry stands on its way to its approval, with what its screen tells of that. */
export interface WorkflowPopupRecord {
  /** A kind of workflow: see AppConstants. */
  type: string
  photo: WorkflowPhotoRecord
  campaign: WorkflowCampaignRecord
}

export interface WorkflowPhotoRecord {
  id: number
  /** Of a video its preview. The file's name may tell the size. */
  url?: string
  /** The caption as it was sent. */
  message?: string
  /** The entry is to be published on Facebook, else on Instagram. */
  publishFacebook?: boolean
  endPublicationDate?: DateTimeText
  /** The account's privacy settings keep its post out of sight. */
  privacyError?: boolean

  /** Why it was rejected: its time to publish ran out, */
  not_in_time?: boolean
  /** the campaign closed before it was complete, */
  no_more_quote?: boolean
  /** or these reasons, joined by "__". */
  whyRefusal?: string
  /** The same for an entry whose time ran out. */
  campaign_state?: string
  /** The network on which it was to be published. */
  social?: string
}

export interface WorkflowCampaignRecord {
  id: number
  title: string
  /** 0 closed, 1 open, 2 hidden */
  status?: number
  /** The user wants to hear when it is open again. */
  notify?: boolean
  /** The user may send another entry. */
  canPartecipate?: boolean
  isChallenge?: boolean
  isChallengeVersion2?: boolean
  isChallengeSocialScore?: boolean
  /** The network of a social-score challenge: Facebook, else Instagram. */
  isFacebook?: boolean
  isTiktok?: boolean
  /** The entry is published on Facebook, and once it was found there on Instagram. */
  isDoubleSocial?: boolean
  /** Publishing isn't allowed at this hour. */
  waitingTime?: boolean
  /** The hours of the day between which it is. */
  hours_start?: number
  hours_end?: number
  /** Until when an entry to a social-score challenge can be published. */
  publicationTimeEndAt?: DateTimeText
  social?: { socialLogo?: string }
}

/** What an approved entry has brought. */
export interface PhotoResultRecord {
  /** The picture. The file's name may tell the size. */
  url?: string
  mediaType?: string
  campaignId: number
  campaignName: string
  isChallenge?: boolean
  isChallengeVersion2?: boolean
  isMatch?: boolean
  hasStartedRanking?: boolean
  hasStartedRandomRanking?: boolean
  /** Place, stars, votes and medals stay untold. */
  isCampaignInvisible?: boolean

  /** The user's quality afterwards, "4.123"; null when the entry has none. */
  quality: string | null
  variateQuality: number
  /** 1 to 5 */
  vote: number
  /** The user's credits afterwards. */
  credits: number
  variateCredits: number

  likes: number
  challengePoints: number
  position: number | null
  totalParticipantsChallenge: number
  badges: { picture: string; extra_data?: { title?: string } }[]

  user_level: number
  campaign_month_count: number
  /** 0 when there is no next level. */
  campaign_to_next_level_count: number

  extra_data: {
    /** Absent: nothing is told of the level. */
    reached_new_level?: boolean
    improvements?: { data: string[] }
    data?: { popup?: { photo?: { why_approval?: string } } }
  }
  challengeSocialScoreInfo?: SocialBonusRecord
}

/** Entries that are also published on a network earn double. */
export interface SocialBonusRecord {
  /** "instagram" */
  socialType: string
  /** The network's icon. */
  imageSocialUrl: string
  publicationTimeEndAt: DateTimeText
  canPublish?: boolean
  /** The post was found: the bonus is granted, */
  hasApprovedSocialScan?: boolean
  /** and over. */
  hasExpiredBonus?: boolean
}

/** Whether an entry whose post was deleted may be published again. */
export interface RepublishCheckRecord {
  photo_id: number
  photo_url: string
  /** What the post has to hold. */
  campaign_hashtag: string
  /** "Facebook", "Instagram" or "Facebook e Instagram" */
  social_name: string
  /** 1, 4 and 6 allow it. */
  notification_type: number
}
