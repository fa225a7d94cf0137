import { PagedItems } from '@/api/PagedItems'
import { SwipedItems } from './SwipedItems'

test('a page that the previous screen loads during the first render is listed', async () => {
  const opener = new PagedItems(async (page) => (page === 2 ? [{ id: 2 }] : []), { firstPage: [{ id: 1 }] })
  const swiped = new SwipedItems(opener, { idOf: ({ id }) => id, shown: 0, ahead: 0 })
  await opener.loadMore()
  swiped.follow()
  expect(swiped.state.items).toEqual([{ id: 1 }, { id: 2 }])
})
