import { aCampaign, aPhoto } from '@service/builders'
import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GlobalState } from '@/core/GlobalState'
import { setLiked } from '../likesAndVotes'
import { footerOf } from '../PhotoService'
import { ReportPhoto } from './ReportPhoto'

const scenes = recordScenes()
const photo = aPhoto({ id: 5 })
const press = (text: string) => fireEvent.press(screen.getByText(text))
const open = () => render(<ReportPhoto photo={photo} campaign={aCampaign()} scene={aScene()} />)
const reported = () =>
  Object.fromEntries(network.sent.find(({ path }) => path === 'api/photos/5/reported')?.query ?? [])
const reportButton = () => screen.getByRole('button', { name: 'Report' })

beforeEach(() => GlobalState.forgetUser())

test('a report can be sent without details, and keeps a star given since', async () => {
  await open()
  setLiked(photo, true)
  await press('It has inappropriate content')
  await fireEvent.press(reportButton())
  expect(await screen.findByText('Thanks for reporting.')).toBeTruthy()
  expect(reported()).toEqual({ select_value: 'INADEQUATE_CONTENT' })
  expect(footerOf(photo)).toMatchObject({ hasReported: true, hasLiked: true })
})

test('details are required after their page was opened, and always for a broken rule', async () => {
  const isOpen = async () => {
    network.reset()
    await fireEvent.press(reportButton())
    return network.sent.length > 0
  }
  await open()
  expect(await isOpen()).toBe(false)
  await press(/respect the/ as never)
  expect(await isOpen()).toBe(false)
  await press('Report a rule')
  await press('Take the photo yourself')
  await press('Take the photo yourself')
  expect(await isOpen()).toBe(false)
})

test('the chosen real author stays, even if an earlier search answers late', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] })
  network.plan({ 'api/feed/search': 'hold' })
  await open()
  await press('It has been stolen from another user')
  await press('Select a user')
  const type = async (text: string) => {
    await fireEvent.changeText(screen.getByPlaceholderText('Select the user'), text)
    await act(async () => jest.advanceTimersByTime(300))
  }
  const searches = () => network.sent.filter(({ path }) => path === 'api/feed/search')
  const answer = (search: number, id: number, title: string) =>
    act(async () => searches()[search]?.answer({ body: { data: [{ id, title }] } }))
  await type('mi')
  await type('mil')
  await answer(1, 36, 'milo')
  await answer(0, 40, 'mira')
  expect(screen.queryByText('mira')).toBeNull()
  await type('milo')
  await press('milo')
  await answer(2, 41, 'milos')
  expect(screen.queryByText('milos')).toBeNull()
  await fireEvent.press(reportButton())
  expect(reported()).toEqual({ select_value: 'BROKEN_RULES_QUELVOR_USER', BROKEN_RULES_QUELVOR_USER: '36' })
  jest.useRealTimers()
})

test('a search for the real author that fails says so, and removes the earlier results', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] })
  await open()
  await press('It has been stolen from another user')
  await press('Select a user')
  const type = async (text: string, answer: Answer) => {
    network.plan({ 'api/feed/search': answer })
    await fireEvent.changeText(screen.getByPlaceholderText('Select the user'), text)
    await act(async () => jest.advanceTimersByTime(300))
  }
  await type('mi', { body: { data: [{ id: 36, title: 'milo' }] } })
  expect(screen.getByText('milo')).toBeTruthy()
  await type('mir', 'offline')
  expect(screen.queryByText('milo')).toBeNull()
  expect(screen.getByText(/Please try again/)).toBeTruthy()
  expect(screen.container.queryAll(({ type }) => type === 'ActivityIndicator')).toEqual([])
  jest.useRealTimers()
})

test.each([
  [{ status: 400 }, 'You have already reported this content.', 'You can report each photo only once'],
  [{ status: 500, body: { message: 'No such table' } }, 'Oops!', 'An error has occurred.'],
  [{ body: { data: { isReportable: 0 } } }, "You can't report this content anymore", /analysed/],
  [{ body: { data: { isReportable: false, isDelete: true } } }, "You can't report this content anymore", /removed/],
])('a report that isn’t accepted shows why, and the sheet stays open: %j', async (answer, title, message) => {
  network.plan({ 'api/photos/5/reported': answer })
  await open()
  await press('It is taken from the Internet')
  await fireEvent.press(reportButton())
  await scenes.until('push')
  expect(scenes.calls).toEqual([
    ['push', 'message', expect.objectContaining({ title, message: expect.stringMatching(message) })],
  ])
  expect(screen.getByText('Why do you want to report this content?')).toBeTruthy()
  expect(footerOf(photo).hasReported).toBe(false)
})
