import { network } from '@testing/network'
import { FeedRows } from './FeedRows'

const ROW = 'api/campaigns/feed/7/1'

test('a row is requested once per feed, and shows its old campaigns until the new ones are loaded', async () => {
  const campaigns = [{ id: 5, title: 'Still Water' }]
  network.plan({ [ROW]: { body: { data: { title: 'Calm', campaigns } } } })
  const rows = new FeedRows(7)
  await Promise.all([rows.request(1, 0), rows.request(1, 0)])
  expect(network.sent).toHaveLength(1)

  network.plan({ [ROW]: 'offline' })
  const reload = rows.request(1, 1)
  expect(rows.shown(1)).toMatchObject({ title: 'Calm', list: campaigns })
  await reload
  expect(rows.shown(1)).toEqual({ title: 'Calm', list: [] })
  expect(network.sent).toHaveLength(2)
})
