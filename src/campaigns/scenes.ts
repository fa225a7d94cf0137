import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { CampaignFeed } from './feed/CampaignFeed'

export const campaignScenes: SceneRoute[] = [
  {
    key: 'campaignsList',
    component: CampaignFeed,
    isTab: true,
    initial: true,
    iconName: 'campaign',
    title: Strings.title_explore,
  },
  { key: 'tag' },
  {
    key: 'campaignFeedSection',
    load: () => import('./lists/CampaignFeedSectionList').then((m) => m.CampaignFeedSectionList),
  },
  { key: 'campaignWizardList', load: () => import('./lists/CampaignWizardList').then((m) => m.CampaignWizardList) },
  { key: 'searchView' },
  { key: 'simpleSearchView' },
]
