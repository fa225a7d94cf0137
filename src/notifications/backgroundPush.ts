import { lastNotificationId, setLastNotificationId } from '@/core/AppConstants'
import { applyUnseenPush } from '@/notifications/pushChanges'
import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import type { PushMessage } from '@/platform/push.types'

export const CHANNEL = 'quelvor-channel'

/** Handles a push message in the background. The app may have no user interface then. */
export async function handleBackgroundMessage({ messageId, data }: PushMessage) {
  if (messageId === lastNotificationId || data?.debug === 'true') return
  setLastNotificationId(messageId)
  applyUnseenPush(data)
  if (!data) return
  const { applicazione: title = '', message: body = '', url_photo_campaign: picture } = data
  const android = {
    channelId: CHANNEL,
    picture: picture || undefined,
    group: device.apiLevel >= 24 ? 'QUELVOR_NOTIFICATIONS' : undefined,
    sound: device.apiLevel <= 25 ? ('default' as const) : undefined,
  }
  const notification = { title, body, data }
  await notifications.post(device.os === 'android' ? { ...notification, ...android } : notification).catch(() => {})
}
