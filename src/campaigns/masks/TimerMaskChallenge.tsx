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
import { isToCome } from '../isToCome'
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

/** After taking part the entries are approved, and nobody knows for how long: then the votes begin. */
type Phase = 'participation' | 'approval' | 'votes' | 'over'

/** So often a card that waits for the votes asks for them, in seconds. */
const ASK_AGAIN = 60

function phaseOf({ participationEndAt, enableRankingAt, ...campaign }: CampaignRecord): Phase {
  if (isToCome(participationEndAt)) return 'participation'
  if (!isToCome(enableRankingAt)) return 'over'
  return campaign.hasStartedRandomRanking || campaign.hasStartedRanking ? 'votes' : 'approval'
}

const dark = [Colors.totalBlack_o1, Colors.totalBlack_o1]
const red = [Colors.redGradientStart_o, Colors.redGradientEnd_o]
const accent = [Colors.accentGradientStart_o, Colors.quelvorEnd_o]

/** Taking part in a second-generation challenge, and then its votes, each with the time that is left. */
export function TimerMaskChallenge({ campaign: given, isMedium, hidePendingButton, ...props }: Props) {
  const { photo_id, campaign_id, approved, thumbnail } = props
  /** What the service has answered once the votes had begun: it counts until a newer record is given. */
  const [inVote, setInVote] = useState<CampaignRecord>()
  const campaign = inVote && phaseOf(given) === 'approval' ? inVote : given
  const phase = useSyncExternalStore(everySecond, () => phaseOf(campaign))
  /** The phase that whoever shows the campaign knows of. */
  const told = useRef<Phase>(undefined)
  const seconds = useRef(0)

  const askForVotes = async () => {
    const { id } = given
    if (!isLoggedIn()) return // refused, a guest would be led out of the scene in view
    const { campaign } = await CampaignDetailService.requestCampaign(id).catch(() => ({ campaign: undefined }))
    if (!campaign || phaseOf(campaign) !== 'votes') return
    setInVote(campaign)
    notifyChange(`campaignDetails/${id}`, 'now')
    notifyChange('campaignsList')
  }

  const tick = useEffectEvent(() => {
    const phase = phaseOf(campaign)
    // Counted since the card is there, not since the phase began: all phones would ask at the same second.
    if (++seconds.current % ASK_AGAIN === 0 && phase === 'approval') askForVotes()
    if (phase === told.current) return
    told.current = phase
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
        <MaskText style={FontStyle.text_book_14_l18}>{label}</MaskText>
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
