import { aCampaign } from '@service/builders'
import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Api } from '@/api/Api'
import { UserDataStorage } from '@/session/UserDataStorage'
import { MatchVoting } from './MatchVoting'

const MATCH = 'api/match-photos/match/7'
const scenes = recordScenes()
const campaign = aCampaign({ id: 7 })
const pair = (id: number): Answer => {
  const photo = (photoId: number) => ({ photoId, picture: `https://x.example/${photoId}.jpg` })
  return { body: { data: { matchPhotoOne: photo(id), matchPhotoTwo: photo(id + 1), remainingShuffles: 6 } } }
}
const sent = () => network.sent.map(({ path }) => path)

beforeEach(() => {
  Api.API_TOKEN = 'token'
})

async function tap(photo: Parameters<typeof fireEvent>[0]) {
  await fireEvent(photo, 'responderGrant', { nativeEvent: {} })
  await fireEvent(photo, 'responderRelease', { nativeEvent: {} })
}

/** Renders a page of the challenges feed with photos 1 and 2, and votes for the first. */
async function vote(answer: Answer | 'hold', next: Answer = pair(3)) {
  const toggleVoteErrorCallback = jest.fn()
  network.plan({ [MATCH]: pair(1), 'api/match-photos/vote/1/against/2': answer })
  await render(<MatchVoting campaign={campaign} noHeader toggleVoteErrorCallback={toggleVoteErrorCallback} />)
  const first = await screen.findByTestId('match-1')
  network.plan({ [MATCH]: next })
  await tap(first)
  await tap(first)
  await waitFor(() => expect(sent()).toContain('api/match-photos/vote/1/against/2'))
  return toggleVoteErrorCallback
}

test.each([
  ['ends the votes', { status: 403, body: { message: 'over' } }, 1, undefined],
  ['offers what the service says', { status: 403, body: { message: 'City?', showConfirmButton: true } }, 0, 'City?'],
  ['changes nothing when the service has failed', { status: 500 }, 0, 'An error has occurred.'],
  ['changes nothing without an answer', 'offline', 0, 'An error has occurred.'],
] as const)('a vote that isn’t accepted %s', async (_, answer, ends, message) => {
  const onEnd = await vote(answer)
  await waitFor(() => expect(onEnd.mock.calls.length + scenes.calls.length).toBe(1))
  expect(onEnd).toHaveBeenCalledTimes(ends)
  if (message) expect(scenes.calls).toEqual([['push', 'message', expect.objectContaining({ message })]])
  expect(screen.getByTestId('match-1')).toBeTruthy()
})

test.each<[string, Answer]>([
  ['can’t be fetched', 'offline'],
  ['is none', { body: { data: null } }],
  ['has one photo', { body: { data: { matchPhotoOne: { photoId: 3, picture: '3.jpg' }, matchPhotoTwo: 'none' } } }],
])('a pair that %s after a vote can be loaded again, without using a skip', async (_, answer) => {
  await vote({ body: { data: {} } }, answer)
  await waitFor(() => expect(scenes.calls).toHaveLength(1))
  expect(screen.queryByTestId('match-1')).toBeNull()
  network.plan({ [MATCH]: pair(5) })
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Update' })))
  expect(await screen.findByTestId('match-5')).toBeTruthy()
  expect(sent().filter((path) => path !== MATCH)).toEqual(['api/match-photos/vote/1/against/2'])
})

test('a vote that is refused after its screen was left still shows the error', async () => {
  await vote('hold')
  await screen.unmount()
  network.sent.at(-1)?.answer({ status: 403, body: { message: 'Too late!' } })
  await waitFor(() =>
    expect(scenes.calls).toEqual([['push', 'message', expect.objectContaining({ message: 'Too late!' })]]),
  )
})

test.each([
  ['enlarges the photo', 'nothing', ['imageFullScreen']],
  ['that a skip follows does nothing', 'Skip', []],
  ['just before the match is closed does nothing', 'close', []],
])('a tap %s', async (_, next, opened) => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] })
  network.plan({ [MATCH]: pair(1), 'api/match-photos/vote/1/against/2': 'hold' })
  await render(<MatchVoting campaign={campaign} scene={aScene()} />)
  scenes.current = 'matchVoting'
  await tap(await screen.findByTestId('match-1'))
  if (next === 'Skip') await fireEvent.press(screen.getByText('Skip'))
  if (next === 'close') scenes.current = '_campaignsList' // the match is still animating out
  await act(async () => jest.advanceTimersByTime(1000))
  expect(scenes.calls.map(([, scene]) => scene)).toEqual(opened)
  expect(sent()).toHaveLength(next === 'Skip' ? 2 : 1)
})

test('the fifth round explains how to report a photo, and no other', async () => {
  await UserDataStorage.setData(null)
  network.plan({ [MATCH]: pair(1) })
  const explained: boolean[] = []
  for (let round = 1; round <= 6; round++) {
    const view = await render(<MatchVoting campaign={campaign} scene={aScene()} />)
    await screen.findByTestId('match-1')
    explained.push(!!screen.queryByText('Do you want to report a photo?'))
    await view.unmount()
  }
  expect(explained).toEqual([false, false, false, false, true, false])
})

test('once no skip is left the button skips nothing', async () => {
  const none = { body: { data: { ...(pair(1) as { body: { data: object } }).body.data, remainingShuffles: 0 } } }
  network.plan({ [MATCH]: none })
  await render(<MatchVoting campaign={campaign} scene={aScene()} />)
  await screen.findByTestId('match-1')
  await fireEvent.press(screen.getByText('Skip'))
  expect(sent()).toEqual([MATCH])
})
