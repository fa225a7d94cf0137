import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import { View } from 'react-native'
import { CampaignDetailService } from '@/campaign-detail/CampaignDetailService'
import { STATUSES_PUBLISHED } from '@/core/AppConstants'
import { everySecond } from '@/core/everySecond'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { notifyChange } from '@/navigation/changes'
import { openCampaignApproved, openPopupWorkflow } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { requireSignIn } from '@/session/requireSignIn'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import type { ChallengePhaseCallbacks } from '../cardProps'
import { isInFuture } from '../isInFuture'
import type { CampaignRecord, LastPhotoInfo } from '../records'
import { Countdown } from './Countdown'
import { isInModeration } from './isInModeration'
import { fromBottomLeft, Mask, MaskText } from './Mask'
import { MaskButton } from './MaskButton'

interface Props extends Partial<LastPhotoInfo>, ChallengePhaseCallbacks {
  campaign: CampaignRecord
  isMedium?: boolean
  hidePendingButton?: boolean
}

/** Between the participation and the votes the entries are approved, and nobody knows how long that takes. */
type Phase = 'participation' | 'approval' | 'votes' | 'over'

/** During the approval, the card checks every so many seconds whether the votes have begun. */
const POLL_SECONDS = 60

function phaseOf({ participationEndAt, enableRankingAt, ...campaign }: CampaignRecord): Phase {
  if (isInFuture(participationEndAt)) return 'participation'
  if (!isInFuture(enableRankingAt)) return 'over'
  return campaign.hasStartedRandomRanking || campaign.hasStartedRanking ? 'votes' : 'approval'
}

const dark = [Colors.totalBlack_o1, Colors.totalBlack_o1]
const red = [Colors.redGradientStart_o, Colors.redGradientEnd_o]
const accent = [Colors.accentGradientStart_o, Colors.quelvorEnd_o]

/** Shows the phase of a second-generation challenge, and how long the participation or the votes still last. */
export function TimerMaskChallenge({ campaign: passedCampaign, isMedium, hidePendingButton, ...props }: Props) {
  const { photo_id, campaign_id, approved, thumbnail } = props
  /** The campaign as it was loaded when the votes had begun. It is used until the parent passes a newer record. */
  const [reloaded, setReloaded] = useState<CampaignRecord>()
  const campaign = reloaded && phaseOf(passedCampaign) === 'approval' ? reloaded : passedCampaign
  const phase = useSyncExternalStore(everySecond, () => phaseOf(campaign))
  /** The last phase for which the callbacks were called. */
  const reportedPhase = useRef<Phase>(undefined)
  const seconds = useRef(0)

  const askForVotes = async () => {
    const { id } = passedCampaign
    if (!isLoggedIn()) return // the refused request would close a guest's current scene
    const { campaign } = await CampaignDetailService.requestCampaign(id).catch(() => ({ campaign: undefined }))
    if (!campaign || phaseOf(campaign) !== 'votes') return
    setReloaded(campaign)
    notifyChange(`campaignDetails/${id}`, 'now')
    notifyChange('campaignsList')
  }

  const tick = useEffectEvent(() => {
    const phase = phaseOf(campaign)
    // Counted from the first render, not from the start of the phase: otherwise all phones would ask in the same second.
    if (++seconds.current % POLL_SECONDS === 0 && phase === 'approval') askForVotes()
    if (phase === reportedPhase.current) return
    reportedPhase.current = phase
    if (phase === 'approval') {
      props.onEndParticipation?.()
      props.removePlaceholderFromDetail?.()
    } else if (phase === 'over') props.hideEmptyComponent?.()
    else return
    if (props.reloadCallback) {
      notifyChange('dashboard')
      props.reloadCallback()
    }
  })
  useEffect(() => everySecond(() => tick()), [])

  const openEntry = () => {
    if (!photo_id) Router.push('campaignDetails', { id: campaign.id })
    else if (approved !== undefined && STATUSES_PUBLISHED.includes(approved)) openCampaignApproved(photo_id)
    else openPopupWorkflow({ photo: { id: photo_id }, campaign: { id: campaign_id ?? campaign.id } })
  }
  const openVotes = () => {
    const matches = UserDataStorage.getData()?.notShowMatchTour ? 'matchVoting' : 'matchVotingTour'
    const gallery = campaign.mediaType === 'video' ? 'videoGallery' : 'paginatedPhotoGallery'
    Router.push(campaign.isMatch ? matches : gallery, { campaign })
  }

  if (phase === 'over') return null

  const isOpen = phase === 'participation'
  const isWaiting = phase === 'approval'
  const isModerated = isInModeration(props) && isOpen

  let label = Strings.label_end_voting_challenge_v2
  if (isWaiting) label = Strings.label_participate_to_challenge_social_score_v2
  else if (isOpen && !photo_id) label = Strings.label_participate_to_challenge_v2
  else if (isModerated) label = Strings.label_start_voting_challenge_social_score
  else if (isOpen) label = Strings.label_start_voting_challenge_v2

  let action = campaign.mediaType === 'video' ? Strings.label_detail_video : Strings.label_detail_photo
  if (!isOpen) action = Strings.label_vote
  else if (!photo_id) action = Strings.label_enter_and_participate_campaign

  return (
    <Mask colors={isModerated ? accent : isWaiting ? red : dark} {...fromBottomLeft}>
      <View style={!isMedium && styles.label}>
        <MaskText style={FontStyle.text_book_14_l18} isMedium={isMedium}>
          {label}
        </MaskText>
      </View>
      {!isWaiting && (
        <Countdown to={isOpen ? campaign.participationEndAt : campaign.enableRankingAt} isMedium={isMedium} />
      )}
      {!isWaiting && !hidePendingButton && (
        <MaskButton
          text={action}
          isMedium={isMedium}
          isWhite={isOpen && !!photo_id}
          thumbnail={isOpen ? thumbnail : undefined}
          onPress={() => requireSignIn(isOpen ? openEntry : openVotes)}
        />
      )}
    </Mask>
  )
}

const styles = ScaledSheet.create({
  label: { marginHorizontal: '22@s' },
})
