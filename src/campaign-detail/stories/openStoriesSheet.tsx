import type { CampaignRecord } from '@/campaigns/records'
import { Router } from '@/navigation/Router'
import { CampaignStories } from './CampaignStories'

/** Over the screen that is shown, in place of a scene of their own. */
export const openStoriesSheet = (campaign: CampaignRecord, initialIndex = 0) =>
  Router.push('modalCustom', {
    template: 'CUSTOM_TEMPLATE',
    isEdgeToEdge: true,
    displayButton: false,
    noHeader: true,
    customContent: (scene) => <CampaignStories campaign={campaign} initialIndex={initialIndex} scene={scene} isModal />,
  })
