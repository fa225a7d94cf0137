import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, render, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { MessageOptions } from '@/navigation/message'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { InviteFriend } from './InviteFriend'

const scenes = recordScenes()
const popup = () => scenes.calls.at(-1)?.[2] as MessageOptions

async function openWithout(parts?: Parameters<typeof aScene>[0]) {
  network.plan({ 'api/v5/getUserInviteFriendsInfo': 'offline' })
  const scene = aScene(parts)
  await render(
    <Provider store={store}>
      <InviteFriend scene={scene} />
    </Provider>,
  )
  await act(async () => scene.see(true))
  return scene
}

beforeEach(() => store.dispatch(userLogout()))
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a first load that fails can be tried again or left', async () => {
  const leave = jest.fn()
  await openWithout({ leave })
  await waitFor(() => expect(scenes.calls).toHaveLength(1))
  await act(async () => popup().onConfirm?.({ value: false, notShowMore: false }))
  await waitFor(() => expect(scenes.calls).toHaveLength(2))
  expect(network.sent).toHaveLength(2)
  popup().onCancel?.()
  expect(leave).toHaveBeenCalled()
})

test('the reload is offered only when nothing covers the scene', async () => {
  const scene = await openWithout()
  await act(async () => scene.see(false))
  await waitFor(() => expect(store.getState().inviteCode.error).toBe(true))
  await act(async () => jest.advanceTimersByTime(1000))
  expect(scenes.calls).toEqual([])
  await act(async () => scene.see(true))
  expect(popup().onConfirm).toBeDefined()
  await act(async () => scene.see(true))
  expect(scenes.calls).toHaveLength(1)
})
