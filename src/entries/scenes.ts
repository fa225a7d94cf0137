import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import type { WorkflowPopupParams } from '@/navigation/openers'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import type { NotificationLink } from '@/notifications/records'

export interface ContentScenes {
  uploadContentCampaign: { campaign: CampaignRecord }
  postContentCampaign: {
    campaign: CampaignRecord
    /** The local file to send. */
    url: string
  }
  deletedPhotoScan: { link: NotificationLink }
  /** A new `random` reloads a workflow that is already open. `openPopupWorkflow` sets it. */
  workflowPhoto: WorkflowPopupParams & { random: number }
  campaignApproved: { photo_id: number }
  /** `photoHeight` and `photoWidth` are in pixels, also for a video. */
  cropper: { campaign: CampaignRecord; uri: string; photoHeight: number; photoWidth: number }
}

export const contentScenes: SceneRoute[] = [
  {
    key: 'uploadContentCampaign',
    ...standardBar,
    title: Strings.label_select_option,
    colorNavbar: ['gray7', 'gray7'],
    hidesUploads: true,
    load: () => import('./upload/UploadContentCampaign').then((m) => m.UploadContentCampaign),
  },
  {
    key: 'postContentCampaign',
    ...standardBar,
    title: Strings.label_photo_publication,
    hidesUploads: true,
    load: () => import('./post/PostContentCampaign').then((m) => m.PostContentCampaign),
  },
  { key: 'deletedPhotoScan', load: () => import('./DeletedPhotoScan').then((m) => m.DeletedPhotoScan) },
  {
    key: 'workflowPhoto',
    load: () => import('./workflow/WorkflowPhoto').then((m) => m.WorkflowPhoto),
  },
  {
    key: 'campaignApproved',
    load: () => import('./results/CampaignApproved').then((m) => m.CampaignApproved),
  },
  {
    key: 'cropper',
    isBlack: true,
    hidesUploads: true,
    swipeBack: false, // a swipe moves the frame
    load: () => import('./cropper/Cropper').then((m) => m.Cropper),
  },
]
