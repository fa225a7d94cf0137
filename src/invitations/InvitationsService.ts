import { Api } from '@/api/Api'

export const InvitationsService = {
  /** Sends the code of the friend who has invited the user. The service checks it, even if it is null. */
  setFriendCode: (code: string | null) => Api.get('/api/v5/setFriendCode', { code }),
}
