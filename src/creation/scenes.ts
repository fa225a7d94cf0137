import type { CampaignRecord } from '@/campaigns/records'
import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'

export interface CreationScenes {
  campaignCreationStart: undefined
  /** A draft, a published campaign (`isCampaign`), or nothing for a new one. */
  campaignCreationEditor: { campaign?: CampaignRecord; isCampaign?: boolean }
  customCropperView: {
    /** The source photo's address and its size in pixels. */
    picture: string
    width?: number
    height?: number
    /** How far the photo was moved the last time, in points. */
    currentOffset: number
    cropCallback: (uri: string, offset: number) => void
    deleteCallback: () => void
  }
}

export const creationScenes: SceneRoute[] = [
  {
    key: 'campaignCreationStart',
    ...standardBar,
    title: Strings.title_campaign_creation,
    titleCustomStyle: FontStyle.text_medium_17,
  },
  { key: 'campaignCreationEditor', title: Strings.title_campaign_creation_editor },
  { key: 'customCropperView' },
]
