import { Api } from '@/api/Api'

/** Reports about received push messages. The store loads the messages of the notification centre. */
export const NotificationsService = {
  /** Only to debug lost messages. */
  reportReceipt: (params: { message_id: string; user_id: number | null; token_firebase: string }) =>
    Api.post('api/v5/debugPushNotification', { type: 'onMessage', ...params }),
}
