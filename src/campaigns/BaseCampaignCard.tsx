import { PureComponent, type ReactNode } from 'react'
import { ImageBackground, type StyleProp, type TextStyle, View } from 'react-native'
import placeholder from '@/assets/placeholder.jpg'
import { ImagePH } from '@/components/ImagePH'
import { TouchableWithoutFeedbackDebounced } from '@/components/TouchableWithoutFeedbackDebounced'
import {
  STATUSES_IN_MODERATION,
  STATUSES_TO_PUBLISH,
  STATUSES_VERIFICATION,
  UPGRADE_LABEL_RESERVED_PLACE,
  UPGRADE_TIMER_LABEL,
} from '@/core/AppConstants'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { CardLikesCount, CardVotesCount } from './CardCount'
import { CardTitle } from './CardTitle'
import { isToCome } from './isToCome'
import { DraftMask } from './masks/DraftMask'
import { PendingPhotoMask } from './masks/PendingPhotoMask'
import { SuspendedMask } from './masks/SuspendedMask'
import { TimerMask } from './masks/TimerMask'
import { TimerMaskChallenge } from './masks/TimerMaskChallenge'
import type { CampaignRecord } from './records'
import { openUpgrades } from './upgradePurchase'

/** What the challenge's mask tells the screen that shows the campaign. */
export interface ChallengePhaseCallbacks {
  /** Taking part has ended, the votes are still to come or running. */
  onEndParticipation?: () => void
  removePlaceholderFromDetail?: () => void
  /** The votes have ended. */
  hideEmptyComponent?: () => void
  /** A phase has ended: what is shown is out of date. */
  reloadCallback?: () => void
}

/** The fields of the campaign, spread, and how the card is to look. */
export interface CampaignCardProps extends Partial<CampaignRecord>, ChallengePhaseCallbacks {
  /** The whole record: without it there are neither countdowns nor upgrades. */
  campaign?: CampaignRecord
  /** Multiplies the width. */
  widthScale?: number
  /** Of the feed section that draws the card: only large ones have the brand look. */
  size?: 'small' | 'medium' | 'large'
  /** Alone in its section, and so as wide as the screen allows. */
  isSingleCampaign?: boolean
  hideOwner?: boolean
  /** The cover is drawn without being kept in the phone's store of pictures. */
  isPreview?: boolean
  /** Gets all of the card's props; without it the card takes no presses. */
  onPressCard?: (props: CampaignCardProps) => void
  /** The masks have no button. */
  hidePendingButton?: boolean
  /** Gets the campaign with its new `upgrades` and `userUpgrades` after a purchase. */
  updateCampaingUpgrade?: (campaign: CampaignRecord) => void
}

/** What all campaign cards share: cover, status mask, counters, presses and the purchase of upgrades. */
export class BaseCampaignCard<Props extends CampaignCardProps = CampaignCardProps> extends PureComponent<Props> {
  static TYPOLOGY_BRAND = 'UGC'

  // What the single cards replace

  get width() {
    return 0
  }
  renderInner(): ReactNode {
    return null
  }
  renderOwner(): ReactNode {
    return null
  }
  renderBrand(): ReactNode {
    return null
  }

  get scale() {
    return this.props.widthScale || 1
  }
  get height() {
    return (this.width * 2) / 3
  }
  borderRadius = scale(10)
  paddingFromBorder = scale(10)

  get hasUpgrades() {
    return !!this.props.campaign?.upgrades?.length
  }
  get hasAvailableAtTimer() {
    return isToCome(this.props.availableAt)
  }
  get hasParticipationEndAtTimer() {
    return isToCome(this.props.participationEndAt)
  }
  get hasEnableRankingAtTimer() {
    return isToCome(this.props.enableRankingAt)
  }

  isSuspended() {
    return this.props.status === 'paused'
  }
  isDraft() {
    return !!this.props.isDraft
  }
  hasPendingPhoto() {
    const { lastPhotoInfo, campaign } = this.props
    const pending = [...STATUSES_IN_MODERATION, ...STATUSES_TO_PUBLISH, ...STATUSES_VERIFICATION]
    return !!lastPhotoInfo && !campaign?.isChallengeVersion2 && pending.includes(lastPhotoInfo.approved)
  }
  hasTimerUpgrade() {
    return !!this.props.campaign?.userUpgrades?.some((upgrade) => upgrade?.label === UPGRADE_TIMER_LABEL)
  }
  getReservedPlaceUpgrade() {
    const upgrades = this.props.campaign?.userUpgrades
    return upgrades?.find((upgrade) => upgrade?.label === UPGRADE_LABEL_RESERVED_PLACE) ?? null
  }
  /** Whether the countdown to the campaign's start is due. */
  renderTimer() {
    return this.hasAvailableAtTimer && !this.hasTimerUpgrade() && !this.props.campaign?.isChallengeVersion2
  }
  /** Whether the countdown of a second-generation challenge is due. */
  renderTimerChallengeVersion2() {
    return (
      !!this.props.campaign?.isChallengeVersion2 && (this.hasParticipationEndAtTimer || this.hasEnableRankingAtTimer)
    )
  }
  isBrand() {
    const { size, typology } = this.props
    if (size && size !== 'large') return false
    return typology?.name?.toUpperCase() === BaseCampaignCard.TYPOLOGY_BRAND
  }

