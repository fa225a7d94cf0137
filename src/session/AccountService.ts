import { Api } from '@/api/Api'
import { requireData } from '@/api/requireData'
import type { CampaignOwnerRecord } from '@/campaigns/records'

export const AccountService = {
  requestDeleteUser: () => requireData(Api.post('api/v5/requestDeleteUser')),
  restorePendingDeletedUser: () => requireData(Api.post('api/v5/restorePendingDeletedUser')),
  sendResetPasswordEmail: (email: string) => requireData(Api.post('api/v5/sendResetPasswordEmail', { email })),

  /** The signed-in user as the owner of a campaign. */
  requestMe: async () => (await requireData(Api.get<CampaignOwnerRecord>('api/users/me'))).data,

  /** Accepts the current terms. */
  updateTec: () => Api.post('api/users/tec'),
  /** `igb`: the permissions for an Instagram business account. */
  getFbPermissions: (igb = false) =>
    Api.get<{ fbPermissions: string[] }>(igb ? 'api/users/permissions/igb' : 'api/users/permissions'),
  /** Searches the follower or followed list at `path`; always its first page. */
  searchFollowers: <T = unknown>(id: number, searchText: string, path: string) =>
    Api.get<T>(path, { id, page: 1, searchText }),
}
