import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { openInfoSheet } from '@/campaign-detail/openInfoSheet'
import { VoteCount } from '@/campaign-detail/VoteCount'
import type { CampaignRecord } from '@/campaigns/records'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { GLOBAL_PHOTOS_LIKES, isLoggedInUser, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { openCampaignApproved } from '@/navigation/openers'
import { Like } from '@/photos/Like'
import { openComments, openLikes, openVotes } from '@/photos/photoLists'
import { ReportButton } from '@/photos/ReportButton'
import type { PhotoFooterRecord, PhotoRecord } from '@/photos/records'
import { Vote } from '@/photos/Vote'
import { StarCount } from '@/profiles/StarCount'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'
import { InfoButton } from '../InfoButton'
import { overPicture } from '../overPicture'

interface Props {
  item: PhotoRecord
  campaign: CampaignRecord
  /** A vote takes the star's place. */
  showVote: boolean
  noHeader?: boolean
  toggleVoteSuccessCallback?: () => void
  footer: PhotoFooterRecord | PhotoRecord
}

const text = [FontStyle.text_book_16, overPicture]

const CommentButton = ({ numComments, onPress }: { numComments: number | string; onPress: () => void }) => (
  <TouchableOpacityDebounced
    accessibilityLabel={`${Strings.label_comments} ${numComments}`}
    activeOpacity={0.9}
    style={styles.entry}
    onPress={onPress}
  >
    <Icon name="chat2" size={scale(25)} style={overPicture} />
    <Text style={text}>{numComments}</Text>
  </TouchableOpacityDebounced>
)

/** What can be done with an entry that fills the screen, at its right edge. */
class Buttons extends PureComponent<Props> {
  private openVotes = () => openVotes(this.props.item)
  private openLikes = () => openLikes(this.props.item)
  private openComments = () => openComments(this.props.item)

  private openInfo = () => {
    const { item, campaign, noHeader } = this.props
    if (noHeader) openInfoSheet(campaign)
    else openCampaignApproved(item.id)
  }

  private renderVotes(hasVoted = false) {
    return (
      this.props.campaign.isChallenge && (
        <TouchableOpacityDebounced style={styles.entry} onPress={this.openVotes}>
          <VoteCount
            amount={this.props.item.votesCount}
            bigger
            verticalDirection
            isWhite
            isColoredIcon={hasVoted}
            size={scale(25)}
            hasShadow
            textStyle={overPicture}
          />
        </TouchableOpacityDebounced>
      )
    )
  }

  private renderMarks() {
    const { item, campaign, showVote, toggleVoteSuccessCallback, footer } = this.props
    if (isLoggedInUser(item.userId)) {
      return (
        <>
          {this.renderVotes()}
          <TouchableOpacityDebounced style={styles.entry} onPress={this.openLikes}>
            <StarCount
              amount={item.likesCount}
              bigger
              verticalDirection
              whiteStar
              size={scale(25)}
              hasShadow
              textStyle={overPicture}
            />
          </TouchableOpacityDebounced>
        </>
      )
    }
    if (showVote) {
      return (
        <Vote
          photo={item}
          footer={footer}
          iconColor={Colors.white}
          hasShadow
          caption={<Text style={text}>{campaign.hasStartedRandomRanking ? Strings.label_vote2 : item.votesCount}</Text>}
          style={[styles.entry, styles.vote]}
          toggleVoteSuccessCallback={toggleVoteSuccessCallback}
        />
      )
    }
    return (
      <>
        {this.renderVotes(footer.hasVoted)}
        <View style={styles.entry}>
          <Like photo={item} footer={footer} hasShadow style={styles.mark} />
          <Text style={text}>{footer.likesCount}</Text>
        </View>
      </>
    )
  }

  render() {
    const { item, campaign, noHeader, footer } = this.props
    return (
      <View style={styles.column}>
        <ReportButton
          photo={item}
          campaign={campaign}
          style={[styles.entry, styles.menu]}
          iconColor={Colors.white}
          iconStyle={[overPicture, styles.dots]}
        />
        {(noHeader || isLoggedInUser(item.userId)) && <InfoButton style={styles.entry} onPress={this.openInfo} />}
        {this.renderMarks()}
        {!campaign.hasStartedRandomRanking && (
          <CommentButton numComments={footer.commentsCount} onPress={this.openComments} />
        )}
      </View>
    )
  }
}

export const VideoButtons = withGlobal((get, { item }: { item: PhotoRecord }) => ({
  footer: get(GLOBAL_PHOTOS_LIKES)[item.id] ?? item,
}))(Buttons)

const styles = ScaledSheet.create({
  column: { width: '50@s', alignItems: 'center', pointerEvents: 'box-none' },
  entry: { width: '50@s', marginVertical: '7.5@s', alignItems: 'center' },
  menu: { height: '30@s', justifyContent: 'center' },
  dots: { fontSize: '30@s', lineHeight: '30@s', backgroundColor: 'transparent' },
  mark: { height: '25@s' },
  vote: { flexDirection: 'column', height: 'auto' },
})
