import { useState } from 'react'
import { isRefused } from '@/api/Api'
import { isTrue } from '@/api/read'
import noPost from '@/assets/post_placeholder.webp'
import { GLOBAL_POSTS_FOOTER, GlobalState } from '@/core/GlobalState'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { isAccountAnswer } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { Post } from '../card/Post'
import { PostsService } from '../PostsService'
import { countComment } from '../postFooters'
import { postOf } from '../readPosts'
import type { CommentsPage, PostRecord } from '../records'
import { type CommentsService, CommentThread } from './CommentThread'
import { CommentThreadView } from './CommentThreadView'

export interface PostDetailParams {
  postId: number
  campaignId: number
  /** Opens the discussion at this comment. */
  commentId?: number
  /** Reloads the list of the previous screen after the post was changed here. */
  refreshCallback?: () => void
}

const serviceOf = ({ postId, campaignId }: PostDetailParams): CommentsService<CommentsPage> => ({
  buildPaginator: (requestDate, commentId) => PostsService.buildCommentsPaginator(requestDate, postId, commentId),
  send: (message, taggedUsers) =>
    PostsService.sendComment({ campaignId, campaignPostId: postId, message, taggedUsers }),
  delete: ({ id }) => PostsService.deleteComment({ postCommentId: id, campaignPostId: postId }),
  toggleLike: PostsService.toggleCommentLike,
  buildLikesPaginator: (commentId) => PostsService.buildCommentLikesPaginator(null, commentId),
  report: (commentId, rejectionMessage) => PostsService.reportComment({ rejectionMessage }, commentId),
  isGone: (failure, isFirstPage) => isFirstPage && isRefused(failure) && !isAccountAnswer(failure),
  isMissingIn: ({ campaignPost }) => !postOf(campaignPost),
  count(adding) {
    const footer = GlobalState.get(GLOBAL_POSTS_FOOTER)[postId]
    if (footer) countComment(footer, adding)
  },
  sentEvent: 'campaign_post_comment_sent',
})

/** A forum post and its comments. */
export function PostDetail(params: PostDetailParams & SceneProps) {
  const { scene, commentId, refreshCallback } = params
  const [post, setPost] = useState<PostRecord | null>(null)
  const [isBanned, setBanned] = useState(false)
  const thread = useInstance(
    () =>
      new CommentThread(serviceOf(params), commentId, ({ campaignPost, isBannedFromDiscussions }, isFirst) => {
        const sent = postOf(campaignPost)
        if (sent) GlobalState.updatePostFooter(sent)
        if (isFirst) setPost(sent)
        setBanned(isTrue(isBannedFromDiscussions))
      }),
  )

  const refresh = () => {
    thread.reload()
    refreshCallback?.()
  }

  return (
    <CommentThreadView
      scene={scene}
      thread={thread}
      commentId={commentId}
      gonePicture={noPost}
      goneText={Strings.label_ops_post_deleted}
      isBanned={isBanned}
      isModerator={post?.isAppModerator}
      header={
        post && (
          <Post isHeader post={post} refreshCallback={refresh} isBannedFromDiscussions={isBanned} style={styles.post} />
        )
      }
    />
  )
}

const styles = ScaledSheet.create({
  post: { marginBottom: '8@s', borderWidth: 0, borderBottomWidth: 1, borderBottomColor: Colors.gray6, borderRadius: 0 },
})
