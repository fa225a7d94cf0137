import type { CampaignRecord } from '@/campaigns/records'
import { Router } from '@/navigation/Router'

export const openStories = (campaign: CampaignRecord) => Router.push('campaignStories', { campaign })
export const openRules = (campaign: CampaignRecord) => Router.push('campaignRules', { campaign })
