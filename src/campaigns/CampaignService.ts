import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import type { CampaignRecord, CampaignUpgrade } from './records'

export interface Bought {
  message: string
  campaign: CampaignRecord
}

/** What a user does with a campaign, wherever it is shown. */
export const CampaignService = {
  /** Adds a favourite campaign to the user's others or takes it out of them. */
  toggleFavourite: ({ id, isFavourited }: CampaignRecord) =>
    Api.post(`api/campaigns/favourites/${pathSegment(id)}/${isFavourited ? 'remove' : 'add'}`),
  /** Hides a campaign from the user's lists, or shows a hidden one there again. */
  toggleHidden: (id: number) => Api.get('api/v5/archiveAndRestoreCampaign', { campaign_id: id }),
  /** Makes a secret campaign one of the user's. */
  unlock: (id: number, code?: string) => Api.post(`api/campaigns/${pathSegment(id)}/unlock`, { code }),
  /** Refused when the price is no longer the upgrade's. */
  buyUpgrade: (campaignId: number, { id, price }: CampaignUpgrade) =>
    Api.post<Bought | null>(`api/upgrades/${pathSegment(id)}/${pathSegment(campaignId)}`, { price }),
}
