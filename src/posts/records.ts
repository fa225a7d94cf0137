import type { PaginatedPage } from '@/api/Paginator'
import type { PhotoAuthorRecord } from '@/photos/records'
import type { UserRowRecord } from '@/profiles/records'

export type PostAuthorRecord = Pick<
  PhotoAuthorRecord,
  'id' | 'name' | 'picture' | 'level' | 'quality' | 'isQuelvor' | 'isAppModerator'
>

/** One of the `POSTS_…` texts of AppConstants. */
export type ModerationStatus = 'APPROVED' | 'WAITING' | 'REJECTED' | 'DELETED'

/** Why something is rejected, deleted or reported: one of the service's choices. Null where nobody has chosen. */
export type Reason = string | number | null

export interface PostRecord {
  id: number
  campaignId: number
  user: PostAuthorRecord
  /** HTML */
  message: string
  /** The picture's address; its file name says how large it is. */
  path: string | null
  moderationStatus: ModerationStatus
  /** Who has published the post; null for none. */
  moderatorName: string | null
  moderatorPicture: string | null
  /** The viewer may judge this post. */
  isAppModerator: boolean
  liked: boolean
  likesCount: number
  commentsCount: number
  /** "YYYY-MM-DD HH:mm:ss", device-local, as all times here */
  approvedAt: string | null
  createdAt: string
}

/** What the viewer's taps change of a post, the same on every screen that shows it. */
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
  /** The viewer may delete it without having written it. */
  canDelete: boolean
  isReportable: boolean
  /** Only in the moderators' list of reported comments. */
  userReportedComments?: CommentReportRecord[]
}

export type PostRow = { data: { campaignPost: PostRecord } }
export type CommentRow = { data: { postComment: CommentRecord } }

/** A page of a forum's posts or of its reported comments, and what the viewer is there. */
export interface ForumPageRecord {
  campaignPosts?: PaginatedPage<PostRow>
  postCommentsReported?: PaginatedPage<CommentRow>
  isAppModerator: boolean
  /** May neither write nor like. */
  isBannedFromDiscussions: boolean
  /** The campaign's ranking has begun. */
  isAfterRanking: boolean
}

export interface CommentsPage {
  postComments: PaginatedPage<CommentRow>
  /** Absent once the post is gone. */
  campaignPost?: PostRecord
  isBannedFromDiscussions: boolean
}

/** Who likes a post or a comment. */
export type PostLikersPage = { likeUsers: PaginatedPage<UserRowRecord> }

/** Whether the viewer hears of a post's new comments: an entry of its menu, written by the service. */
export interface DiscussionNotificationsRecord {
  buttonText: string
  /** A glyph of the icon font. */
  iconName: string
}
