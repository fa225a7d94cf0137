import { Api } from '@/api/Api'
import { dated, Paginator } from '@/api/Paginator'
import { pathSegment } from '@/api/pathSegment'
import { deviceLocale } from '@/core/deviceFacts'
import type {
  CommentRow,
  CommentsPage,
  DiscussionNotificationsRecord,
  ForumPageRecord,
  ModerationStatus,
  PostFooterRecord,
  PostLikersPage,
  Reason,
} from './records'

/** A text with the users whom it mentions, as JSON: `[{ id, name: "@…" }]`. */
type WrittenParams = { campaignId: number; message: string; taggedUsers: string }

const UPLOAD_TIMEOUT = 60000

/** The forums' requests, and the changes of a post's footer, to be stored with `GlobalState.updatePostFooter`. */
export const PostsService = {
  buildPaginator: (requestDate: string | null, campaignId: number) =>
    new Paginator<ForumPageRecord>('api/campaign-posts', 0, [{ ...dated(requestDate), campaignId }], 'campaignPosts'),
  /** The comments that were reported, for moderators. */
  buildReportsPaginator: (requestDate: string | null, campaignId: number) =>
    new Paginator<ForumPageRecord>(
      'api/post-comments/reported',
      0,
      [{ ...dated(requestDate), campaignId }],
      'postCommentsReported',
    ),
  /** The newest comments first; with a comment's id, the page that holds it. */
  buildCommentsPaginator: (requestDate: string | null, campaignPostId?: number, postCommentId?: number) =>
    new Paginator<CommentsPage>(
      'api/post-comments',
      0,
      [dated(requestDate), campaignPostId ? { postCommentId, campaignPostId, requestLocale: deviceLocale } : {}],
      'postComments',
    ),
  buildCommentLikesPaginator: (requestDate: string | null, commentId: number) =>
    new Paginator<PostLikersPage>(
      `api/post-comments/likes/${pathSegment(commentId)}`,
      0,
      [dated(requestDate)],
      'likeUsers',
    ),
  buildPostLikesPaginator: (requestDate: string | null, postId: number) =>
    new Paginator<PostLikersPage>(
      `api/campaign-posts/likes/${pathSegment(postId)}`,
      0,
      [dated(requestDate)],
      'likeUsers',
    ),

  /** Screens call `setPostLiked`. */
  toggleLike: (postId: number, liked: boolean) =>
    Api.post(`/api/campaign-posts/like/${pathSegment(postId)}`, { liked }),
  toggleCommentLike: (commentId: number, liked: boolean) =>
    Api.post(`/api/post-comments/like/${pathSegment(commentId)}`, { liked }),

  /** `form` holds the picture as "path". */
  publishPost: (params: WrittenParams, form?: FormData) =>
    Api.post('/api/campaign-posts/store', params, UPLOAD_TIMEOUT, {}, form),
  /** The author withdraws a post that still waits. */
  delete: (params: { campaignId: number; campaignPostId: number }) => Api.post('/api/campaign-posts/delete', params),
  moderate: (params: {
    moderationStatus: Exclude<ModerationStatus, 'WAITING'>
    campaignPostId: number
    campaignId: number
    rejectionMessage: Reason
  }) => Api.post('/api/campaign-posts/moderate', params),

  notificationsOf: (postId: number) =>
    Api.get<DiscussionNotificationsRecord>('/api/v5/getDiscussionsNotifications', { post_id: postId }),
  /** 2 also turns on the notifications that the user has turned off for all discussions. Answers whether they are on now. */
  toggleNotifications: (postId: number, value: 1 | 2) =>
    Api.post<boolean>('/api/v5/saveDiscussionsNotifications', { discussions_notifications: value, post_id: postId }),

  sendComment: (params: WrittenParams & { campaignPostId: number }) =>
    Api.post<CommentRow>('/api/post-comments/store', params),
  deleteComment: (params: { postCommentId: number; campaignPostId: number }) =>
    Api.post('/api/post-comments/delete', params),
  /** Refused with 403 when the viewer has reported the comment before. */
  reportComment: (params: { rejectionMessage: Reason }, commentId: number) =>
    Api.post(`/api/post-comments/reported/${pathSegment(commentId)}`, params),
  /** `reportConfirmation`: the reports were right and the comment goes; else it stays. */
  moderateComment: (params: {
    reportConfirmation: boolean
    postCommentId: number
    campaignPostId?: number
    rejectionMessage: Reason
  }) => Api.post('/api/post-comments/moderate', params),

  updateFooterLikes: (footer: PostFooterRecord): PostFooterRecord => ({
    ...footer,
    liked: !footer.liked,
    likesCount: Number(footer.likesCount) + (footer.liked ? -1 : 1),
  }),
  updateFooterComments: (footer: PostFooterRecord, adding = false): PostFooterRecord => ({
    ...footer,
    commentsCount: Number(footer.commentsCount) + (adding ? 1 : -1),
  }),
}
