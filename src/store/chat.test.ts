import { network } from '@testing/network'
import { storage } from '@/platform/storage'
import {
  addUnreadNotifications,
  getOffsetNotifications,
  loadChatCategories,
  setOffsetNotifications,
  setUnreadNotifications,
  updateChatCategories,
} from './chat'
import { createAppStore } from './store'

let store: ReturnType<typeof createAppStore>
const slice = () => store.getState().chat

beforeEach(async () => {
  store = createAppStore()
  await storage.removeItem('notificationOffset')
})

test.each([
  [5, 2, 3],
  [5, null, 0],
  [0, 2, 0],
  [1, 4, 0],
])('of %s unread messages %s were read: %s are left', (total, read, left) => {
  store.dispatch(setUnreadNotifications(total))
  store.dispatch(updateChatCategories([], read))
  expect(slice().unreadedNotifications).toBe(left)
})

test('new messages count in the total and in their category, when it is listed', async () => {
  const categories = [
    { category_id: '0', unread_count: 'x' },
    { category_id: '1', unread_count: '3' },
  ]
  network.plan({ 'api/v5/getCategoryChat': { body: { data: { categories } } } })
  await store.dispatch(loadChatCategories())
  for (const category of [1, 1, 2]) store.dispatch(addUnreadNotifications(category))
  expect(slice().unreadedNotifications).toBe(3)
  expect(slice().chatCategories).toEqual([
    { category_id: 0, name: '', unread_count: 0 },
    { category_id: 1, name: '', unread_count: 5 },
  ])
})

test('messages to everybody that come at once are all counted, also after a restart', async () => {
  await storage.setItem('notificationOffset', 'unreadable')
  await Promise.all([1, 1, 1].map((n) => store.dispatch(setOffsetNotifications(n))))
  expect(slice().offsetNotification).toBe(3)

  store = createAppStore()
  await store.dispatch(getOffsetNotifications())
  expect(slice().offsetNotification).toBe(3)

  await Promise.all([store.dispatch(setOffsetNotifications(0)), store.dispatch(setOffsetNotifications(1))])
  expect(slice().offsetNotification).toBe(1)
})
