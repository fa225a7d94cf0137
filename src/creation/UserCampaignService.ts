import { Api } from '@/api/Api'
import { pathSegment } from '@/api/pathSegment'
import { requireData } from '@/api/requireData'
import { campaignsOf } from '@/campaigns/campaignOf'
import type { UserCampaignParams } from './records'

const save = async (path: string, params: UserCampaignParams, body: FormData | null) =>
  (await requireData(Api.post(path, { ...params }, undefined, { outlivesUser: true }, body))).data

/** Both save functions take the picked files as `body`, with the parts "picture" and "stories[]". */
export const UserCampaignService = {
  /** Saves a new campaign or a draft, and publishes it if `params.publish` is set. */
  storeOrUpdateDraft: (params: UserCampaignParams, body: FormData | null) =>
    save(`/api/users/users-campaigns${params.campaignId ? `/${pathSegment(params.campaignId)}` : ''}`, params, body),

  /** Saves changes to a published campaign. */
  storeOrUpdateCampaign: async (params: UserCampaignParams, body: FormData | null) =>
    save(`/api/users/campaigns/${pathSegment(params.campaignId ?? '')}`, params, body),

  /** Returns example campaigns, which show what users can create. */
  requestExamples: async () => campaignsOf((await requireData(Api.get('api/campaigns/examples'))).data),
}
