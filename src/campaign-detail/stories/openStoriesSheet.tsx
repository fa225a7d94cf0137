import type { CampaignRecord } from '@/campaigns/records'
import { Router } from '@/navigation/Router'
import { CampaignStories } from './CampaignStories'

/** Opens a campaign's stories in a sheet above the current screen, instead of in their own scene. */
export const openStoriesSheet = (campaign: CampaignRecord, initialIndex = 0) =>
  Router.push('modalCustom', {
    template: 'CUSTOM_TEMPLATE',
    isEdgeToEdge: true,
    displayButton: false,
    noHeader: true,
    customContent: (scene) => <CampaignStories campaign={campaign} initialIndex={initialIndex} scene={scene} isModal />,
  })
