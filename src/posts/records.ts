import type { PaginatedPage } from '@/api/Paginator'
import type { PhotoAuthorRecord } from '@/photos/records'
import type { UserRowRecord } from '@/profiles/records'

export type PostAuthorRecord = Pick<
  PhotoAuthorRecord,
  'id' | 'name' | 'picture' | 'level' | 'quality' | 'isQuelvor' | 'isAppModerator'
>

/** One of the `POSTS_…` texts of AppConstants. */
export type ModerationStatus = 'APPROVED' | 'WAITING' | 'REJECTED' | 'DELETED'

/** The reason to reject, delete or report something, from the service's list. Null if none was chosen. */
export type Reason = string | number | null

export interface PostRecord {
  id: number
  campaignId: number
  user: PostAuthorRecord
  /** HTML */
  message: string
  /** The picture's URL; the file name contains its size. */
  path: string | null
  moderationStatus: ModerationStatus
  /** The moderator who published the post; null if there is none. */
  moderatorName: string | null
  moderatorPicture: string | null
  /** The viewer may moderate this post. */
  isAppModerator: boolean
  liked: boolean
  likesCount: number
  commentsCount: number
  /** "YYYY-MM-DD HH:mm:ss", device-local, as all times here */
  approvedAt: string | null
  createdAt: string
}

/** The part of a post that the viewer's taps change, shared by all screens. */
export type PostFooterRecord = Pick<PostRecord, 'id' | 'liked' | 'likesCount' | 'commentsCount'>

export interface CommentReportRecord {
  user: PostAuthorRecord
  /** HTML */
  message: string
  createdAt: string
}

/** A comment on a post or on a photo. */
export interface CommentRecord {
  id: number
  /** A post's comment. */
  campaignPostId?: number
  campaignId?: number
  /** A photo's comment. */
  photoId?: number
  user: PostAuthorRecord
  /** HTML */
  message: string
  createdAt: string
  liked: boolean
  likesCount: number
  /** The viewer may delete it, even if it isn't their own. */
  canDelete: boolean
  isReportable: boolean
  /** Only in the moderators' list of reported comments. */
  userReportedComments?: CommentReportRecord[]
}

export type PostRow = { data: { campaignPost: PostRecord } }
export type CommentRow = { data: { postComment: CommentRecord } }

/** A page of a forum's posts or of its reported comments, and what the viewer may do. */
export interface ForumPageRecord {
  campaignPosts?: PaginatedPage<PostRow>
  postCommentsReported?: PaginatedPage<CommentRow>
  isAppModerator: boolean
  /** The viewer may neither write nor like. */
  isBannedFromDiscussions: boolean
  /** The campaign's ranking has begun. */
  isAfterRanking: boolean
}

export interface CommentsPage {
  postComments: PaginatedPage<CommentRow>
  /** Absent if the post was deleted. */
  campaignPost?: PostRecord
  isBannedFromDiscussions: boolean
}

/** The users who like a post or a comment. */
export type PostLikersPage = { likeUsers: PaginatedPage<UserRowRecord> }

/** The entry of a post's menu that turns notifications about new comments on or off, as the service sends it. */
export interface DiscussionNotificationsRecord {
  buttonText: string
  /** A glyph of the icon font. */
  iconName: string
}
