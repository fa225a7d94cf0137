import { act, render, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { MessageOptions } from '@/core/message'
import { createAppStore } from '@/store/store'
import { network } from '../../scripts/jest/network'
import { aScene, recordScenes } from '../../scripts/jest/scenes'
import { InviteFriend } from './InviteFriend'

const scenes = recordScenes()
const popup = () => scenes.calls.at(-1)?.[2] as MessageOptions

test('a first load that fails can be tried again or left', async () => {
  network.plan({ 'api/v5/getUserInviteFriendsInfo': 'offline' })
  const leave = jest.fn()
  await render(
    <Provider store={createAppStore()}>
      <InviteFriend scene={aScene({ leave })} />
    </Provider>,
  )
  await waitFor(() => expect(scenes.calls).toHaveLength(1))
  await act(async () => popup().onConfirm?.({ value: false, notShowMore: false }))
  await waitFor(() => expect(scenes.calls).toHaveLength(2))
  expect(network.sent).toHaveLength(2)
  popup().onCancel?.()
  expect(leave).toHaveBeenCalled()
})
