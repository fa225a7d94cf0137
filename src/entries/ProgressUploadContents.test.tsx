import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { openFavourites, postPhoto, postWaitingUploads, userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { UploadContentEntry } from '@/store/uploadContent'
import { ProgressUploadContents } from './ProgressUploadContents'

const scenes = recordScenes()
Api.API_TOKEN = 'token'
const PATH = 'api/v5/postPhoto'

function anEntry(campaign_id: number) {
  const file = new File(Paths.cache, `${campaign_id}.jpg`)
  file.write('picture')
  return { photo: file.uri, campaign_id, title: 'Campaign', isVideo: false } as UploadContentEntry
}

beforeEach(() => store.dispatch(userLogout()))
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const popups = () => scenes.calls.filter(([, key]) => key === 'message').map(([, , options]) => options)

test('several uploads end independently, and each refusal opens one popup', async () => {
  await render(
    <Provider store={store}>
      <ProgressUploadContents />
    </Provider>,
  )
  network.plan({ [PATH]: 'hold' })
  await act(() => {
    for (const id of [1, 2, 3]) store.dispatch(postPhoto(anEntry(id)))
  })
  await pass(100)
  const answer = async (campaign: number, answer: Answer) => {
    const request = network.sent.find(({ query }) => query.join(' ').includes(`campaign_id,${campaign}`))
    await act(() => request?.answer(answer))
    await pass(1000)
  }

  await answer(1, { body: { data: { result: 2, photo_id: 9 } } })
  await answer(2, { status: 403, body: { data: ['photo_rejected_closed'] } })
  expect(popups()).toEqual([expect.objectContaining({ message: expect.stringContaining('closed') })])
  expect(screen.getByText('Upload error, please try again later')).toBeTruthy()

  await act(() => store.dispatch(openFavourites('Added', true)))
  expect(screen.getByText('Added')).toBeTruthy()
  await pass(3000)
  expect(screen.queryByText('Added')).toBeNull()
  expect(screen.getByText('Upload error, please try again later')).toBeTruthy()

  await answer(3, { status: 403, body: { data: ['no_such_key'] } })
  expect(popups()).toHaveLength(2)
})

test('a failed upload that is closed comes back after the next start; closed again, it is gone', async () => {
  const startApp = () => {
    store.dispatch(userLogout())
    return render(
      <Provider store={store}>
        <ProgressUploadContents />
      </Provider>,
    )
  }
  const failed = () => screen.queryAllByText('Upload error, please try again later').length
  const close = async () => {
    await fireEvent.press(screen.getAllByLabelText('Close')[0] as never)
    await pass(1000)
  }

  await startApp()
  network.plan({ [PATH]: 'offline' })
  await act(() => {
    for (const id of [1, 2]) store.dispatch(postPhoto(anEntry(id)))
  })
  await pass(100)
  expect(failed()).toBe(2)
  await close()
  expect(failed()).toBe(1)
  await screen.unmount()

  // The first one is closed for the second time, then the other one for the first and the second time.
  for (const expected of [2, 1, 1, 0]) {
    await startApp()
    await act(() => store.dispatch(postWaitingUploads()))
    await pass(100)
    expect(failed()).toBe(expected)
    if (expected) await close()
    await screen.unmount()
  }
})

test('a refused upload stays, with an error popup, if the check before its retry fails', async () => {
  await render(
    <Provider store={store}>
      <ProgressUploadContents />
    </Provider>,
  )
  network.plan({ [PATH]: { status: 403 }, 'api/campaigns/1/canUserParticipate': 'offline' })
  await act(() => store.dispatch(postPhoto(anEntry(1))))
  await fireEvent.press(screen.getByLabelText('Try again'))
  await pass(1000)
  expect(popups()).toMatchObject([{ title: 'Oops!' }])
  expect(screen.getByText('Upload error, please try again later')).toBeTruthy()
})

test('an accepted upload shows the service’s notification once no upload is left in the banner', async () => {
  await render(
    <Provider store={store}>
      <ProgressUploadContents />
    </Provider>,
  )
  const data = { result: 2, photo_id: 9, message_in_approval: 'Wait for it', has_to_show_notification: true }
  network.plan({ [PATH]: { body: { data } } })
  await act(() => store.dispatch(postPhoto(anEntry(1))))
  expect(store.getState().pushNotification).toMatchObject({
    show: true,
    data: { message: 'Wait for it', data: { popup: { photo: { id: 9, approved: 0 }, campaign: { id: 1 } } } },
  })
})

test('the next user neither sees nor sends another user’s failed uploads', async () => {
  const signIn = (id: number | null) => act(() => GlobalState.set({ [GLOBAL_USER_ID]: id }))
  await render(
    <Provider store={store}>
      <ProgressUploadContents />
    </Provider>,
  )
  const failed = () => screen.queryAllByText('Upload error, please try again later').length
  network.plan({ [PATH]: 'offline' })
  await signIn(1)
  await act(() => store.dispatch(postPhoto(anEntry(1))))
  await pass(100)
  expect(failed()).toBe(1)
  await signIn(2)
  await pass(1000)
  expect(failed()).toBe(0)
  await signIn(null)
})

test.each<[string, Answer]>([
  ['refused', { status: 403, body: { data: ['photo_rejected_closed'] } }],
  ['accepted', { body: { data: { result: 2, photo_id: 9, has_to_show_notification: true } } }],
])('the next user isn’t notified that another user’s upload was %s', async (_, answer) => {
  const signIn = (id: number | null) => act(() => GlobalState.set({ [GLOBAL_USER_ID]: id }))
  await render(
    <Provider store={store}>
      <ProgressUploadContents />
    </Provider>,
  )
  network.plan({ [PATH]: 'hold' })
  await signIn(1)
  await act(() => void store.dispatch(postPhoto(anEntry(1))))
  await pass(100)
  await signIn(2)
  await act(() => network.sent[0]?.answer(answer))
  await pass(1000)
  expect(popups()).toEqual([])
  expect(store.getState().pushNotification.show).toBe(false)
  await signIn(null)
})
