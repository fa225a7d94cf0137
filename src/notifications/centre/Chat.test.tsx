import { aPage } from '@service/builders'
import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { notifyChange } from '@/navigation/changes'
import { appState } from '@/platform/appState'
import {
  addUnreadNotifications,
  loadChatCategories,
  setPositionAndTabIndexChat,
  setUnreadNotifications,
  userLogout,
} from '@/store/ActionCreators'
import { store } from '@/store/store'
import { markChat } from '../pushChanges'
import { Chat } from './Chat'

recordScenes()
const getAppState = jest.spyOn(appState, 'current')
const subscribed = jest.spyOn(appState, 'subscribe')

const CATEGORIES = 'api/v5/getCategoryChat'
const MESSAGES = 'api/v5/getChatV2'
const CONFIRM = 'api/v5/confirmFollowerUser'

const follower = (id: number, waiting = false) => ({
  category_id: 2,
  message: `user${id} is here`,
  date: `2024-05-0${id} 10:00:00`,
  id_photo: 0,
  from: { id, name: `user${id}`, followingData: { following: false, is_waiting: false, blocked: false, waiting } },
})

const asked = () => network.sent.filter(({ path }) => path === MESSAGES)
const queries = () => asked().map(({ query }) => Object.fromEntries(query))
const answer = (request: number, data: unknown[], page = 1, next_page_url: string | null = 'more') =>
  act(async () => asked()[request]?.answer({ body: { data: aPage(data, { current_page: page, next_page_url }) } }))
const list = () => screen.getByTestId('messages')
const reachEnd = () => fireEvent(list(), 'endReached')
const pull = () => act(async () => list().props.refreshControl.props.onRefresh())

let scene: ReturnType<typeof aScene>

beforeEach(async () => {
  getAppState.mockReturnValue('active')
  scene = aScene()
  store.dispatch(userLogout())
  const categories = ['News', 'Campaigns', 'Followers'].map((name, category_id) => ({ name, category_id }))
  network.plan({ [CATEGORIES]: { body: { data: { categories } } }, [MESSAGES]: 'hold' })
  await render(
    <Provider store={store}>
      <Chat scene={scene} />
    </Provider>,
  )
})

test('a further page that failed is requested again by a refresh or on entering, not by scrolling', async () => {
  await answer(0, [follower(1)])
  await reachEnd()
  await act(async () => asked()[1]?.answer('offline'))
  await reachEnd()
  expect(queries()).toEqual([{ category: 'All' }, { category: 'All', page: '2' }])
  await pull()
  await answer(2, [follower(2)])
  await reachEnd()
  await act(async () => asked()[3]?.answer('offline'))
  await act(async () => scene.enter())
  expect(queries().slice(2)).toEqual([
    { category: 'All' },
    { category: 'All', page: '2' },
    { category: 'All', page: '2' },
  ])
})

test('a tab without messages says so only after an answer; after a failure it offers to load what has failed', async () => {
  const nothing = () => screen.queryByText('No messages yet')
  const again = () => screen.queryByText('Try again')
  const fail = (request: number) => act(async () => asked()[request]?.answer('offline'))
  const categories = () => network.sent.filter(({ path }) => path === CATEGORIES).length
  await fail(0)
  expect(nothing()).toBeNull()
  await fireEvent.press(screen.getByText('Followers'))
  expect(again()).toBeNull()
  await answer(1, [])
  expect(nothing()).toBeOnTheScreen()

  await fireEvent.press(screen.getByText('All'))
  await fail(2)
  await fireEvent.press(screen.getByText('Try again'))
  expect(again()).toBeNull()
  await answer(3, [follower(1)])
  expect(screen.getByText('user1')).toBeOnTheScreen()
  expect(categories()).toBe(1)
})

test('a return to the app requests what has failed, also if it fails only then', async () => {
  const come = () => act(async () => subscribed.mock.calls.at(-1)?.[0]('active'))
  const categories = () => network.sent.filter(({ path }) => path === CATEGORIES).length
  await act(async () => asked()[0]?.answer('offline'))
  await come()
  expect(asked()).toHaveLength(2)
  await come()
  expect(asked()).toHaveLength(2)
  await act(async () => asked()[1]?.answer('offline'))
  expect(asked()).toHaveLength(3)
  await answer(2, [follower(1)])
  expect(screen.getByText('user1')).toBeOnTheScreen()

  network.plan({ [CATEGORIES]: 'offline' })
  await act(async () => void store.dispatch(loadChatCategories()))
  scene.exit()
  const before = categories()
  await come()
  expect(categories()).toBe(before)
  await act(async () => scene.enter())
  await come()
  expect(categories()).toBe(before + 2)
})

test.each([
  ['first', 1, [follower(4), follower(3)]],
  ['further', 2, [follower(2), follower(1)]],
])('a %s page that was requested before a refresh removes no message', async (_, page, late) => {
  if (page > 1) {
    await answer(0, [follower(4), follower(3)])
    await reachEnd()
  }
  await pull()
  await reachEnd()
  await answer(page, [follower(5), follower(4)])
  await answer(page - 1, late, page)
  await reachEnd()
  await answer(page + 1, [follower(3), follower(2)], 2)
  expect(screen.getAllByText(/^user\d$/).map(({ children }) => children[0])).toEqual([
    'user5',
    'user4',
    'user3',
    'user2',
  ])
})

