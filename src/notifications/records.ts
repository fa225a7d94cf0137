import type { FollowStatusRecord, TrophyRecord } from '@/profiles/records'

/** A notification category; its place in the list is its id. */
export interface ChatCategory {
  /** 0 communications, 1 campaigns, 2 followers */
  category_id: number
  name: string
  unread_count: number
}

/** One item of the notification centre. */
export interface ChatMessage {
  category_id: number
  message: string
  /** "YYYY-MM-DD HH:mm:ss", device-local */
  date: string
  /** 0 when none. */
  id_photo?: number
  /** 0 when none. */
  id_campaign?: number
  /** In a follower item without `from`, the list of the users named in its message. */
  extra_data?: ChatExtraData | { name?: string; id?: number }[]
  from?: ChatSender
}

/** The sender of an item: the campaign in a campaign item, the follower in a follower item. */
export interface ChatSender {
  id?: number
  picture?: string
  /** The follower is one of the app's own accounts, or the campaign's creator is. */
  is_quelvor?: boolean

  title?: string
  /** The campaign's creator. */
  user_name?: string
  show_link_detail_campaign?: boolean
  photo?: { thumbnail?: string }
  user?: { id?: number; picture?: string; level?: number }

  name?: string
  user_level?: number
  /** The campaign named in the message. */
  campaign_title?: string
  followingData?: FollowStatusRecord
}

export interface ChatExtraData {
  template?: string
  /** HTML */
  message?: string
  data?: {
    links?: NotificationLink[]
    popup?: { type?: string; photo?: Record<string, unknown> }
    badgeImg?: string
    url_photo?: string
  }
  section?: string
  sectionExtraData?: {
    time?: string
    typology?: string
    isReported?: boolean
    title?: string
    campaignId?: number
    campaignImage?: string
    postId?: number
    commentId?: number
    photoId?: number
    isPhoto?: boolean
    photoUrlReport?: string
    isCorrectReport?: boolean
  }
}

export interface NotificationLink {
  /** "link", "user", "campaign" or "republishing_photo" */
  type?: string
  /** A page's address, a user's id or a campaign's id, by `type`. */
  ref?: string | number
  title?: string
  image?: string
  preview?: string
  user_level?: number
  /** The page opens in the outside browser. */
  external?: boolean
  photo_id?: number
}

/** The destination of a push message. The notification centre's items have some of these fields in other places. */
export interface PushExtraData {
  section?: string
  sectionExtraData?: { photoId?: number; campaignId?: number; commentId?: number; isPhoto?: boolean }
  photo_id?: number
  url_photo?: string
  is_public_profile?: boolean
  follower_id?: number
  badgeImg?: string
  photoUrlReport?: string
  isCorrectReport?: boolean
}

export interface BannerUser {
  id?: number
  name?: string
  picture?: string
  level?: number
  /** The campaign named in the message. */
  campaign_title?: string
  is_quelvor?: boolean
}

export interface BannerPopup {
  photo?: { id?: number; picture?: string; approved?: number; isApproved?: boolean }
  campaign?: { id?: number; title?: string; picture?: string }
  user?: BannerUser
}

export interface PushBannerData {
  /** "campaign", "follower" or a communication's template; any other is the plain text banner. */
  template?: string
  message?: string
  /** Used only by the plain text banner. */
  text?: string
  to_all?: boolean
  data?: { popup?: BannerPopup; follower?: BannerUser; links?: NotificationLink[] }
  extra_data?: PushExtraData
}

/** The content of a push message's `data`, which is sent as text. */
export interface PushMessageDetail {
  /** The in-app banner. A message without one becomes a system notification. */
  pushNotification?: PushBannerData
  room_params?: {
    /** 0 communications, 1 campaigns, 2 followers */
    category?: number
    extra_data?: PushExtraData
  }
  /** Trophies just won. */
  badges: TrophyRecord[]
  /** The campaign is hidden from the user. */
  isHidden?: boolean
}
