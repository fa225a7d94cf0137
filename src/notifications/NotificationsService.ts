import { Api } from '@/api/Api'

/** What a phone tells of the push messages that it gets; the notification centre's are asked for by the store. */
export const NotificationsService = {
  /** For who looks for lost messages. */
  reportReceipt: (params: { message_id: string; user_id: number | null; token_firebase: string }) =>
    Api.post('api/v5/debugPushNotification', { type: 'onMessage', ...params }),
}
