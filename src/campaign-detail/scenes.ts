import type { SceneRoute } from '@/navigation/SceneRoute'
import type { CampaignDetailsParams } from './CampaignDetails'
import type { CampaignRulesParams } from './rules/CampaignRules'
import type { CampaignStoriesParams } from './stories/Stories'

export interface CampaignDetailScenes {
  campaignRules: CampaignRulesParams
  campaignDetails: CampaignDetailsParams
  campaignStories: CampaignStoriesParams
}

export const campaignDetailScenes: SceneRoute[] = [
  {
    key: 'campaignRules',
    hidesUploads: true,
    load: () => import('./rules/CampaignRules').then((m) => m.CampaignRules),
  },
  { key: 'campaignDetails', load: () => import('./CampaignDetails').then((m) => m.CampaignDetails) },
  {
    key: 'campaignStories',
    isBlack: true,
    load: () => import('./stories/CampaignStories').then((m) => m.CampaignStories),
  },
]