test('a follow request that is answered on one tab disappears on all tabs, unless the answer fails', async () => {
  const accept = () => screen.queryByText('Accept')
  network.plan({ [CONFIRM]: 'hold' })
  await answer(0, [follower(1, true)])
  await fireEvent.press(screen.getByText('Followers'))
  await answer(1, [follower(1, true)])
  await fireEvent.press(screen.getByText('Accept'))
  await fireEvent.press(screen.getByText('All'))
  expect(accept()).toBeNull()

  // The service doesn't know of the answer yet.
  await pull()
  await answer(2, [follower(1, true)])
  expect(accept()).toBeNull()

  await act(async () => network.sent.find(({ path }) => path.endsWith(CONFIRM))?.answer('offline'))
  await pull()
  await answer(3, [follower(1, true)])
  expect(accept()).toBeOnTheScreen()
})

test('a tab that loads late doesn’t bring back an answered request or an old follow state', async () => {
  Api.API_TOKEN = 'token'
  const status = { following: false, is_waiting: false, blocked: false }
  const late = [follower(1, true), follower(2)]
  network.plan({
    [CONFIRM]: { body: { data: status } },
    'api/v5/toggleFollow': { body: { data: { ...status, following: true } } },
    other: {},
  })
  await answer(0, late)
  await fireEvent.press(screen.getByText('Followers'))
  await fireEvent.press(screen.getByText('All'))
  await fireEvent.press(screen.getByText('Follow'))
  await fireEvent.press(screen.getByText('Accept'))
  expect(await screen.findByText('Following')).toBeOnTheScreen()
  await answer(1, late)
  await act(() => Api.get('other'))
  await fireEvent.press(screen.getByText('Followers'))
  expect(screen.getByText('Following')).toBeOnTheScreen()
  expect(screen.queryByText('Accept')).toBeNull()
})

test('a message reloads the tab on which the centre has opened, which then goes on with page 2', async () => {
  await answer(0, [follower(2)])
  await reachEnd()
  await answer(1, [follower(2), follower(1)], 2)
  await act(async () => {
    markChat(2)
    notifyChange('chat', 'now')
  })
  await answer(2, [follower(3, true), follower(2)])
  await reachEnd()
  expect(queries().slice(2)).toEqual([{ category: 'All' }, { category: 'All', page: '2' }])

  // Only the new follower has buttons to answer, though their row was another follower's before.
  expect(screen.getAllByText('Accept')).toHaveLength(1)
  expect(screen.getAllByText('Follow')).toHaveLength(1)
})

test('a message that arrives on another screen is loaded, and so read, only when the centre is entered', async () => {
  await answer(0, [follower(1)])
  scene.exit()
  await act(async () => {
    markChat(2)
    notifyChange('chat', 'now')
  })
  expect(asked()).toHaveLength(1)
  await act(async () => scene.enter())
  expect(asked()).toHaveLength(2)
})

test.each([
  ['marks new messages read while the centre is in view', () => {}, 0],
  ['leaves them unread below another scene', () => scene.exit(), 1],
  ['leaves them unread in the background', () => getAppState.mockReturnValue('background'), 1],
])('a further page that loads by itself %s', async (_, leave, unread) => {
  await answer(0, [follower(1)])
  leave()
  await act(async () => store.dispatch(setUnreadNotifications(1)))
  await reachEnd()
  expect(asked()).toHaveLength(2)
  expect(store.getState().chat.unreadedNotifications).toBe(unread)
})

test('a message that opens a category clears only that category’s count, and only once', async () => {
  const unread = () => store.getState().chat.unreadedNotifications
  await act(async () => store.dispatch(setUnreadNotifications(6)))
  await act(async () => {
    for (const category of [1, 2, 2]) store.dispatch(addUnreadNotifications(category))
  })
  await act(async () => {
    store.dispatch(setPositionAndTabIndexChat(2))
    scene.enter()
  })
  expect(unread()).toBe(7)
})

test('notifications of the same second with an empty message are all listed, and repeated ones only once', async () => {
  const news = ['First', 'Second', 'Third'].map((message) => ({
    category_id: 0,
    message: '',
    date: '2024-05-01 10:00:00',
    extra_data: { template: 'communication_text', message: `<p>${message}</p>` },
  }))
  await answer(0, news.slice(0, 2))
  await reachEnd()
  await answer(1, news.slice(1), 2)
  expect(screen.getAllByText(/^(First|Second|Third)$/).map(({ children }) => children[0])).toEqual([
    'First',
    'Second',
    'Third',
  ])
})

test('odd notifications show what can be read of them', async () => {
  const odd = [
    null,
    { category_id: 2, message: 'A like', extra_data: 5, from: 'Ada' },
    { category_id: 2, message: 'A follower', id_photo: 0, from: { name: {} } },
    { category_id: 1, message: 'A campaign', date: 7 },
    { category_id: 0, message: 'Old news [today] [here|', extra_data: { data: { links: {} } } },
    { category_id: 0, message: [], extra_data: { template: 'communication_multilink', message: 'Links', data: 7 } },
    { category_id: 9, message: 'Unknown' },
  ]
  await answer(0, odd, 1, null)
  for (const text of ['A like', 'A follower', 'A campaign', 'Old news [today] [here|', 'Links'])
    expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByText('Unknown')).toBeNull()
})
