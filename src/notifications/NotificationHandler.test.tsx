import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, render } from '@testing-library/react-native'
import { Api } from '@/api/Api'
import { setLastNotificationId } from '@/core/AppConstants'
import { consumeChange, whenChanged } from '@/navigation/changes'
import { notifications } from '@/platform/notifications'
import { push } from '@/platform/push'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { NotificationHandler } from './NotificationHandler'

const scenes = recordScenes()
const post = jest.spyOn(notifications, 'post').mockResolvedValue()
const onMessage = jest.spyOn(push, 'onMessage')
const permission = jest.spyOn(push, 'requestPermission')

const start = () => act(() => render(<NotificationHandler />))

async function receive(detail: unknown, more: Record<string, string> = {}, messageId = String(Math.random())) {
  const data = typeof detail === 'string' ? detail : JSON.stringify(detail)
  const listener = onMessage.mock.lastCall?.[0]
  await act(() => listener?.({ messageId, data: { message: 'Approved', applicazione: 'Quelvor', data, ...more } }))
}

const banner = () => store.getState().pushNotification
const unread = () => {
  const { unreadedNotifications, offsetNotification } = store.getState().chat
  return [unreadedNotifications, offsetNotification]
}

beforeEach(() => {
  Api.API_TOKEN = null
  store.dispatch(userLogout())
  post.mockClear()
  setLastNotificationId(null)
})

test('a message with a banner is counted and shown, and marks the content that it is about', async () => {
  const centre = jest.fn()
  whenChanged('chat', centre)
  await start()
  await receive({ pushNotification: { message: 'Approved' }, room_params: { category: 1 } })
  expect(banner()).toEqual({ show: true, data: expect.objectContaining({ message: 'Approved', extra_data: {} }) })
  expect(unread()).toEqual([1, 0])
  expect([consumeChange('chat/1'), consumeChange('userProfilePhotos')]).toEqual([true, true])
  expect(centre).toHaveBeenCalled()
  expect(post).not.toHaveBeenCalled()

  await receive({ pushNotification: { to_all: true } })
  expect(unread()).toEqual([1, 1])
})

test('trophies open their slider and reload the profile in view, not the centre’s categories', async () => {
  const profile = jest.fn()
  whenChanged('userProfilePhotos', profile)
  await start()
  scenes.current = '_userProfile'
  const trophy = { id: 1, name: 'On fire', description: '', image: '', unlocked: true }
  await receive({ badges: [trophy], pushNotification: {}, room_params: { category: 1 } })
  expect(scenes.calls).toEqual([['push', 'badgeSlider', { badges: [trophy] }]])
  expect(profile).toHaveBeenCalled()
  expect(consumeChange('chat/1')).toBe(false)
  expect(banner().show).toBe(true)
})

test('trophies open above the scene that a tap on their notification opens', async () => {
  const data = JSON.stringify({ badges: [{ id: 1 }] })
  jest.spyOn(notifications, 'initialTap').mockResolvedValueOnce({ type: '0', data })
  await start()
  expect(scenes.calls.map(([, scene]) => scene)).toEqual(['campaignsList', 'badgeSlider'])
})

test('a tap on a message to everybody opens the centre and marks it read, even if it is already open', async () => {
  Api.API_TOKEN = 'token'
  scenes.current = '_chat'
  const data = JSON.stringify({ pushNotification: { to_all: true }, room_params: { category: 0 } })
  jest.spyOn(notifications, 'initialTap').mockResolvedValueOnce({ type: '8', data })
  await start()
  await act(() => new Promise(setImmediate))
  expect(scenes.calls).toEqual([['push', 'chat']])
  expect(unread()).toEqual([0, 0])
})

test.each([
  ['has no banner', {}, 1],
  ['has no details', undefined, 1],
  ['can’t be read', '{', 0],
  ['has a banner for nobody', { pushNotification: {} }, 0],
])('a message that %s', async (_what, detail, posted) => {
  await start()
  await receive(detail ?? '')
  expect(banner().show).toBe(false)
  expect(post).toHaveBeenCalledTimes(posted)
  if (posted) expect(post.mock.lastCall?.[0]).toMatchObject({ title: 'Approved', body: 'Quelvor' })
})

test('a message that comes again or is a test is dropped, but its receipt is reported', async () => {
  await start()
  await receive({}, {}, 'a')
  await receive({}, { debug_push_notification: '1' }, 'a')
  await receive({}, { debug_push_notification: '1', debug: 'true' }, 'b')
  await receive({}, {}, 'c')
  await receive({}, {}, 'a')
  expect(post).toHaveBeenCalledTimes(3)
  const reported = network.sent.map(({ path, query }) => [path, Object.fromEntries(query).message_id])
  expect(reported).toEqual(['a', 'b'].map((id) => ['api/v5/debugPushNotification', id]))
})

test('only a refused permission opens a popup', async () => {
  const before = onMessage.mock.calls.length
  permission.mockResolvedValue(null)
  await start()
  expect(scenes.calls).toEqual([])
  permission.mockResolvedValue(false)
  await start()
  expect(scenes.calls).toEqual([['push', 'message', expect.objectContaining({ title: 'Oops!', closable: true })]])
  expect(onMessage).toHaveBeenCalledTimes(before)
  permission.mockRestore()
})
