import { aPage } from '@service/builders'
import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { StoreHistory } from './StoreHistory'

const scenes = recordScenes()

const HISTORY = 'api/v5/getStoreHistory'
const pages = () => network.sent.map(({ query }) => Object.fromEntries(query).page ?? '1')
const page = (current_page: number) => ({
  body: { data: aPage([{ id: current_page }], { current_page, last_page: 3 }) },
})
const list = () => screen.getByTestId('purchases')
const pull = () => act(async () => list().props.refreshControl.props.onRefresh())

const reachEnd = () => fireEvent(list(), 'endReached')

beforeEach(() => store.dispatch(userLogout()))

async function open(first: Answer) {
  network.plan({ [HISTORY]: first })
  await render(
    <Provider store={store}>
      <StoreHistory />
    </Provider>,
  )
}

test('a failed page is requested again only after a refresh', async () => {
  await open(page(1))
  network.plan({ [HISTORY]: 'offline' })
  await reachEnd()
  await reachEnd()
  await waitFor(() => expect(pages()).toEqual(['1', '2']))
  await reachEnd()
  await pull()
  await waitFor(() => expect(scenes.calls).toHaveLength(1))
  network.plan({ [HISTORY]: page(1) })
  await pull()
  network.plan({ [HISTORY]: page(2) })
  await reachEnd()
  await waitFor(() => expect(pages()).toEqual(['1', '2', '1', '1', '2']))
})

test('page numbers may come as text, and an empty reply removes nothing', async () => {
  await open({ body: { data: { current_page: '1', last_page: '3', data: [{ id: 1, name: 'Lamp' }] } } })
  network.plan({ [HISTORY]: { body: null } })
  await reachEnd()
  await waitFor(() => expect(pages()).toEqual(['1', '2']))
  await waitFor(() => expect(store.getState().store.updatingHistory).toBe(false))
  expect(screen.getByText(/Lamp/)).toBeTruthy()
})
