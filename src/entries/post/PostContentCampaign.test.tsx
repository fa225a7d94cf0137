import AsyncStorage from '@react-native-async-storage/async-storage'
import { aCampaign } from '@service/builders'
import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Directory, File, Paths } from 'expo-file-system'
import { Provider } from 'react-redux'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { MessageOptions } from '@/navigation/message'
import { UserDataStorage } from '@/session/UserDataStorage'
import { photoPermission } from '@/session/unsavedSettings'
import { updateSettings, userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { PostContentCampaign } from './PostContentCampaign'

const scenes = recordScenes()
beforeEach(() => store.dispatch(userLogout()))

test.each([
  ['second-generation challenge', true, [Strings.label_post_content_social_score_3]],
  ['campaign approved by moderators', false, [Strings.text_approved_campaign_2]],
])('a %s shows only its own note on quality', async (_, isChallengeVersion2, shown) => {
  await render(
    <Provider store={store}>
      <PostContentCampaign
        campaign={aCampaign({ isApprovedCampaign: true, isChallengeVersion2 })}
        url=""
        scene={aScene()}
      />
    </Provider>,
  )
  const notes = [Strings.text_approved_campaign_2, Strings.label_post_content_social_score_3]
  expect(notes.filter((note) => screen.queryByText(note))).toEqual(shown)
})

test.each([
  ['that asks for it, by a user who allows it', true, true, '1'],
  ['that asks for it, by a user who does not', true, false, '0'],
  ['that does not ask, by a user who usually allows it', false, true, '0'],
])('the use of a photo in a campaign %s', async (_, salable, quelvor_photo_permission, sent) => {
  await UserDataStorage.setData({ quelvor_photo_permission })
  const photo = new File(Paths.cache, 'photo.jpg')
  photo.write('picture')
  await render(
    <Provider store={store}>
      <PostContentCampaign campaign={aCampaign({ salable })} url={photo.uri} scene={aScene()} />
    </Provider>,
  )
  const send = () => screen.getByRole('button', { name: 'Send now' })
  await waitFor(() => expect(send()).toBeEnabled())
  await fireEvent.press(send())
  await waitFor(() => expect(network.sent.map(({ path }) => path)).toContain('api/v5/postPhoto'))
  expect(network.sent.map(({ query }) => Object.fromEntries(query).salable)).toEqual([sent])
})

test.each([
  ['which gets no answer, goes with the next save', 'timeout' as const, true, 'true'],
  ['which is refused, is undone', { status: 500 }, false, undefined],
])('a new default for the use of photos, %s', async (_, answer, isAllowed, sentLater) => {
  const SAVE = 'api/v5/saveSettings'
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  await UserDataStorage.setData({ user_id: 1, quelvor_photo_permission: false })
  network.plan({ [SAVE]: answer })
  await render(
    <Provider store={store}>
      <PostContentCampaign campaign={aCampaign({ salable: true })} url="" scene={aScene()} />
    </Provider>,
  )
  await fireEvent(screen.getByLabelText(Strings.label_quelvor_photo_usage), 'valueChange', true)
  await fireEvent.press(screen.getByText(Strings.text_want_to_update_settigns))
  const question = scenes.calls.at(-1)?.[2] as MessageOptions
  await act(async () => {
    question.onConfirm?.({ value: false, notShowMore: false })
    await new Promise(setImmediate)
  })
  expect(photoPermission()).toBe(isAllowed)

  network.plan({ [SAVE]: { body: { data: {} } } })
  await store.dispatch(updateSettings({ public_profile: false }))
  const saves = network.sent.filter(({ path }) => path === SAVE).map(({ query }) => Object.fromEntries(query))
  expect(saves.map((save) => save.quelvor_photo_permission)).toEqual(['true', sentLater])
})

test.each([
  ['left before its copy is made', false, false, 0],
  ['left afterwards', true, false, 0],
  ['sent', true, true, 1],
])('no unneeded copy is left of a photo that is %s', async (_, isAwaited, isSent, left) => {
  const copies = new Directory(Paths.document, 'uploads')
  if (copies.exists) copies.delete()
  network.plan({ 'api/v5/postPhoto': 'hold' })
  const photo = new File(Paths.cache, 'photo.jpg')
  photo.write('picture')
  await render(
    <Provider store={store}>
      <PostContentCampaign campaign={aCampaign()} url={photo.uri} scene={aScene()} />
    </Provider>,
  )
  const send = screen.getByRole('button', { name: 'Send now' })
  if (isAwaited) await waitFor(() => expect(send).toBeEnabled())
  if (isSent) await fireEvent.press(send)
  await screen.unmount()
  await act(async () => {})
  await waitFor(() => expect(copies.exists && copies.list()).toHaveLength(left))
})

test('a caption is kept for the next visit, but doesn’t replace newly typed text', async () => {
  const campaign = aCampaign({ hashtags: ['#one', '#two'] })
  const open = () =>
    render(
      <Provider store={store}>
        <PostContentCampaign campaign={campaign} url="" scene={aScene()} />
      </Provider>,
    )
  await open()
  await fireEvent.changeText(screen.getByDisplayValue('#one #two'), 'Kept')
  await screen.unmount()
  await open()
  await fireEvent.changeText(await screen.findByDisplayValue('Kept'), 'Kept, too')
  await screen.unmount()

  let read = (_: string) => {}
  jest.mocked(AsyncStorage.getItem).mockImplementationOnce(() => new Promise((resolve) => (read = resolve)))
  await open()
  await fireEvent.changeText(screen.getByDisplayValue('#one #two'), 'Typed')
  await act(async () => read('Kept, too'))
  expect(screen.getByDisplayValue('Typed')).toBeTruthy()
})
