import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { photoItemsOf } from '@/photos/photoItemsOf'
import { updateFollowingStatus, userLogout } from '@/store/ActionCreators'
import { readFollowStatus } from '@/store/otherProfile'
import { store } from '@/store/store'
import { FollowButton } from './FollowButton'
import { followStatusOf } from './followStatus'
import { UserInfoBlock } from './UserInfoBlock'

const scenes = recordScenes()
const FOLLOW = 'api/v5/toggleFollow'
const none = { following: false, is_waiting: false, blocked: false }
const followed = { ...none, following: true }

/** A row of a list that has just been loaded. */
function row(status = none) {
  Api.lastAnswered = ++Api.lastRequest
  return { id: 7, name: 'noor', full_name: '', picture: '', user_level: 1, following_status: readFollowStatus(status) }
}

let two: ReturnType<typeof row>[]

/** Two rows of the same user, and optionally a third one, as if it were scrolled into view. */
const rows = (third?: ReturnType<typeof row>) => (
  <Provider store={store}>
    {[...two, third].map(
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows never move
      (item, i) => item && <UserInfoBlock key={i} id={7} template="friend-entry" item={item} />,
    )}
  </Provider>
)

beforeEach(() => {
  Api.API_TOKEN = 'token'
  store.dispatch(userLogout())
  two = [row(), row()]
})

test('a follow shows on all buttons of that user, even on rows of an older list that are rendered later', async () => {
  await render(rows())
  network.plan({ [FOLLOW]: 'hold' })
  await fireEvent.press(screen.getAllByText('Follow')[0] as never)
  const older = row()
  network.sent[0]?.answer({ body: { data: followed } })
  expect(await screen.findAllByText('Following')).toHaveLength(2)

  await screen.rerender(rows(older))
  expect(screen.getAllByText('Following')).toHaveLength(3)

  await screen.rerender(rows())
  await screen.rerender(rows(row({ ...followed, is_waiting: true })))
  expect(screen.getAllByText('Waiting')).toHaveLength(3)

  // The list is reloaded, and its row stays.
  await screen.rerender(rows(row()))
  expect(screen.getAllByText('Follow')).toHaveLength(3)
})

test('a press on another of the user’s buttons while a follow is pending doesn’t unfollow', async () => {
  await render(rows())
  network.plan({ [FOLLOW]: 'hold' })
  for (const button of screen.getAllByRole('button', { name: 'Follow' })) await fireEvent.press(button)
  expect(network.sent).toHaveLength(1)
})

test('a row that comes back into view doesn’t bring back its old state', async () => {
  const listed = row()
  await render(rows(listed))
  for (const state of [{ ...none, is_waiting: true }, followed])
    await act(async () => void store.dispatch(updateFollowingStatus(row(state).following_status ?? none, 7)))
  await screen.rerender(rows())
  await screen.rerender(rows(listed))
  expect(screen.getAllByText('Following')).toHaveLength(3)
})

test('a photo that is rendered late doesn’t bring back an old follow state of its author', async () => {
  const [photo] = photoItemsOf([{ photo: { id: 1 }, user: { id: 7 } }])
  const { following_status: newer } = row(followed)
  row() // other answers come before the photo is seen
  await render(
    <Provider store={store}>
      <FollowButton id={7} template="profile" followData={newer} />
      <FollowButton id={7} template="photo-card" followData={photo?.user && followStatusOf(photo.user)} />
    </Provider>,
  )
  expect(screen.getAllByText('Following')).toHaveLength(2)
})

test.each([
  ['a refused follow', { status: 500 }],
  ['an empty answer', { body: {} }],
  ['an answer of another kind', { body: { data: [] } }],
])('%s opens one popup', async (_, answer) => {
  await render(rows())
  network.plan({ [FOLLOW]: answer })
  await fireEvent.press(screen.getAllByText('Follow')[1] as never)
  await act(() => new Promise<void>(setImmediate))
  expect(scenes.calls.filter(([, key]) => key === 'message')).toHaveLength(1)
  expect(screen.getAllByText('Follow')).toHaveLength(2)
})

const asked = { ...none, is_waiting: true }
const STATE = 'api/v5/getFollowingStatus'

test.each([
  ['a follow that counts', none, followed, 'Following', []],
  ['a private profile’s follow that counts', none, asked, 'Waiting', []],
  ['a follow that doesn’t count', none, none, 'Following', [FOLLOW]],
  ['an unfollow that counts', followed, none, 'Follow', []],
  ['an unfollow that doesn’t count', followed, followed, 'Follow', [FOLLOW]],
])('after a lost answer, the next press never undoes %s', async (_, shown, real, label, sent) => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] })
  two = [row(shown), row(shown)]
  await render(rows())
  const press = async () => {
    network.sent = []
    jest.advanceTimersByTime(5000) // a second press at once would be ignored
    await fireEvent.press(screen.getAllByRole('button', { name: /^(Follow|Waiting)/ })[0] as never)
    await act(() => new Promise<void>(setImmediate))
    return network.sent.map(({ path }) => path)
  }
  network.plan({ [FOLLOW]: 'timeout', [STATE]: 'offline' })
  expect(await press()).toEqual([FOLLOW])
  expect(await press()).toEqual([STATE])
  network.plan({ [STATE]: { body: { data: [] } } })
  expect(await press()).toEqual([STATE])

  network.plan({ [STATE]: { body: { data: real } }, [FOLLOW]: { body: { data: shown === none ? followed : none } } })
  expect(await press()).toEqual([STATE, ...sent])
  expect(screen.getAllByText(label)).toHaveLength(2)
  expect(await press()).toEqual([FOLLOW])
  jest.useRealTimers()
})

test('a list that was loaded after a lost answer shows whether the follow counts', async () => {
  await render(rows())
  network.plan({ [FOLLOW]: 'timeout' })
  await fireEvent.press(screen.getAllByText('Follow')[0] as never)
  await screen.rerender(rows(row(followed)))
  network.plan({ [FOLLOW]: { body: { data: none } } })
  await fireEvent.press(screen.getAllByText('Following')[1] as never)
  expect(await screen.findAllByText('Follow')).toHaveLength(3)
  expect(network.sent.map(({ path }) => path)).toEqual([FOLLOW, FOLLOW])
})

test('an accepted follow request isn’t shown again when its row comes back, but a new one is', async () => {
  const asking = row({ ...none, waiting: true } as never)
  await render(rows(asking))
  network.plan({ 'api/v5/confirmFollowerUser': { body: { data: none } } })
  await fireEvent.press(screen.getByText('Accept'))
  expect(network.sent.at(-1)?.query).toContainEqual(['confirm', '0'])
  expect(screen.queryByText('Accept')).toBeNull()
  await screen.rerender(rows())
  await screen.rerender(rows(asking))
  expect(screen.queryByText('Accept')).toBeNull()

  // The list is reloaded and contains a new request.
  await screen.rerender(rows(row({ ...none, waiting: true } as never)))
  expect(screen.getByText('Accept')).toBeOnTheScreen()
})
