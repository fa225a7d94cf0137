import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { VoteCount } from '@/campaign-detail/VoteCount'
import type { CampaignRecord } from '@/campaigns/records'
import { StickyInputText } from '@/components/StickyInputText'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { GLOBAL_PHOTOS_LIKES, isLoggedInUser, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { openCampaignApproved } from '@/navigation/openers'
import { Like } from '@/photos/Like'
import { PostComments } from '@/photos/PostComments'
import { openComments, openLikes, openVotes } from '@/photos/photoLists'
import type { PhotoFooterRecord, PhotoRecord } from '@/photos/records'
import { Vote } from '@/photos/Vote'
import { StarCount } from '@/profiles/StarCount'
import { FontStyle } from '@/theme/FontStyle'
import { PhotoCardStyle as styles } from '@/theme/sheets/PhotoCardStyle'

interface Props {
  photo: PhotoRecord
  campaign: CampaignRecord
  isAnonymous: boolean
  isSinglePhoto?: boolean
  /** A vote takes the star's place. */
  showVote: boolean
  footer: PhotoFooterRecord | PhotoRecord
}

const Dot = () => <Text style={[FontStyle.text_book_13, styles.textMedVotes, styles.point]}>.</Text>

class Footer extends PureComponent<Props> {
  private openPerformance = () => openCampaignApproved(this.props.photo.id)

  private openLikes = () => openLikes(this.props.photo)
  private openVotes = () => openVotes(this.props.photo)
  private readComments = () => openComments(this.props.photo)
  private writeComment = () => openComments(this.props.photo, true)

  private renderButton() {
    const { photo, showVote, footer } = this.props
    if (!isLoggedInUser(photo.userId)) {
      const Button = showVote ? Vote : Like
      return <Button photo={photo} footer={footer} style={[styles.containerButtonStar, styles.starIcon]} />
    }
    return (
      <TouchableOpacityDebounced
        hitSlop={10}
        style={[styles.cardButton, styles.containerButtonStar]}
        onPress={this.openPerformance}
      >
        <Text style={[FontStyle.text_book_12, styles.blueText]}>{Strings.label_user_profile_photo_card}</Text>
      </TouchableOpacityDebounced>
    )
  }

  private renderCounts() {
    const { photo, campaign, isAnonymous, footer } = this.props
    const creator = footer.creatorCampaignLike ? footer.creatorCampaignUserPicture : null
    return (
      <>
        {campaign.isChallenge && (
          <>
            <TouchableOpacityDebounced style={styles.containerNumVotes} onPress={this.openVotes}>
              <VoteCount amount={photo.votesCount} isColoredIcon={footer.hasVoted} />
            </TouchableOpacityDebounced>
            <Dot />
          </>
        )}
        <TouchableOpacityDebounced style={styles.containerNumVotes} onPress={this.openLikes}>
          <StarCount
            amount={footer.likesCount}
            isColoredIcon={footer.hasLiked}
            creator_campaign_user_picture={creator}
          />
        </TouchableOpacityDebounced>
        <Dot />
        <PostComments numComments={footer.commentsCount} onPress={isAnonymous ? undefined : this.readComments} />
      </>
    )
  }

  render() {
    const { isAnonymous, isSinglePhoto } = this.props
    return (
      <>
        <View style={[styles.starsContainerStyle, styles.rightSideFooter]}>
          {this.renderButton()}
          {(!isAnonymous || isSinglePhoto) && this.renderCounts()}
        </View>
        {!isAnonymous && (
          <StickyInputText placeholder={Strings.label_write_comment_button} onPress={this.writeComment} />
        )}
      </>
    )
  }
}

/** What viewers have made of a photo, and the buttons to join in. */
export const PhotoFooter = withGlobal((get, { photo }: { photo: PhotoRecord }) => ({
  footer: get(GLOBAL_PHOTOS_LIKES)[photo.id] ?? photo,
}))(Footer)
