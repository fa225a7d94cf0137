import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { VerifySocial } from './VerifySocial'

recordScenes()
const VERIFY = 'api/users/tikTokProfile/verifying'

let goBack: () => boolean

const open = () => {
  const params = { subtitleSecondStepPlaceholder: 'Link', campaign: null } as VerifySocialParams
  const scene = aScene({
    onBack(handler) {
      goBack = handler
      return () => {}
    },
  })
  return render(<VerifySocial {...params} scene={scene} />)
}
async function paste(link: string) {
  await fireEvent.press(screen.getByText(Strings.label_paste_link))
  await fireEvent.changeText(await screen.findByPlaceholderText('Link'), link)
}
const search = () => fireEvent.press(screen.getByText(Strings.label_search_video))
const answer = (answered: Parameters<(typeof network.sent)[number]['answer']>[0]) =>
  act(async () => {
    network.sent[0]?.answer(answered)
    await new Promise(setImmediate)
  })

test.each([
  ['shown to the user who has sent it', 1, 'p.jpg'],
  ['not shown to the next user', 2, undefined],
])('a verified video is %s', async (_case, userId, shown) => {
  store.dispatch(userLogout())
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ [VERIFY]: 'hold' })
  await open()
  await paste('https://example.com/video')
  await search()
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  await answer({ body: { data: { preview_url: 'p.jpg' } } })
  expect(store.getState().uploadContent.lastCompleted?.photo).toBe(shown)
})

test('a refusal that arrives after the user has gone back is not shown for the next link', async () => {
  network.plan({ [VERIFY]: 'hold' })
  await open()
  await paste('https://example.com/old')
  await search()
  await act(async () => void goBack())
  await paste('https://example.com/new')
  await answer({ status: 400, body: { message: 'We can’t find this video.' } })
  expect(screen.queryByText('We can’t find this video.')).toBeNull()
  expect(screen.getByText(Strings.label_search_video)).toBeEnabled()
})

test('a link that the service has not checked can be sent again', async () => {
  network.plan({ [VERIFY]: { status: 503, body: { message: 'reason_server_maintenance' } } })
  await open()
  await paste('https://example.com/video')
  await search()
  expect(screen.queryByText('reason_server_maintenance')).toBeNull()
  expect(screen.getByText(Strings.label_search_video)).toBeEnabled()
})
