import { act, render, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { type MessageOptions, notePopup } from '@/navigation/message'
import { createAppStore } from '@/store/store'
import { network } from '../../scripts/jest/network'
import { aScene, recordScenes } from '../../scripts/jest/scenes'
import { InviteFriend } from './InviteFriend'

const scenes = recordScenes()
const popup = () => scenes.calls.at(-1)?.[2] as MessageOptions

async function openWithout(parts: Parameters<typeof aScene>[0]) {
  network.plan({ 'api/v5/getUserInviteFriendsInfo': 'offline' })
  await render(
    <Provider store={createAppStore()}>
      <InviteFriend scene={aScene(parts)} />
    </Provider>,
  )
}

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

test('the reload is offered after a popup that tells more', async () => {
  const forget = notePopup()
  const onSight = jest.fn()
  await openWithout({ onSight })
  await waitFor(() => expect(onSight).toHaveBeenCalled())
  expect(scenes.calls).toEqual([])
  forget()
  onSight.mock.lastCall[0](true)
  expect(popup().onConfirm).toBeDefined()
})
