import { useEffect } from 'react'
import { idOf, numberOf } from '@/api/read'
import { BaseUrl, lastNotificationId, setLastNotificationId } from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showError } from '@/navigation/message'
import { CHANNEL } from '@/notifications/backgroundPush'
import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import type { NotificationData } from '@/platform/notifications.types'
import { push } from '@/platform/push'
import type { PushMessage } from '@/platform/push.types'
import { checkLoggedUser } from '@/session/session'
import {
  addUnreadNotifications,
  setFCMToken,
  setOffsetNotifications,
  showPushNotification,
} from '@/store/ActionCreators'
import { store } from '@/store/store'
import { openNotification } from './destinations'
import { NotificationsService } from './NotificationsService'
import { applyPush } from './pushChanges'
import { readDetail } from './readMessage'

async function reportReceipt(message_id: string) {
  const token_firebase = await push.getToken()
  if (!token_firebase) return
  const user_id = GlobalState.get(GLOBAL_USER_ID)
  await NotificationsService.reportReceipt({ message_id, user_id, token_firebase })
}

/** Shows a push message that arrives while the app is open, as an in-app banner or a system notification. */
function createNotification(data: Record<string, string>) {
  const detail = readDetail(data)
  if (detail) applyPush(detail)
  else if (data.data) return // the message is unreadable
  if (!detail?.pushNotification) {
    const notification = { title: data.message ?? '', body: data.applicazione ?? '', data, sound: 'default' } as const
    const android = { channelId: CHANNEL, picture: data.url_photo_campaign || undefined }
    return notifications.post(device.os === 'android' ? { ...notification, ...android } : notification).catch(() => {})
  }
  const { pushNotification, room_params } = detail
  if (pushNotification.to_all) store.dispatch(setOffsetNotifications(1))
  else if (room_params) store.dispatch(addUnreadNotifications(room_params.category))
  else return
  store.dispatch(showPushNotification({ ...pushNotification, extra_data: room_params?.extra_data ?? {} }))
}

function handleMessage({ messageId, data }: PushMessage) {
  if (data?.debug_push_notification) reportReceipt(messageId).catch(() => {}) // only to debug lost messages
  if (messageId === lastNotificationId || data?.debug === 'true') return
  setLastNotificationId(messageId)
  if (data) createNotification(data)
}

function handleTap(data: NotificationData) {
  const detail = readDetail(data)
  const hasTrophies = !!detail?.badges.length
  if (detail && !hasTrophies) applyPush(detail)
  if (detail?.pushNotification?.to_all) store.dispatch(setOffsetNotifications(1))
  openNotification(numberOf(data.type), idOf(data.campaign_id), detail)
  if (detail && hasTrophies) applyPush(detail) // only now: trophies open above the scene, and opening a tab closes them
}

/** Guests send their token when they sign in. */
function registerToken() {
  if (checkLoggedUser()) store.dispatch(setFCMToken())
}

/** Handles push messages, and taps on their notifications, as long as it is mounted. */
export function NotificationHandler() {
  useEffect(() => {
    let subscriptions: (() => void)[] | null = []

    const begin = async () => {
      const isPermitted = await push.requestPermission()
      if (!subscriptions) return
      if (isPermitted === false) showError(Strings.message_notification_permission)
      if (!isPermitted) return
      notifications.createChannel(CHANNEL, 'Quelvor', 'Quelvor main notification Channel')
      subscriptions = [
        notifications.onTap(handleTap),
        push.onMessage(handleMessage),
        push.onTokenRefresh(registerToken),
      ]
      push.connect(BaseUrl)
      const tap = await notifications.initialTap()
      if (tap) handleTap(tap)
    }
    begin()

    return () => {
      for (const unsubscribe of subscriptions ?? []) unsubscribe()
      subscriptions = null
    }
  }, [])
  return null
}
