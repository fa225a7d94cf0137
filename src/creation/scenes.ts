import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'
import type { CustomCropperViewParams, EditorParams } from './records'

export interface CreationScenes {
  campaignCreationStart: undefined
  campaignCreationEditor: EditorParams
  customCropperView: CustomCropperViewParams
}

export const creationScenes: SceneRoute[] = [
  {
    key: 'campaignCreationStart',
    ...standardBar,
    title: Strings.title_campaign_creation,
    titleCustomStyle: FontStyle.text_medium_17,
    load: () => import('./start/CampaignCreationStart').then((m) => m.CampaignCreationStart),
  },
  {
    key: 'campaignCreationEditor',
    title: Strings.title_campaign_creation_editor,
    hidesUploads: true,
    load: () => import('./editor/CampaignCreationEditor').then((m) => m.CampaignCreationEditor),
  },
  {
    key: 'customCropperView',
    hidesUploads: true,
    isBlack: true,
    swipeBack: false, // a swipe moves the photo
    load: () => import('./cover/CustomCropperView').then((m) => m.CustomCropperView),
  },
]
