/*
 * Tests the two ranking screens against a planned network. A test plans a reply for each path,
 * renders a screen, and then checks the texts and the requests sent. A request planned as 'hold'
 * waits until the test answers it, which lets a test choose the order of the answers. Navigation
 * is only recorded, in `scenes.calls`.
 */
import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { ListRanking } from './ListRanking'
import { TopRanking } from './TopRanking'

const scenes = recordScenes()
/**
 * Without a `score` the field is undefined, which the screens must show as 0.
 */
const aUser = (id: number, score?: unknown) => ({ id, username: `user${id}`, name: '', score })
/**
 * `request` counts all requests from 0 in the order they were sent, whatever their path.
 */
const answer = (request: number, data: unknown) => act(async () => network.sent[request]?.answer({ body: { data } }))
const paths = () => network.sent.map(({ path }) => path.replace('api/ranking/', ''))
const press = (tab: string) => fireEvent.press(screen.getByRole('tab', { name: tab }))

// `ListRanking` asks for the user's own place only if somebody is signed in.
beforeEach(() => GlobalState.set({ [GLOBAL_USER_ID]: 7 }))

test('each period is requested once, and a late answer only changes its own tab', async () => {
  network.plan({ 'api/ranking/top/weekly': 'hold', 'api/ranking/top/daily': 'hold' })
  await render(<TopRanking />)
  await press('Daily')
  // The weekly answer arrives while the daily tab is open and still waiting, so neither a user nor
  // the placeholder may appear.
  await answer(0, { social: [aUser(1)] })
  expect(screen.queryByText('user1')).toBeNull()
  expect(screen.queryByText('The ranking will be published once the day is over')).toBeNull()
  await answer(1, [])
  expect(screen.getByText('The ranking will be published once the day is over')).toBeOnTheScreen()
  await press('Weekly')
  expect(screen.getByText('user1')).toBeOnTheScreen()
  // Going back to the weekly tab used the cached answer, so there is no third request.
  expect(paths()).toEqual(['top/weekly', 'top/daily'])
})

test('a ranking that has failed is loaded again by its tab or its button', async () => {
  network.plan({ 'api/ranking/top/weekly': 'hold', 'api/ranking/top/daily': 'hold' })
  const fail = (request: number) => act(async () => network.sent[request]?.answer('offline'))
  const again = () => screen.queryByText('Try again')
  await render(<TopRanking />)
  await fail(0)
  // Sends request 1, which stays unanswered: the weekly failure must not show on this tab.
  await press('Daily')
  expect(again()).toBeNull()
  // Coming back to the failed tab sends request 2, and the spinner replaces the button at once.
  await press('Weekly')
  expect(again()).toBeNull()
  await fail(2)
  // The button sends request 3, the last of the four paths checked below.
  await fireEvent.press(screen.getByText('Try again'))
  expect(again()).toBeNull()
  await answer(3, { social: [aUser(1)] })
  expect(screen.getByText('user1')).toBeOnTheScreen()
  expect(paths()).toEqual(['top/weekly', 'top/daily', 'top/weekly', 'top/weekly'])
})

test('the first is shown between the second and the third, and kinds without users are left out', async () => {
  network.plan({
    'api/ranking/top/daily': {
      body: { data: { tiktok: [1, 7, 3, 4].map((id) => aUser(id)), social: null, other: [] } },
    },
  })
  await render(<TopRanking tab="daily" />)
  // User 7 is second in the reply and so stands on the left, user 1 in the middle and user 3 on
  // the right. User 4 has no place on the podium.
  expect(screen.getAllByText(/^user/).map(({ props }) => props.children)).toEqual(['user7', 'user1', 'user3'])
  await fireEvent.press(screen.getByText('user7'))
  await fireEvent.press(screen.getByText('TIKTOK POWER'))
  expect(scenes.calls).toEqual([
    ['push', 'userProfile'],
    ['jump', 'listRanking', { time: 'daily', typology: 'tiktok', title: 'Daily rank' }],
  ])
})

/**
 * `next_page_url` is null on every page, so a list that relied on it would stop after the first
 * one.
 */
