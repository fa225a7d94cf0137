import type { CampaignRecord } from '@/campaigns/records'
import { partecipateCampaign, uploadContentCampaignControl } from '@/core/participation'
import { Router } from '@/navigation/Router'

export const openStories = (campaign: CampaignRecord) => Router.push('campaignStories', { campaign })
export const openRules = (campaign: CampaignRecord) => Router.push('campaignRules', { campaign })

/** Asks the service whether the user may take part, and leads on to where the answer points. */
export const checkParticipation = async (campaign: CampaignRecord) =>
  uploadContentCampaignControl(campaign, await partecipateCampaign(campaign.id))
