import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { VerifySocial } from './VerifySocial'

recordScenes()
const VERIFY = 'api/users/tikTokProfile/verifying'

test.each([
  ['told to who has sent it', 1, 'p.jpg'],
  ['none of the next user’s', 2, undefined],
])('a verified video is %s', async (_case, userId, told) => {
  store.dispatch(userLogout())
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ [VERIFY]: 'hold' })
  await render(
    <VerifySocial
      {...({ subtitleSecondStepPlaceholder: 'Link', campaign: null } as VerifySocialParams)}
      scene={aScene()}
    />,
  )
  await fireEvent.press(screen.getByText(Strings.label_paste_link))
  await fireEvent.changeText(await screen.findByPlaceholderText('Link'), 'https://example.com/video')
  const verified = fireEvent.press(screen.getByText(Strings.label_search_video))
  while (!network.sent.length) await new Promise(setImmediate)
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  network.sent[0]?.answer({ body: { data: { preview_url: 'p.jpg' } } })
  await verified
  expect(store.getState().uploadContent.lastCompleted?.photo).toBe(told)
})
