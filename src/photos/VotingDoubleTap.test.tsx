import { aPhoto } from '@service/builders'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { MessageOptions } from '@/navigation/message'
import { footerOf } from './PhotoService'
import { VotingDoubleTap } from './VotingDoubleTap'

const scenes = recordScenes()
const photo = aPhoto({ id: 5, userId: 11 })

async function doubleTap(showVote = false) {
  await render(
    <VotingDoubleTap photo={photo} showVote={showVote}>
      <Text>picture</Text>
    </VotingDoubleTap>,
  )
  const touch = { nativeEvent: { locationX: 10, locationY: 10 } }
  for (let i = 0; i < 2; i++) {
    await fireEvent(screen.getByText('picture'), 'responderGrant', touch)
    await fireEvent(screen.getByText('picture'), 'responderRelease', touch)
  }
}

beforeEach(() => GlobalState.forgetUser())

test.each([
  ['a guest', null, false],
  ['the author', 11, false],
  ['anyone else', 1, true],
])('a double tap by %s', async (_, viewer, gives) => {
  GlobalState.set({ [GLOBAL_USER_ID]: viewer })
  await doubleTap()
  expect(network.sent).toHaveLength(gives ? 1 : 0)
  expect(footerOf(photo).hasLiked).toBe(gives)
})

test('a refused vote leads to what the service asks for first', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  const refusal = { title: 'Wait', message: 'Who are you?', showConfirmButton: true, confirmText: 'Tell' }
  network.plan({ 'api/match-photos/vote/5': { status: 400, body: { ...refusal, redirectTo: 'accountSection' } } })
  await doubleTap(true)
  await scenes.until('push')
  const popup = scenes.calls[0]?.[2] as MessageOptions
  expect(popup).toMatchObject(refusal)
  popup.onConfirm?.({ value: false, notShowMore: false })
  expect(scenes.calls[1]).toEqual(['push', 'accountSection'])
  expect(footerOf(photo).hasVoted).toBe(false)
})
