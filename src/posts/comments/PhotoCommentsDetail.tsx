import { useState } from 'react'
import { Text } from 'react-native'
import { ApiError } from '@/api/Api'
import noPhoto from '@/assets/No_campaign_photo.webp'
import { GLOBAL_PHOTOS_LIKES, GlobalState } from '@/core/GlobalState'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import { PhotoService } from '@/photos/PhotoService'
import type { PhotoCommentsPage } from '@/photos/records'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { type CommentsService, CommentThread } from './CommentThread'
import { CommentThreadView } from './CommentThreadView'

export interface PhotoCommentsParams {
  photoId: number
  campaignId: number
  /** Opens the thread at this comment. */
  commentId?: number
  /** Opens the keyboard at once. */
  focusInput: boolean
}

const serviceOf = ({ photoId, campaignId }: PhotoCommentsParams): CommentsService<PhotoCommentsPage> => ({
  buildPaginator: (requestDate, commentId) => PhotoService.buildCommentsPaginator(requestDate, photoId, commentId),
  send: (message, taggedUsers) => PhotoService.sendComment(photoId, { campaignId, message, taggedUsers }),
  delete: ({ id }) => PhotoService.deleteComment({ photoCommentId: id, photoId }),
  toggleLike: PhotoService.toggleCommentLike,
  buildLikesPaginator: (commentId) => PhotoService.buildCommentLikesPaginator(null, commentId),
  isGone: (failure) => failure instanceof ApiError && failure.text === 'photo_not_available',
  count(adding) {
    const footer = GlobalState.get(GLOBAL_PHOTOS_LIKES)[photoId]
    if (footer) GlobalState.updatePhoto(PhotoService.updatePhotoComments(footer, adding))
  },
  sentEvent: 'photo_comment_sent',
})

/** The comments of a photo or a video. */
export function PhotoCommentsDetail(params: PhotoCommentsParams & SceneProps) {
  const { scene, commentId, focusInput } = params
  const [isHidden, setHidden] = useState(false)
  const thread = useInstance(
    () => new CommentThread(serviceOf(params), commentId, ({ isHiddenPhoto }) => isHiddenPhoto && setHidden(true)),
  )
  return (
    <CommentThreadView
      scene={scene}
      thread={thread}
      commentId={commentId}
      focusInput={focusInput}
      gonePicture={noPhoto}
      goneText={Strings.label_ops_photo_deleted}
      banner={
        isHidden && (
          <Text style={[FontStyle.text_medium_12, styles.hidden]}>
            {Strings.message_not_send_notifications_if_hidden_photo}
          </Text>
        )
      }
    />
  )
}

const styles = ScaledSheet.create({
  hidden: { padding: '10@s', color: Colors.white, textAlign: 'center', backgroundColor: Colors.orange4 },
})
