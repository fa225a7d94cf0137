import type { CampaignRecord, StoryRecord } from '@/campaigns/records'
import type { SceneRoute } from '@/navigation/SceneRoute'

export interface CampaignDetailScenes {
  campaignRules: { campaign: CampaignRecord; isVisibleParticipation?: boolean }
  campaignDetails: { id: number; isWizard?: boolean }
  /** `deleteCallback` is told the index of the story to delete. */
  campaignStories:
    | { campaign: CampaignRecord; initialIndex?: number }
    | { stories: StoryRecord[]; initialIndex?: number; deleteCallback?: (index: number) => void }
}

export const campaignDetailScenes: SceneRoute[] = [
  { key: 'campaignRules' },
  { key: 'campaignDetails' },
  { key: 'campaignStories' },
]
