import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { RefreshControl } from '@/components/RefreshControl'
import { store } from '@/store/store'
import { network } from '../../../scripts/jest/network'
import { StoreList } from './StoreList'

test('a prize that is listed again as a favourite is drawn twice', async () => {
  const entries = [
    { id: 1, name: 'Lamp', type: 'favourites' },
    { id: 1, name: 'Lamp' },
  ]
  network.plan({ 'api/v5/getStoreList': { body: { data: { entries } } } })
  await render(
    <Provider store={store}>
      <StoreList refreshControl={<RefreshControl refreshing={false} onRefresh={() => {}} />} onScroll={undefined} />
    </Provider>,
  )
  expect(await screen.findAllByText('Lamp')).toHaveLength(2)
})
