import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'

export const contentScenes: SceneRoute[] = [
  { key: 'uploadContentCampaign', ...standardBar, title: Strings.label_select_option, colorNavbar: ['gray7', 'gray7'] },
  { key: 'postContentCampaign', ...standardBar, title: Strings.label_photo_publication },
  { key: 'deletedPhotoScan' },
  { key: 'workflowPhoto' },
  { key: 'campaignApproved' },
  { key: 'cropper' },
]
