import { network } from '@testing/network'
import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { RefreshControl } from '@/components/RefreshControl'
import { store } from '@/store/store'
import { StoreList } from './StoreList'

const open = async (entries: object[]) => {
  network.plan({ 'api/v5/getStoreList': { body: { data: { entries } } } })
  await render(
    <Provider store={store}>
      <StoreList refreshControl={<RefreshControl refreshing={false} onRefresh={() => {}} />} onScroll={undefined} />
    </Provider>,
  )
}

test('a prize that is listed again as a favourite is shown twice', async () => {
  await open([
    { id: 1, name: 'Lamp', type: 'favourites' },
    { id: 1, name: 'Lamp' },
  ])
  expect(await screen.findAllByText('Lamp')).toHaveLength(2)
})

test('equal prices are shown as one price, different ones as a range', async () => {
  await open([
    { id: 1, name: 'Lamp', prices: [{ price: 600 }, { price: 600 }] },
    { id: 2, name: 'Bag', prices: [{ price: 900 }, { price: 700 }] },
  ])
  expect(await screen.findByText(/^600 /)).toBeTruthy()
  expect(screen.getByText(/^From 700 .+ to 900 /)).toBeTruthy()
})
