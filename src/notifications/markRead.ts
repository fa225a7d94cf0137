import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import { setOffsetNotifications, updateChatCategories } from '@/store/ActionCreators'
import type { ChatTab } from '@/store/chat'
import { store } from '@/store/store'

/** The user looks at a tab of the notification centre: what it lists counts no longer. */
export function markRead(tab: ChatTab) {
  // Not those drawn: who enters and changes the tab at once has read the messages only once.
  const { chatCategories } = store.getState().chat
  const count = tab === 'All' ? null : (chatCategories[tab]?.unread_count ?? 0)
  const read = chatCategories.map((category, id) =>
    tab === 'All' || tab === id ? { ...category, unread_count: 0 } : category,
  )
  store.dispatch(setOffsetNotifications(0))
  store.dispatch(updateChatCategories(read, count))
  if (device.os !== 'android') return
  notifications.setBadge(0).catch(() => {}) // not every home screen has numbers
  notifications.cancelAll().catch(() => {})
}
