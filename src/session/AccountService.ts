import { Api } from '@/api/Api'
import { withData } from '@/api/withData'

export const AccountService = {
  requestDeleteUser: () => withData(Api.post('api/v5/requestDeleteUser')),
  restorePendingDeletedUser: () => withData(Api.post('api/v5/restorePendingDeletedUser')),
  sendResetPasswordEmail: (email: string) => withData(Api.post('api/v5/sendResetPasswordEmail', { email })),

  /** Accepts the current terms. */
  updateTec: () => Api.post('api/users/tec'),
  /** `igb`: those that an Instagram business account needs. */
  getFbPermissions: (igb = false) =>
    Api.get<{ fbPermissions: string[] }>(igb ? 'api/users/permissions/igb' : 'api/users/permissions'),
  /** Searches the follower or followed list at `path`; always its first page. */
  searchFollowers: <T = unknown>(id: number, searchText: string, path: string) =>
    Api.get<T>(path, { id, page: 1, searchText }),
}
