import waitingCampaign from '@/assets/campagna-in-approvazione.webp'
import waitingChallenge from '@/assets/sfida-in-approvazione.webp'
import { STATUSES_IN_MODERATION, STATUSES_TO_PUBLISH } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { openPopupWorkflow } from '@/navigation/openers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { CampaignRecord, LastPhotoInfo } from '../records'
import { fromBottomLeft, Mask, MaskText } from './Mask'
import { MaskButton } from './MaskButton'
import { MaskPicture } from './MaskPicture'

interface Props extends LastPhotoInfo {
  campaign?: CampaignRecord
  isMedium?: boolean
  isChallenge?: boolean
  hidePendingButton?: boolean
}

const challengeColors = [Colors.purpleGradientStart_o, Colors.purpleGradientEnd_o]
const campaignColors = [Colors.accentGradientStart_o, Colors.quelvorEnd_o]

function titleOf({ approved, isChallenge }: Props) {
  if (STATUSES_IN_MODERATION.includes(approved))
    return isChallenge ? Strings.label_photo_loaded : Strings.label_photo_in_approval
  return STATUSES_TO_PUBLISH.includes(approved) ? Strings.label_photo_approved : Strings.label_photo_verification
}

/** The user's entry waits to be moderated, published or verified. */
export function PendingPhotoMask(props: Props) {
  const { campaign, approved, photo_id, campaign_id, thumbnail, isMedium, isChallenge, hidePendingButton } = props
  const detail = campaign?.mediaType === 'video' ? Strings.label_detail_video : Strings.label_detail_photo
  return (
    <Mask colors={isChallenge ? challengeColors : campaignColors} {...fromBottomLeft}>
      {!isMedium && <MaskPicture source={isChallenge ? waitingChallenge : waitingCampaign} />}
      <MaskText style={FontStyle.text_book_14}>{titleOf(props)}</MaskText>
      {!hidePendingButton && (
        <MaskButton
          isWhite
          text={STATUSES_TO_PUBLISH.includes(approved) ? Strings.label_publish_photo : detail}
          thumbnail={thumbnail}
          onPress={() => openPopupWorkflow({ photo: { id: photo_id }, campaign: { id: campaign_id } })}
        />
      )}
    </Mask>
  )
}
