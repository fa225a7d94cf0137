import { PureComponent } from 'react'
import { View } from 'react-native'
import { STATUSES_PUBLISHED } from '@/core/AppConstants'
import { openCampaignApproved, openPopupWorkflow } from '@/core/openers'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { setRefreshOnEnterScene } from '@/navigation/refreshWishes'
import { forMembers } from '@/session/forMembers'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { ChallengePhaseCallbacks } from '../BaseCampaignCard'
import { everySecond } from '../everySecond'
import { isToCome } from '../isToCome'
import type { CampaignRecord, DateTimeText, LastPhotoInfo } from '../records'
import { Countdown } from './Countdown'
import { isInModeration } from './isInModeration'
import { fromBottomLeft, Mask, MaskText } from './Mask'
import { MaskButton } from './MaskButton'

interface Props extends Partial<LastPhotoInfo>, ChallengePhaseCallbacks {
  campaign: CampaignRecord
  isChallenge?: boolean
  isMedium?: boolean
  /** When taking part ends and when the votes end. */
  participationTime?: DateTimeText | null
  votingTime?: DateTimeText | null
  /** Taking part has ended, and the votes haven't begun. */
  shouldShowRedGradientCondition: boolean
  hidePendingButton?: boolean
}

interface State {
  isCounting: boolean
  /** The entries are being approved before the votes begin. */
  isBetweenPhases: boolean
}

const dark = [Colors.totalBlack_o1, Colors.totalBlack_o1]
const red = [Colors.redGradientStart_o, Colors.redGradientEnd_o]
const accent = [Colors.accentGradientStart_o, Colors.quelvorEnd_o]

/** Taking part in a second-generation challenge, and then its votes, each with the time that is left. */
export class TimerMaskChallenge extends PureComponent<Props, State> {
  state: State = this.start()
  private stop = () => {}

  componentDidMount() {
    this.stop = everySecond(this.tick)
  }

  componentDidUpdate(before: Props) {
    if (before.shouldShowRedGradientCondition === this.props.shouldShowRedGradientCondition) return
    this.stop()
    this.setState(this.start())
    this.stop = everySecond(this.tick)
  }

  componentWillUnmount() {
    this.stop()
  }

  private start(): State {
    const isBetweenPhases = this.props.shouldShowRedGradientCondition
    return { isBetweenPhases, isCounting: !isBetweenPhases && isToCome(this.target) }
  }

  private get hasStartedRanking() {
    const { hasStartedRanking, hasStartedRandomRanking } = this.props.campaign
    return !!hasStartedRanking || !!hasStartedRandomRanking
  }
  private get canParticipate() {
    return isToCome(this.props.participationTime)
  }
  private get target() {
    const { participationTime, votingTime } = this.props
    return this.canParticipate || !this.hasStartedRanking ? participationTime : votingTime
  }

  private tick = () => {
    if (isToCome(this.target)) return
    this.stop()
    this.setState({ isCounting: false, isBetweenPhases: this.state.isBetweenPhases || !this.hasStartedRanking })
    const { votingTime, onEndParticipation, removePlaceholderFromDetail, hideEmptyComponent, reloadCallback } =
      this.props
    if (isToCome(votingTime)) {
      onEndParticipation?.()
      removePlaceholderFromDetail?.()
    } else hideEmptyComponent?.()
    if (reloadCallback) {
      setRefreshOnEnterScene('dashboard', true)
      reloadCallback()
    }
  }

  private press = () => forMembers(this.canParticipate ? this.openEntry : this.openVotes)

  private openEntry = () => {
    const { photo_id, campaign_id, approved, campaign } = this.props
    if (!photo_id) Router.push('campaignDetails', { id: campaign.id })
    else if (approved !== undefined && STATUSES_PUBLISHED.includes(approved)) openCampaignApproved(photo_id)
    else openPopupWorkflow({ photo: { id: photo_id }, campaign: { id: campaign_id ?? campaign.id } })
  }

  private openVotes = () => {
    const { campaign } = this.props
    const matches = UserDataStorage.getData()?.notShowMatchTour ? 'matchVoting' : 'matchVotingTour'
    const gallery = campaign.mediaType === 'video' ? 'videoGallery' : 'paginatedPhotoGallery'
    Router.push(campaign.isMatch ? matches : gallery, { campaign })
  }

  render() {
    const { campaign, photo_id, thumbnail, votingTime, hidePendingButton, isMedium } = this.props
    const { isCounting, isBetweenPhases } = this.state
    if (!isCounting && !(campaign.isChallengeVersion2 && isToCome(votingTime))) return null

    const { canParticipate } = this
    const isModerated = isInModeration(this.props) && canParticipate

    let label = Strings.label_end_voting_challenge_v2
    if (isBetweenPhases) label = Strings.label_participate_to_challenge_social_score_v2
    else if (canParticipate && !photo_id) label = Strings.label_participate_to_challenge_v2
    else if (isModerated) label = Strings.label_start_voting_challenge_social_score
    else if (canParticipate) label = Strings.label_start_voting_challenge_v2

    let action = campaign.mediaType === 'video' ? Strings.label_detail_video : Strings.label_detail_photo
    if (!canParticipate) action = Strings.label_vote
    else if (!photo_id) action = Strings.label_enter_and_participate_campaign

    return (
      <Mask colors={isModerated ? accent : isBetweenPhases ? red : dark} {...fromBottomLeft}>
        <View style={!isMedium && styles.label}>
          <MaskText style={FontStyle.text_book_14_l18}>{label}</MaskText>
        </View>
        {!isBetweenPhases && <Countdown to={this.target} isMedium={isMedium} />}
        {!isBetweenPhases && !hidePendingButton && (
          <MaskButton
            text={action}
            isMedium={isMedium}
            isWhite={canParticipate && !!photo_id}
            thumbnail={canParticipate ? thumbnail : undefined}
            onPress={this.press}
          />
        )}
      </Mask>
    )
  }
}

const styles = ScaledSheet.create({
  label: { marginHorizontal: '22@s' },
})