const page = (current_page: number, data: unknown[]): Answer => ({
  body: { data: { current_page, next_page_url: null, data } },
})
const list = 'api/ranking/all/weekly/facebook'

test('a ranking loads more until a page is empty', async () => {
  network.plan({ [list]: 'hold' })
  await render(<ListRanking time="weekly" typology="facebook" />)
  // Counts the list's requests alone, because the request for the user's own place is also in
  // `network.sent` and would shift the indexes.
  const asked = () => network.sent.filter(({ path }) => path === list)
  const reply = (request: number, answered: Answer) => act(async () => asked()[request]?.answer(answered))
  await reply(0, page(1, [aUser(1, 1), aUser(2)]))
  expect(screen.getByText('1\u00a0point')).toBeOnTheScreen()
  expect(screen.getByText('0\u00a0points')).toBeOnTheScreen()
  const reachEnd = () => fireEvent(screen.getByText('user1'), 'endReached')
  await reachEnd()
  await reply(1, page(2, [aUser(3, 5)]))
  // This is the place of the third row, index 2 plus one; its score reads "5 points".
  expect(screen.getByText('3')).toBeOnTheScreen()
  await reachEnd()
  await reply(2, page(3, []))
  // The empty page 3 has ended the list, so this must not send a fourth request.
  await reachEnd()
  expect(asked()).toHaveLength(3)
})

test('with a ranking that has failed, the user’s own place is loaded again', async () => {
  const info = 'api/ranking/info/weekly/facebook'
  // Both requests fail, but only the list offers a button. One press on it has to repeat both.
  network.plan({ [list]: 'offline', [info]: 'offline' })
  await render(<ListRanking time="weekly" typology="facebook" />)
  const again = await screen.findByText('Try again')
  // Both flags are needed for the banner that shows the name.
  const data = { isSocialConnected: true, isClickable: true, username: 'me' }
  network.plan({ [list]: page(1, [aUser(1)]), [info]: { body: { data } } })
  await fireEvent.press(again)
  expect(await screen.findByText('me')).toBeOnTheScreen()
})

test('a message that opens another ranking shows that one', async () => {
  network.plan({ [list]: page(1, [aUser(1)]), 'api/ranking/all/daily/tiktok': page(1, [aUser(2)]) })
  await render(<ListRanking time="weekly" typology="facebook" />)
  expect(await screen.findByText('user1')).toBeOnTheScreen()
  // The component stays where it is and only its props change, so it is the `key` inside
  // `ListRanking` that makes React mount a new list.
  await screen.rerender(<ListRanking time="daily" typology="tiktok" />)
  expect(await screen.findByText('user2')).toBeOnTheScreen()
  expect(screen.queryByText('user1')).toBeNull()
})

test('a ranking without users shows a placeholder', async () => {
  network.plan({ [list]: page(1, []) })
  await render(<ListRanking time="weekly" typology="facebook" />)
  expect(await screen.findByText('The rank will be published once the week is over')).toBeOnTheScreen()
})

// With both flags set the user's own place is shown, otherwise the notice. In the last column
// undefined leaves the navigation unchecked, while an empty array demands that the press leads
// nowhere.
test.each([
  [true, true, undefined, '0\u00a0points', undefined],
  [true, true, 1, '1\u00a0point', undefined],
  [true, false, 1, 'Link it', []],
  [false, true, 1, 'Link it', [['push', 'accountSection']]],
  [false, false, 1, 'Link it', []],
])('connected %s, clickable %s, score %s: "%s"', async (isSocialConnected, isClickable, score, text, leadsTo) => {
  const data = {
    isSocialConnected,
    isClickable,
    score,
    socialBanner: { bannerTitle: 'Link it', bannerMessage: '' },
    period: ['2024-03-03 00:00:00', '2024-03-09 23:59:59'],
  }
  // The list itself is empty, so a text with points can only come from the banner.
  network.plan({ 'api/ranking/info/weekly/facebook': { body: { data } }, [list]: page(1, []) })
  await render(<ListRanking time="weekly" typology="facebook" />)
  await fireEvent.press(await screen.findByText(text))
  if (leadsTo) expect(scenes.calls).toEqual(leadsTo)
  expect(screen.getByText('From 3 to 09 March 2024')).toBeOnTheScreen()
})
