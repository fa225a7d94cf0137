import { aPage } from '@service/builders'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { network } from '../../../scripts/jest/network'
import { recordScenes } from '../../../scripts/jest/scenes'
import { StoreHistory } from './StoreHistory'

const scenes = recordScenes()

const HISTORY = 'api/v5/getStoreHistory'
const pages = () => network.sent.map(({ query }) => Object.fromEntries(query).page ?? '1')
const page = (current_page: number) => ({
  body: { data: aPage([{ id: current_page }], { current_page, last_page: 3 }) },
})
const list = () => screen.getByTestId('purchases')
const pull = () => act(async () => list().props.refreshControl.props.onRefresh())

test('a page that has failed is asked for again once the list begins anew', async () => {
  store.dispatch(userLogout())
  network.plan({ [HISTORY]: page(1) })
  await render(
    <Provider store={store}>
      <StoreHistory />
    </Provider>,
  )
  network.plan({ [HISTORY]: 'offline' })
  const reachEnd = () => fireEvent(list(), 'endReached')
  await reachEnd()
  await reachEnd()
  await waitFor(() => expect(pages()).toEqual(['1', '2']))
  await reachEnd()
  await pull()
  expect(scenes.calls).toHaveLength(1)
  network.plan({ [HISTORY]: page(1) })
  await pull()
  network.plan({ [HISTORY]: page(2) })
  await reachEnd()
  await waitFor(() => expect(pages()).toEqual(['1', '2', '1', '1', '2']))
})
