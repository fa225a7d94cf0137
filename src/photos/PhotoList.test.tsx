import { aCampaign, aPhoto, aUser } from '@service/builders'
import { render } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { PagedItems } from '@/api/PagedItems'
import { store } from '@/store/store'
import { PhotoList } from './PhotoList'
import type { PhotoItemRecord } from './records'

it('loads more although a page ends with hidden photos', async () => {
  const item = (id: number, approvalStatus = aPhoto().approvalStatus) =>
    ({ id, photo: aPhoto({ id, approvalStatus }), user: aUser(), campaign: aCampaign() }) as PhotoItemRecord
  const readPage = jest.fn(async (page: number) =>
    page === 1 ? [1, 2, 3, 4].map((id) => item(id)).concat([5, 6, 7].map((id) => item(id, 3))) : [],
  )
  await render(
    <Provider store={store}>
      <PhotoList items={new PagedItems(readPage)} />
    </Provider>,
  )
  expect(readPage).toHaveBeenCalledWith(2)
})
