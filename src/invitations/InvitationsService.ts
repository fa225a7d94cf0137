import { Api } from '@/api/Api'

export const InvitationsService = {
  /** Tells by whose code the user has come. The service judges the code, also an absent one. */
  setFriendCode: (code: string | null) => Api.get('/api/v5/setFriendCode', { code }),
}
