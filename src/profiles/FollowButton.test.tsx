import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { updateFollowingStatus, userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { UserInfoBlock } from './UserInfoBlock'

const scenes = recordScenes()
const FOLLOW = 'api/v5/toggleFollow'
const none = { following: false, is_waiting: false, blocked: false }
const followed = { ...none, following: true }

/** As a list brings it: with a record of its own. */
const row = (status = none) => ({
  id: 7,
  name: 'noor',
  full_name: '',
  picture: '',
  user_level: 1,
  following_status: { ...status },
})

/** Two rows of one user, say in the lists of two photos' likers, and one more that comes into view by scrolling. */
const rows = (third?: ReturnType<typeof row>) => (
  <Provider store={store}>
    {[row(), row(), third].map(
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows never move
      (item, i) => item && <UserInfoBlock key={i} id={7} template="friend-entry" item={item} />,
    )}
  </Provider>
)

beforeEach(() => {
  Api.API_TOKEN = 'token'
  store.dispatch(userLogout())
})

test('a follow shows on every button of that user, also on rows that an older list shows only now', async () => {
  await render(rows())
  network.plan({ [FOLLOW]: { body: { data: followed } } })
  await fireEvent.press(screen.getAllByText('Follow')[0] as never)
  expect(await screen.findAllByText('Following')).toHaveLength(2)

  await screen.rerender(rows(row()))
  expect(screen.getAllByText('Following')).toHaveLength(3)

  await screen.rerender(rows())
  await screen.rerender(rows(row({ ...followed, is_waiting: true })))
  expect(screen.getAllByText('Waiting')).toHaveLength(3)

  // The list is reloaded, and its row stays.
  await screen.rerender(rows(row()))
  expect(screen.getAllByText('Follow')).toHaveLength(3)
})

test('a row that comes back into view tells nothing new', async () => {
  const listed = row()
  await render(rows(listed))
  for (const state of [{ ...none, is_waiting: true }, followed])
    await act(async () => void store.dispatch(updateFollowingStatus(state, 7)))
  await screen.rerender(rows())
  await screen.rerender(rows(listed))
  expect(screen.getAllByText('Following')).toHaveLength(3)
})

test.each([
  ['a refused follow', { status: 500 }],
  ['an answer that tells nothing', { body: {} }],
  ['an answer that tells something else', { body: { data: [] } }],
])('%s opens one popup', async (_, answer) => {
  await render(rows())
  network.plan({ [FOLLOW]: answer })
  await fireEvent.press(screen.getAllByText('Follow')[1] as never)
  await act(() => new Promise<void>(setImmediate))
  expect(scenes.calls.filter(([, key]) => key === 'message')).toHaveLength(1)
  expect(screen.getAllByText('Follow')).toHaveLength(2)
})

test('an answered request to follow isn’t asked again when its row comes back, but the next one is', async () => {
  const asking = row({ ...none, waiting: true } as never)
  await render(rows(asking))
  network.plan({ 'api/v5/confirmFollowerUser': { body: { data: none } } })
  await fireEvent.press(screen.getByText('Accept'))
  expect(screen.queryByText('Accept')).toBeNull()
  await screen.rerender(rows())
  await screen.rerender(rows(asking))
  expect(screen.queryByText('Accept')).toBeNull()

  // The list is reloaded, and somebody else has come to that place.
  await screen.rerender(rows(row({ ...none, waiting: true } as never)))
  expect(screen.getByText('Accept')).toBeOnTheScreen()
})
