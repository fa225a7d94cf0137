import { aPage } from '@service/builders'
import { type Answer, network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { buildSettings } from '@/core/buildSettings'
import { getTransactionsWallet, userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Wallet } from './Wallet'

const scenes = recordScenes()
Api.API_TOKEN = 'token'

const CREDITS = 'api/v5/getUserTransactions'
const BALANCE = 'api/v5/getUserCredits'
const TOKENS = 'api/v3/restricted/getMovementsReact'

const page = (reason: string, next?: number) =>
  aPage([{ reason }], { next_page_url: next ? `${buildSettings.baseUrl}${CREDITS}?page=${next}` : null })
const asked = () => network.sent.filter(({ path }) => path === CREDITS)
const pages = () => asked().map(({ query }) => Object.fromEntries(query).page ?? '1')
const answer = (request: number, data: unknown) => act(async () => asked()[request]?.answer({ body: { data } }))
const list = () => screen.getByTestId('movements')
const pull = () => act(async () => list().props.refreshControl.props.onRefresh())

async function reachEnd() {
  const sizes = { contentSize: { width: 350, height: 3000 }, layoutMeasurement: { width: 350, height: 600 } }
  await fireEvent(list(), 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 350, height: 600 } } })
  await fireEvent.scroll(list(), { nativeEvent: { contentOffset: { x: 0, y: 2400 }, ...sizes } })
}

let scene: ReturnType<typeof aScene>

beforeEach(async () => {
  scene = aScene()
  store.dispatch(userLogout())
  network.plan({ [CREDITS]: 'hold', [TOKENS]: { body: { data: { movements: aPage([]) } } } })
  await render(
    <Provider store={store}>
      <Wallet scene={scene} />
    </Provider>,
  )
  await waitFor(() => expect(asked()).toHaveLength(1))
})

test('a page requested before the list was reloaded is dropped, and the new list continues', async () => {
  await answer(0, page('First', 2))
  await reachEnd()
  await reachEnd()
  expect(pages()).toEqual(['1', '2'])

  await act(async () => void store.dispatch(getTransactionsWallet())) // as after a conversion
  await answer(2, page('Newer', 2))
  await answer(1, page('Late', 3))
  expect(screen.queryByText('Late')).toBeNull()
  await reachEnd()
  expect(pages()).toEqual(['1', '2', '1', '2'])
  await answer(3, page('Last'))
  await reachEnd()
  expect(screen.getByText('Newer')).toBeTruthy()
  expect(screen.getByText('Last')).toBeTruthy()
  expect(asked()).toHaveLength(4)
})

test('after a failed page the list continues only when it is refreshed', async () => {
  await answer(0, page('First', 2))
  await reachEnd()
  await act(async () => asked()[1]?.answer('offline'))
  await reachEnd()
  expect(pages()).toEqual(['1', '2'])
  await pull()
  await answer(2, page('First', 2))
  await reachEnd()
  expect(pages()).toEqual(['1', '2', '1', '2'])
  expect(scenes.calls).toEqual([])
})

const noBalance: Answer[] = ['offline', { body: { data: null } }]

test.each(noBalance)('without a balance the movements stay, and both are requested again: %j', async (reply) => {
  network.plan({ [BALANCE]: reply })
  await pull()
  await answer(1, page('First'))
  expect(screen.getByText('First')).toBeTruthy()
  expect(screen.getByText('--')).toBeTruthy()
  network.plan({ [BALANCE]: { body: { data: { user_money: 7 } } } })
  await fireEvent.press(screen.getByText('Try again'))
  expect(screen.getByText('7')).toBeTruthy()
  expect(screen.queryByText('Try again')).toBeNull()
  expect(asked()).toHaveLength(3)
  expect(scenes.calls).toEqual([])
})

test('a failed reload is reported, and keeps the balance and the movements', async () => {
  scene.enter()
  network.plan({ [BALANCE]: { body: { data: { user_money: 7 } } } })
  await pull()
  await answer(1, page('First'))
  network.plan({ [BALANCE]: 'offline' })
  await pull()
  await act(async () => asked()[2]?.answer('offline'))
  for (const text of ['7', 'Updated at --', 'First']) expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByText('Try again')).toBeNull()
  await waitFor(() => expect(scenes.calls).toHaveLength(1))
})

test('a first page without movements is not the end', async () => {
  await answer(0, { ...page('', 2), data: [] })
  await reachEnd()
  await answer(1, page('Older'))
  expect(pages()).toEqual(['1', '2'])
  expect(screen.getByText('Older')).toBeTruthy()
})

test('malformed movements are shown as far as they can be read', async () => {
  const long = 'Among the ten best of a long campaign'
  await answer(
    0,
    aPage([
      { reason: long, amount: '-12.70', credits_after: '99.5' },
      { reason: { odd: true }, upgrade_id: 3, amount: null, created_at: 7 },
      null,
      { to: '0x1', amount: [] },
    ]),
  )
  for (const text of ['-12', 'Tot  99', 'Credit Conversion', 'Quelvor coin sent'])
    expect(screen.getByText(text)).toBeTruthy()
  await fireEvent.press(screen.getByText(`${long.slice(0, 35)}...`))
  expect(screen.getByText(long)).toBeTruthy()
})
