import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'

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
