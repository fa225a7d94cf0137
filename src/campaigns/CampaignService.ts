import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import type { CampaignRecord, CampaignUpgrade } from './records'

export interface Bought {
  message: string
  campaign: CampaignRecord
}

/** A user's actions on a campaign, for all screens. */
export const CampaignService = {
  /** Adds the campaign to the user's favourites, or removes it. */
  toggleFavourite: ({ id, isFavourited }: CampaignRecord) =>
    Api.post(`api/campaigns/favourites/${pathSegment(id)}/${isFavourited ? 'remove' : 'add'}`),
  /** Hides the campaign from the user's lists, or shows it there again. */
  toggleHidden: (id: number) => Api.get('api/v5/archiveAndRestoreCampaign', { campaign_id: id }),
  /** Unlocks a secret campaign for the user. */
  unlock: (id: number, code?: string) => Api.post(`api/campaigns/${pathSegment(id)}/unlock`, { code }),
  /** Fails if the price has changed. */
  buyUpgrade: (campaignId: number, { id, price }: CampaignUpgrade) =>
    Api.post<Bought | null>(`api/upgrades/${pathSegment(id)}/${pathSegment(campaignId)}`, { price }),
}
