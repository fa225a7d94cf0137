import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'

export const campaignScenes: SceneRoute[] = [
  { key: 'campaignsList', isTab: true, initial: true, iconName: 'campaign', title: Strings.title_explore },
  { key: 'tag' },
  { key: 'campaignFeedSection' },
  { key: 'campaignWizardList' },
  { key: 'searchView' },
  { key: 'simpleSearchView' },
]
