import type { CampaignRecord } from '@/campaigns/records'
import { partecipateCampaign, uploadContentCampaignControl } from '@/core/participation'
import { Router } from '@/navigation/Router'

export const openStories = (campaign: CampaignRecord) => Router.push('campaignStories', { campaign })
export const openRules = (campaign: CampaignRecord) => Router.push('campaignRules', { campaign })

/** Asks the service whether the user may take part, and leads on to where the answer points. */
export async function checkParticipation(campaign: CampaignRecord) {
  const scene = Router.currentScene
  const check = await partecipateCampaign(campaign.id)
  // Who has gone on meanwhile isn't called back. Some refusals open a scene of their own, which tells all.
  if (Router.currentScene === scene) await uploadContentCampaignControl(campaign, check)
}
