import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { requireData } from '@/api/requireData'
import { campaignsOf } from '@/campaigns/campaignOf'
import type { UserCampaignParams } from './records'

const save = async (path: string, params: UserCampaignParams, body: FormData | null) =>
  (await requireData(Api.post(path, { ...params }, undefined, { outlivesUser: true }, body))).data

/** Both savings take the picked files as `body`: the parts "picture" and "stories[]". */
export const UserCampaignService = {
  /** Stores a new campaign or a draft, and publishes it when `params.publish` says so. */
  storeOrUpdateDraft: (params: UserCampaignParams, body: FormData | null) =>
    save(`/api/users/users-campaigns${params.campaignId ? `/${pathSegment(params.campaignId)}` : ''}`, params, body),

  /** Changes a published campaign. */
  storeOrUpdateCampaign: async (params: UserCampaignParams, body: FormData | null) =>
    save(`/api/users/campaigns/${pathSegment(params.campaignId ?? '')}`, params, body),

  /** Campaigns that show what can be created. */
  requestExamples: async () => campaignsOf((await requireData(Api.get('api/campaigns/examples'))).data),
}
