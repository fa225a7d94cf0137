import { PureComponent } from 'react'
import { isRefused } from '@/api/Api'
import { flagOf } from '@/api/read'
import noPost from '@/assets/post_placeholder.webp'
import { GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { isToldAlready } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { Post } from '../card/Post'
import { PostsService } from '../PostsService'
import { countComment } from '../postFooters'
import { postOf } from '../readPosts'
import type { CommentsPage, PostRecord } from '../records'
import { CommentThread } from './CommentThread'
import { CommentThreadView } from './CommentThreadView'

export interface PostDetailParams {
  postId: number
  campaignId: number
  /** Opens the discussion at this comment. */
  commentId?: number
  /** Loads the opener's list again, after the post was changed here. */
  refreshCallback?: () => void
}

interface State {
  post: PostRecord | null
  isBanned: boolean
}

/** A post of a forum and what is said about it. */
export class PostDetail extends PureComponent<PostDetailParams & SceneProps, State> {
  state: State = { post: null, isBanned: false }

  private thread = new CommentThread<CommentsPage>(
    {
      buildPaginator: (requestDate, commentId) =>
        PostsService.buildCommentsPaginator(requestDate, this.props.postId, commentId),
      send: (message, taggedUsers) => {
        const { campaignId, postId: campaignPostId } = this.props
        return PostsService.sendComment({ campaignId, campaignPostId, message, taggedUsers })
      },
      delete: ({ id }) => PostsService.deleteComment({ postCommentId: id, campaignPostId: this.props.postId }),
      toggleLike: PostsService.toggleCommentLike,
      buildLikesPaginator: (commentId) => PostsService.buildCommentLikesPaginator(null, commentId),
      report: (commentId, rejectionMessage) => PostsService.reportComment({ rejectionMessage }, commentId),
      isGone: (failure, isFirstPage) => isFirstPage && isRefused(failure) && !isToldAlready(failure),
      count: (adding) => this.state.post && countComment(this.state.post, adding),
      sentEvent: 'campaign_post_comment_sent',
    },
    this.props.commentId,
    (page, isFirst) => this.takePage(page, isFirst),
  )

  private takePage({ campaignPost, isBannedFromDiscussions }: CommentsPage, isFirst: boolean) {
    const post = postOf(campaignPost)
    if (post) GlobalState.updatePostFooter(post)
    if (isFirst) {
      this.thread.isGone = !post
      this.setState({ post })
    }
    this.setState({ isBanned: !!flagOf(isBannedFromDiscussions) })
  }

  private refresh = () => {
    this.thread.reload()
    this.props.refreshCallback?.()
  }

  render() {
    const { scene, commentId } = this.props
    const { post, isBanned } = this.state
    return (
      <CommentThreadView
        scene={scene}
        thread={this.thread}
        commentId={commentId}
        gonePicture={noPost}
        goneText={Strings.label_ops_post_deleted}
        isBanned={isBanned}
        isModerator={post?.isAppModerator}
        header={
          post && (
            <Post
              isHeader
              post={post}
              refreshCallback={this.refresh}
              isBannedFromDiscussions={isBanned}
              style={styles.post}
            />
          )
        }
      />
    )
  }
}

const styles = ScaledSheet.create({
  post: { marginBottom: '8@s', borderWidth: 0, borderBottomWidth: 1, borderBottomColor: Colors.gray6, borderRadius: 0 },
})
