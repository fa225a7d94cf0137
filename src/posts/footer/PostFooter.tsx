import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { POSTS_APPROVED, POSTS_REJECTED, POSTS_WAITING } from '@/core/AppConstants'
import { GLOBAL_POSTS_FOOTER, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { PostComments } from '@/photos/PostComments'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { askReason, settleForum } from '../moderation'
import { PostsService } from '../PostsService'
import { setPostLiked } from '../postFooters'
import type { PostFooterRecord, PostRecord, Reason } from '../records'
import { PostLikeButton } from './PostLikeButton'
import { PostLikes } from './PostLikes'

interface Props {
  post: PostRecord
  footer: PostFooterRecord
  /** After a judgement. */
  refreshCallback: () => void
  isBannedFromDiscussions?: boolean
  /** Absent where the comments can't be opened. */
  goToCommentsList?: () => void
}

class Footer extends PureComponent<Props> {
  private reason: Reason = null

  private like = () => setPostLiked(this.props.post, !this.props.footer.liked)

  private openLikes = () =>
    Router.push('photoLikes', {
      paginator: PostsService.buildPostLikesPaginator(null, this.props.post.id),
      title: Strings.label_like,
    })

  private moderate(moderationStatus: typeof POSTS_APPROVED | typeof POSTS_REJECTED) {
    const { post, refreshCallback } = this.props
    const { id: campaignPostId, campaignId } = post
    const judgement = { moderationStatus, campaignPostId, campaignId, rejectionMessage: this.reason }
    return settleForum(PostsService.moderate(judgement), refreshCallback)
  }

  private reject = () =>
    askReason('multiple_rejection_post', Strings.label_following_reject, (reason) => {
      this.reason = reason
      this.moderate(POSTS_REJECTED)
    })

  private accept = () =>
    showMessage({
      title: Strings.title_publish_become_moderator,
      message: Strings.message_publish_become_moderator,
      showCancelButton: true,
      showConfirmButton: true,
      confirmText: Strings.label_publish,
      onConfirm: () => this.moderate(POSTS_APPROVED),
    })

  private renderJudgement() {
    const look = { buttonStyle: styles.button, textStyle: buttonText }
    return (
      <View style={styles.row}>
        <CustomButton type="red-button" text={Strings.label_following_reject} onPress={this.reject} {...look} />
        <CustomButton text={Strings.label_following_accept_short} onPress={this.accept} {...look} />
      </View>
    )
  }

  render() {
    const { post, footer, isBannedFromDiscussions, goToCommentsList } = this.props
    if (post.moderationStatus === POSTS_WAITING) return post.isAppModerator && this.renderJudgement()
    return (
      <View style={styles.row}>
        <PostLikeButton
          hasLiked={footer.liked}
          isBannedFromDiscussions={isBannedFromDiscussions}
          onPressLike={this.like}
        />
        <View style={styles.counts}>
          <PostLikes numLikes={footer.likesCount} onPress={this.openLikes} />
          <Text style={[FontStyle.text_book_13, styles.point]}>.</Text>
          <PostComments numComments={footer.commentsCount} onPress={goToCommentsList} />
        </View>
      </View>
    )
  }
}

/** The likes and comments of a post; while it waits, the judgement of those who may give it. */
export const PostFooter = withGlobal((get, { post }: { post: PostRecord }) => ({
  footer: get(GLOBAL_POSTS_FOOTER)[post.id] ?? post,
}))(Footer)

const buttonText = [FontStyle.text_book_13, { color: Colors.white }]

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // Two fill the card.
  button: { width: '139@s', height: '36@s' },
  counts: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  point: { marginHorizontal: '3@s', bottom: '3@s', color: Colors.gray2 },
})
