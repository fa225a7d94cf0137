import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { consumeChange } from '@/navigation/changes'
import type { MessageOptions } from '@/navigation/message'
import { hidePushNotification, showPushNotification, userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { WorkflowPhoto } from './WorkflowPhoto'

const scenes = recordScenes()

const leave = jest.fn()
const scene = aScene({ leave })
const workflowOf = (id: number, random = id) => (
  <Provider store={store}>
    <WorkflowPhoto photo={{ id }} campaign={{ id: 7 }} random={random} scene={scene} />
  </Provider>
)

const answer = async (request: number, id: number, type = 'in_approval') => {
  const popup = { type, photo: { id, message: `Entry ${id}` }, campaign: { id: 7, title: 'Still Water' } }
  await act(async () => network.sent[request]?.answer({ body: { data: { popup } } }))
}
const isShown = (text: string) => screen.queryByText(text) !== null

beforeEach(() => {
  leave.mockClear()
  store.dispatch(userLogout())
  network.plan({ 'api/v5/getPopupInfo': 'hold' })
})

test('of several entries, only the last opened one is shown', async () => {
  const { rerender } = await render(workflowOf(1))
  await answer(0, 1)
  expect(isShown('Entry 1')).toBe(true)

  await rerender(workflowOf(2))
  expect(isShown('Entry 1')).toBe(false)
  await rerender(workflowOf(3))
  await answer(2, 3)
  await answer(1, 2)
  expect([isShown('Entry 2'), isShown('Entry 3')]).toEqual([false, true])
})

test('only news about this entry reloads it', async () => {
  await render(workflowOf(1))
  await answer(0, 1)
  const news = (id: number) =>
    act(() => {
      store.dispatch(showPushNotification({ data: { popup: { photo: { id, picture: '', approved: 6 } } } }))
    })
  await news(2)
  expect(network.sent).toHaveLength(1)
  await act(() => {
    store.dispatch(hidePushNotification())
  })
  await news(1)
  expect(network.sent).toHaveLength(2)
  expect(consumeChange('userProfilePhotos')).toBe(true)
  await answer(1, 1, 'searching_photo')
  expect(isShown('Photo publication in verifying status')).toBe(true)

  // The banner is still open.
  await news(1)
  expect(network.sent).toHaveLength(3)
})

test.each<[string, Answer]>([
  ['fails', 'offline'],
  ['brings none', { body: { data: null } }],
])('an entry stays on the screen when its reload %s', async (_case, reply) => {
  await render(workflowOf(1))
  await answer(0, 1)
  await act(() => {
    store.dispatch(showPushNotification({ data: { popup: { photo: { id: 1, picture: '', approved: 6 } } } }))
  })
  await act(async () => network.sent[1]?.answer(reply))
  expect([isShown('Entry 1'), isShown('Try again')]).toEqual([true, false])
})

test.each([
  ['closes its scene, once', 1, 1],
  ['keeps the scene open if it shows another entry by then', 2, 0],
])('an entry that is deleted %s', async (_, shown, closed) => {
  network.plan({ 'api/v5/removePhotoWaiting': 'hold' })
  const { rerender } = await render(workflowOf(1))
  await answer(0, 1)
  const pressDelete = () => fireEvent.press(screen.getByRole('button', { name: 'Delete' }))
  await pressDelete()
  const [, , question] = scenes.calls[0] as [string, string, MessageOptions]
  const button = question.customContent?.() as ReactElement<{ onPress(): void }> | undefined
  await act(async () => button?.props.onPress())
  await act(async () => button?.props.onPress())
  if (shown !== 1) await rerender(workflowOf(shown))
  const requests = network.sent.filter(({ path }) => path === 'api/v5/removePhotoWaiting')
  expect(requests).toHaveLength(1)
  await act(async () => requests[0]?.answer({ body: { data: { result: 1 } } }))
  expect(store.getState().uploadContent.template).toBe('removed_photo')
  expect(leave).toHaveBeenCalledTimes(closed)
})
