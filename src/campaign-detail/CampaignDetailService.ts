import { Api } from '@/api/Api'
import { type PaginatedPage, Paginator } from '@/api/Paginator'
import { pathSegment } from '@/api/pathSegment'
import { campaignOf, ownerOf } from '@/campaigns/campaignOf'
import { DateUtils } from '@/core/DateUtils'
import type { CampaignDetailReply, CampaignPhotosPage } from './records'

/** Loads a campaign, its photos and its ranking. */
export const CampaignDetailService = {
  /** The caller must check that both records are there. */
  async requestCampaign(id: number, isWizard = false): Promise<Partial<CampaignDetailReply>> {
    const kind = isWizard ? 'wizard-campaigns' : 'campaigns'
    const reply = await Api.get<Partial<CampaignDetailReply> | null>(`/api/${kind}/${pathSegment(id)}`)
    if (!reply) throw 'No response provided by api'
    if (!reply.data) throw 'No data provided by response'
    const owner = ownerOf(reply.data.owner)
    const campaign = campaignOf(reply.data.campaign)
    return { owner, campaign: campaign && { ...campaign, ownerId: owner?.id } }
  },

  /** All pages show the photos as they were at `requestDate`, in UTC. */
  buildDetailPaginator: (id: number, requestDate = DateUtils.formatDateYMDHisUTC(new Date())) =>
    new Paginator<CampaignPhotosPage>(`api/campaigns/${pathSegment(id)}/photos`, 0, [{ requestDate }], 'list'),

  /** Besides the page, each response contains the signed-in user's own row. */
  buildGeneralRankingPaginator: (id: number | string) =>
    new Paginator<{ user: unknown; data: PaginatedPage }>(
      `api/campaigns/${pathSegment(id)}/generalRanking`,
      0,
      [],
      'data',
    ),
}
