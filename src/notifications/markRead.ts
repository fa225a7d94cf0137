import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import { setOffsetNotifications, updateChatCategories } from '@/store/ActionCreators'
import type { ChatTab } from '@/store/chat'
import { store } from '@/store/store'

/** Marks all messages on a tab of the notification centre as read. */
export function markRead(tab: ChatTab) {
  // From the store, not from the last render: if the user enters and changes the tab at once, the unread messages must
  // be subtracted only once.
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
