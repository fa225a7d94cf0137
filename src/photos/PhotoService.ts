import { Api } from '@/api/Api'
import { dated, Paginator } from '@/api/Paginator'
import { pathSegment } from '@/api/pathSegment'
import { flagOf, partOf, recordOf, textOf, textOrEmpty } from '@/api/read'
import { requireData } from '@/api/requireData'
import { analyticsLogEvent } from '@/core/analytics'
import { GLOBAL_PHOTOS_LIKES, GlobalState, isLoggedInUser, toPhotoFooter } from '@/core/GlobalState'
import type { PostLikersPage } from '@/posts/records'
import type {
  LikersPage,
  PhotoButtonRecord,
  PhotoButtonsRecord,
  PhotoCommentsPage,
  PhotoFooterRecord,
  PhotoItemRecord,
  PhotoRecord,
  ReportReply,
} from './records'

const buttonOf = partOf<PhotoButtonRecord>({ buttonText: textOrEmpty, iconName: textOrEmpty, iconColor: textOf })

const photoPath = (id: number, action: string) => `/api/photos/${pathSegment(id)}/${action}`

/**
 * What the viewer has made of a photo, wherever they did. To be drawn with it, a component follows the cached record:
 *
 *     const footer = useGlobals((get) => get(GLOBAL_PHOTOS_LIKES)[photo.id]) ?? photo
 */
export const footerOf = (photo: PhotoRecord): PhotoFooterRecord =>
  GlobalState.get(GLOBAL_PHOTOS_LIKES)[photo.id] ?? toPhotoFooter(photo)

/** The requests about one photo, and the changes of its footer record, to be stored with `GlobalState.updatePhoto`. */
export const PhotoService = {
  requestPhoto: async (photoId: number) =>
    (await requireData(Api.get<PhotoItemRecord>(`api/photos/${pathSegment(photoId)}`))).data,

  /** Likes a photo that isn't liked, and the other way round. Screens call `setLiked`. */
  async sendLikeRequest(photoId: number) {
    const { data } = await requireData(Api.post(photoPath(photoId, 'like')))
    const reply = recordOf<{ has_liked?: boolean }>(data, { has_liked: flagOf })
    if (reply.has_liked) analyticsLogEvent('dashboard_star_pressed')
    return reply
  },
  /** Votes for a photo without a vote, and the other way round. Screens call `setVoted`. */
  sendVoteRequest: (photoId: number) => Api.post(`/api/match-photos/vote/${pathSegment(photoId)}`),
  /** Also shows a hidden photo again. */
  hidePhoto: (photoId: number) => Api.post(photoPath(photoId, 'hide')),
  deletePhoto: (photoId: number) => Api.post(photoPath(photoId, 'delete')),
  /** What the photo's menu offers this viewer. */
  async buttons(photoId: number, mustEnableReport: boolean) {
    const { data } = await Api.get(photoPath(photoId, 'buttons'), { mustEnableReport })
    return recordOf<Partial<PhotoButtonsRecord>>(data, {
      notificationsButton: buttonOf,
      reportButton: buttonOf,
      hideButton: buttonOf,
      deleteButton: buttonOf,
    })
  },
  /** 2 also turns on the notifications that the user has turned off for all photos. Answers whether they are on now. */
  toggleNotifications: (photoId: number, params: { value: 1 | 2 }) =>
    Api.post<boolean>(photoPath(photoId, 'toggleNotifications'), params),
  /** `reportId` is the notice's, the photo's `usersReportedPhotoId`. */
  responseToReport: (reportId: number, params: { report_confirmation: boolean }) =>
    Api.post(photoPath(reportId, 'responseToReport'), params),

  /** Marks a photo as seen in its campaign's voting gallery. */
  storePhotosView: (campaignId: number, photoId: number) =>
    Api.post(`/api/photos/userPhotoView/${pathSegment(campaignId)}/${pathSegment(photoId)}`),
  deletePhotosViews: (campaignId: number) => Api.delete(`/api/photos/userPhotoView/${pathSegment(campaignId)}/`),

  /** Who has liked the photo, or voted for it. */
  buildLikesPaginator: (photoId: number, votes = false) =>
    new Paginator<LikersPage>('/api/v5/getPhotoUsersLike', 0, [{ photo_id: photoId, votes }], 'photo_like_users'),

  /** The newest comments first; with a comment's id, the page that holds it. */
  buildCommentsPaginator: (requestDate: string | null, photoId: number, photoCommentId?: number) =>
    new Paginator<PhotoCommentsPage>(
      'api/photo-comments',
      0,
      [{ ...dated(requestDate), photoId, photoCommentId }],
      'photoComments',
    ),
  buildCommentLikesPaginator: (requestDate: string | null, commentId: number) =>
    new Paginator<PostLikersPage>(
      `api/photo-comments/likes/${pathSegment(commentId)}`,
      0,
      [dated(requestDate)],
      'likeUsers',
    ),
  sendComment: (photoId: number, params: { campaignId: number; message: string; taggedUsers: string }) =>
    Api.post(`/api/photo-comments/store/${pathSegment(photoId)}`, params),
  deleteComment: (params: { photoCommentId: number; photoId: number }) =>
    Api.post('/api/photo-comments/delete', params),
  toggleCommentLike: (commentId: number, liked: boolean) =>
    Api.post(`/api/photo-comments/like/${pathSegment(commentId)}`, { liked }),

  toggleLike: (footer: PhotoFooterRecord, creatorCampaignId: number | null): PhotoFooterRecord => ({
    ...footer,
    hasLiked: !footer.hasLiked,
    likesCount: Number(footer.likesCount) + (footer.hasLiked ? -1 : 1),
    creatorCampaignLike:
      creatorCampaignId !== null && isLoggedInUser(creatorCampaignId)
        ? !footer.creatorCampaignLike
        : footer.creatorCampaignLike,
  }),
  toggleVote: (footer: PhotoFooterRecord): PhotoFooterRecord => ({ ...footer, hasVoted: !footer.hasVoted }),
  toggleIsHide: (footer: PhotoFooterRecord): PhotoFooterRecord => ({ ...footer, isHide: !footer.isHide }),
  setDelete: (footer: PhotoFooterRecord): PhotoFooterRecord => ({ ...footer, isDelete: !footer.isDelete }),
  /** Who comes from a message may know nothing of the photo but its id, and no count to change. */
  updatePhotoComments: (footer: PhotoFooterRecord, adding = false): PhotoFooterRecord =>
    footer.commentsCount === undefined
      ? footer
      : { ...footer, commentsCount: Number(footer.commentsCount) + (adding ? 1 : -1) },

  // A report is given and answered once: what counts is the photo as listed, so that a second time changes nothing.
  toggleHasReported: (photo: PhotoRecord): PhotoFooterRecord => ({
    ...footerOf(photo),
    hasReported: !photo.hasReported,
  }),
  toggleHasResponsedToReport: (photo: PhotoRecord): PhotoFooterRecord => ({
    ...footerOf(photo),
    hasReported: photo.hasReported,
    hasResponsed: !photo.hasResponsed,
  }),
}

export const ReportPhotoService = {
  /** `reason` also names the parameter that holds its details. */
  reportPhoto: (photoId: number, reason: string, details: string | number | null) =>
    Api.post<ReportReply>(photoPath(photoId, 'reported'), { select_value: reason, [reason]: details }),
  /** Fails when the viewer may not. */
  userCanReport: (photoId: number) => Api.get('/api/users/can-report', { photoId }),
}
