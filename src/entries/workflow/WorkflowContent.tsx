import type { CustomButtonProps } from '@/components/CustomButton'
import {
  FB,
  IN_APPROVAL,
  IN_APPROVAL_CHALLENGE_SOCIAL_SCORE,
  NOT_FOUND_PHOTO,
  OPEN,
  PENDING_CHALLENGE,
  PUBLISH_PHOTO,
  PUBLISH_PHOTO_CHALLENGE_SOCIAL_SCORE,
  REJECTED_PHOTO,
  REMOVED_PHOTO,
  REPORTED_PHOTO,
  RESTORED_PHOTO,
  SEARCHING_PHOTO,
  TIKTOK_WAITING,
} from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import type { WorkflowPopupRecord } from '@/entries/records'
import { Router } from '@/navigation/Router'
import type { SocialAccountInfo } from '@/session/UserDataStorage'
import { networkOf } from './publishing'
import { WorkflowApprovalContent } from './WorkflowApprovalContent'
import { WorkflowNotFoundContent } from './WorkflowNotFoundContent'
import { WorkflowNotice } from './WorkflowNotice'
import { WorkflowPendingChallengeContent } from './WorkflowPendingChallengeContent'
import { WorkflowPhotoContent } from './WorkflowPhotoContent'
import { WorkflowPublishContent } from './WorkflowPublishContent'
import { WorkflowPublishSocialScoreContent } from './WorkflowPublishSocialScoreContent'
import { WorkflowRejectedContent } from './WorkflowRejectedContent'
import { WorkflowSearchingContent } from './WorkflowSearchingContent'
import { WorkflowTiktokWaiting } from './WorkflowTiktokWaiting'

interface Props {
  popup: WorkflowPopupRecord
  facebookInfo: SocialAccountInfo | null
  instagramInfo: SocialAccountInfo | null
  deletePhoto: () => void
  deleteVideo: () => void
  publishOnSocial: () => void
  verify: () => void
}

const TO_COPY = [PUBLISH_PHOTO, PUBLISH_PHOTO_CHALLENGE_SOCIAL_SCORE, NOT_FOUND_PHOTO, SEARCHING_PHOTO, REJECTED_PHOTO]

/** Whether the user may need to copy the caption at this step. */
export const hasCopy = (type: string) => TO_COPY.some((step) => step === type)

/** The texts and buttons for the entry's current step; nothing for an unknown step. */
export function WorkflowContent({ popup, deletePhoto, deleteVideo, publishOnSocial, verify, ...accounts }: Props) {
  const { type, campaign } = popup
  const toDelete: CustomButtonProps[] = [{ type: 'secondary', text: Strings.label_delete, onPress: deletePhoto }]

  switch (type) {
    case IN_APPROVAL:
    case IN_APPROVAL_CHALLENGE_SOCIAL_SCORE:
      return (
        <WorkflowPhotoContent buttons={toDelete}>
          <WorkflowApprovalContent isChallengeVersion2={type === IN_APPROVAL_CHALLENGE_SOCIAL_SCORE} />
        </WorkflowPhotoContent>
      )
    case PENDING_CHALLENGE:
      return (
        <WorkflowPhotoContent buttons={toDelete}>
          <WorkflowPendingChallengeContent campaign={campaign} />
        </WorkflowPhotoContent>
      )
    case TIKTOK_WAITING:
      return (
        <WorkflowPhotoContent buttons={[{ type: 'secondary', text: Strings.label_delete_video, onPress: deleteVideo }]}>
          <WorkflowTiktokWaiting campaign={campaign} />
        </WorkflowPhotoContent>
      )
    case REJECTED_PHOTO: {
      const participate = () => Router.jump('campaignDetails', { id: campaign.id })
      const mayParticipate = campaign.canPartecipate && campaign.status === OPEN
      return (
        <WorkflowPhotoContent
          buttons={mayParticipate ? [{ text: Strings.label_partecipate_again, onPress: participate }] : undefined}
        >
          <WorkflowRejectedContent popup={popup} />
        </WorkflowPhotoContent>
      )
    }
    case PUBLISH_PHOTO:
      return <WorkflowPublishContent popup={popup} publishOnSocial={publishOnSocial} deletePhoto={deletePhoto} />
    case PUBLISH_PHOTO_CHALLENGE_SOCIAL_SCORE:
      return <WorkflowPublishSocialScoreContent popup={popup} publishOnSocial={publishOnSocial} />
    case NOT_FOUND_PHOTO:
      return (
        <WorkflowNotFoundContent
          popup={popup}
          socialInfo={networkOf(popup) === FB ? accounts.facebookInfo : accounts.instagramInfo}
          publishOnSocial={publishOnSocial}
          verify={verify}
        />
      )
    case SEARCHING_PHOTO:
      return <WorkflowSearchingContent />
    case REPORTED_PHOTO:
    case RESTORED_PHOTO:
    case REMOVED_PHOTO:
      return <WorkflowNotice popup={popup} />
  }
  return null
}
