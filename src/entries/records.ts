import type { DateTimeText } from '@/campaigns/records'

/** An entry's status before its approval, with the data for its screen. */
export interface WorkflowPopupRecord {
  /** The entry's current step: one of the constants in AppConstants. */
  type: string
  photo: WorkflowPhotoRecord
  campaign: WorkflowCampaignRecord
}

export interface WorkflowPhotoRecord {
  id: number
  /** The photo, or the preview of a video. The file's name may contain the size. */
  url?: string
  /** The caption as it was sent. */
  message?: string
  /** Whether the entry must be published on Facebook; otherwise on Instagram. */
  publishFacebook?: boolean
  endPublicationDate?: DateTimeText
  /** The account's privacy settings hide the post from the service. */
  privacyError?: boolean

  /** Rejected because it wasn't published in time. */
  not_in_time?: boolean
  /** Rejected because the campaign closed before the entry was complete. */
  no_more_quote?: boolean
  /** Other reasons for the rejection, joined by "__". */
  whyRefusal?: string
  /** The reasons for an entry that wasn't published in time, joined by "__". */
  campaign_state?: string
  /** The network on which it should have been published. */
  social?: string
}

export interface WorkflowCampaignRecord {
  id: number
  title: string
  /** 0 closed, 1 open, 2 hidden */
  status?: number
  /** The user will be notified when the campaign is open again. */
  notify?: boolean
  /** The user may send another entry. */
  canPartecipate?: boolean
  isChallenge?: boolean
  isChallengeVersion2?: boolean
  isChallengeSocialScore?: boolean
  /** Whether a social-score challenge is on Facebook; otherwise on Instagram. */
  isFacebook?: boolean
  isTiktok?: boolean
  /** The entry must be published on Facebook and, after it was found there, also on Instagram. */
  isDoubleSocial?: boolean
  /** Publishing isn't allowed at this hour. */
  waitingTime?: boolean
  /** Publishing is allowed between these hours of the day. */
  hours_start?: number
  hours_end?: number
  /** The deadline for publishing an entry to a social-score challenge. */
  publicationTimeEndAt?: DateTimeText
  social?: { socialLogo?: string }
}

/** The results of an approved entry. */
export interface PhotoResultRecord {
  /** The picture. The file's name may contain the size. */
  url?: string
  mediaType?: string
  campaignId: number
  campaignName: string
  isChallenge?: boolean
  isChallengeVersion2?: boolean
  isMatch?: boolean
  hasStartedRanking?: boolean
  hasStartedRandomRanking?: boolean
  /** Position, stars, votes and medals aren't shown. */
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
    /** If absent, the level isn't shown. */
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
  /** The post was found, and the bonus granted. */
  hasApprovedSocialScan?: boolean
  /** The granted bonus has ended. */
  hasExpiredBonus?: boolean
}

/** Whether an entry whose post was deleted may be published again. */
export interface RepublishCheckRecord {
  photo_id: number
  photo_url: string
  /** The text that the post must contain. */
  campaign_hashtag: string
  /** "Facebook", "Instagram" or "Facebook e Instagram" */
  social_name: string
  /** Only 1, 4 and 6 allow publishing again. */
  notification_type: number
}
