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

/** `taggedUsers` are the users mentioned in the message, as JSON: `[{ id, name: "@…" }]`. */
type WrittenParams = { campaignId: number; message: string; taggedUsers: string }

const UPLOAD_TIMEOUT = 60000

/**
 * The requests of the forums. The functions that return a footer record send nothing: store their result with
 * `GlobalState.updatePostFooter`.
 */
export const PostsService = {
  buildPaginator: (requestDate: string | null, campaignId: number) =>
    new Paginator<ForumPageRecord>('api/campaign-posts', 0, [{ ...dated(requestDate), campaignId }], 'campaignPosts'),
  /** The reported comments, for moderators. */
  buildReportsPaginator: (requestDate: string | null, campaignId: number) =>
    new Paginator<ForumPageRecord>(
      'api/post-comments/reported',
      0,
      [{ ...dated(requestDate), campaignId }],
      'postCommentsReported',
    ),
  /** Starts with the newest comments or, with a `postCommentId`, at the page that contains this comment. */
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

  /** Screens call `setPostLiked` instead. */
  toggleLike: (postId: number, liked: boolean) =>
    Api.post(`/api/campaign-posts/like/${pathSegment(postId)}`, { liked }),
  toggleCommentLike: (commentId: number, liked: boolean) =>
    Api.post(`/api/post-comments/like/${pathSegment(commentId)}`, { liked }),

  /** `form` contains the picture in its field "path". */
  publishPost: (params: WrittenParams, form?: FormData) =>
    Api.post('/api/campaign-posts/store', params, UPLOAD_TIMEOUT, {}, form),
  /** Deletes the author's own post, while it waits for approval. */
  delete: (params: { campaignId: number; campaignPostId: number }) => Api.post('/api/campaign-posts/delete', params),
  moderate: (params: {
    moderationStatus: Exclude<ModerationStatus, 'WAITING'>
    campaignPostId: number
    campaignId: number
    rejectionMessage: Reason
  }) => Api.post('/api/campaign-posts/moderate', params),

  notificationsOf: (postId: number) =>
    Api.get<DiscussionNotificationsRecord>('/api/v5/getDiscussionsNotifications', { post_id: postId }),
  /** The value 2 also turns notifications for all discussions on again. Returns whether they are on now. */
  toggleNotifications: (postId: number, value: 1 | 2) =>
    Api.post<boolean>('/api/v5/saveDiscussionsNotifications', { discussions_notifications: value, post_id: postId }),

  sendComment: (params: WrittenParams & { campaignPostId: number }) =>
    Api.post<CommentRow>('/api/post-comments/store', params),
  deleteComment: (params: { postCommentId: number; campaignPostId: number }) =>
    Api.post('/api/post-comments/delete', params),
  /** Rejects with status 403 if the viewer has already reported the comment. */
  reportComment: (params: { rejectionMessage: Reason }, commentId: number) =>
    Api.post(`/api/post-comments/reported/${pathSegment(commentId)}`, params),
  /** `reportConfirmation`: true deletes the comment, false keeps it. */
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