  shouldRenderLikesCount() {
    return this.props.likesCount != null && !this.renderTimer() && !this.renderTimerChallengeVersion2()
  }
  shouldRenderVotesCount() {
    return this.props.votesCount != null && !this.renderTimer() && !this.renderTimerChallengeVersion2()
  }
  shouldRenderPercentage() {
    return this.props.completionPercentage != null
  }
  shouldRenderEndDate() {
    return !!this.props.endAt
  }

  onUpgradePress = () => {
    const { campaign, updateCampaingUpgrade } = this.props
    if (campaign) openUpgrades(campaign, updateCampaingUpgrade)
  }

  private handlePress = () => this.props.onPressCard?.(this.props)

  /** The title, and beside it the counters that the card shows. */
  renderTitle(style: StyleProp<TextStyle>, maxLines = 3) {
    const { title, votesCount, likesCount } = this.props
    return (
      <CardTitle
        title={title}
        style={style}
        maxLines={maxLines}
        votes={this.shouldRenderVotesCount() ? <CardVotesCount value={votesCount} /> : null}
        likes={this.shouldRenderLikesCount() ? <CardLikesCount value={likesCount} /> : null}
      />
    )
  }

  /** At most one mask lies over the cover: the first that applies. */
  renderMask(isMedium = false) {
    const { campaign, lastPhotoInfo, availableAt, isChallenge, hidePendingButton } = this.props
    if (this.hasPendingPhoto() && lastPhotoInfo)
      return (
        <PendingPhotoMask
          {...lastPhotoInfo}
          campaign={campaign}
          isMedium={isMedium}
          isChallenge={isChallenge}
          hidePendingButton={hidePendingButton}
        />
      )
    if (this.isDraft()) return <DraftMask />
    if (this.renderTimer())
      return <TimerMask key={availableAt} dueTime={availableAt} isChallenge={isChallenge} isMedium={isMedium} />
    if (campaign && this.renderTimerChallengeVersion2())
      return (
        <TimerMaskChallenge
          key={campaign.id}
          {...lastPhotoInfo}
          campaign={campaign}
          isMedium={isMedium}
          hidePendingButton={hidePendingButton}
          onEndParticipation={this.props.onEndParticipation}
          reloadCallback={this.props.reloadCallback}
          removePlaceholderFromDetail={this.props.removePlaceholderFromDetail}
          hideEmptyComponent={this.props.hideEmptyComponent}
        />
      )
    if (this.isSuspended() && !this.getReservedPlaceUpgrade()) return <SuspendedMask />
    return null
  }

  renderCard() {
    const { detailPicture, isPreview } = this.props
    const brand = this.renderBrand()
    const bottomRadius = brand ? 0 : this.borderRadius
    const corners = {
      borderTopLeftRadius: this.borderRadius,
      borderTopRightRadius: this.borderRadius,
      borderBottomLeftRadius: bottomRadius,
      borderBottomRightRadius: bottomRadius,
    }
    const size = { width: this.width, height: this.height }
    return (
      <>
        {isPreview ? (
          <ImageBackground
            source={detailPicture ? { uri: detailPicture } : placeholder}
            style={[styles.cover, size, corners]}
            imageStyle={corners}
          >
            {this.renderInner()}
          </ImageBackground>
        ) : (
          <ImagePH source={{ uri: detailPicture }} style={[styles.cover, size, corners]}>
            {this.renderInner()}
          </ImagePH>
        )}
        {brand}
      </>
    )
  }

  renderContent() {
    if (!this.props.onPressCard) return <View>{this.renderCard()}</View>
    return (
      <TouchableWithoutFeedbackDebounced accessibilityRole="link" animated minScale={0.97} onPress={this.handlePress}>
        {this.renderCard()}
      </TouchableWithoutFeedbackDebounced>
    )
  }

  render() {
    return (
      <View style={{ width: this.width }}>
        {this.renderOwner()}
        {this.renderContent()}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  cover: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: Colors.gray6 },
})
