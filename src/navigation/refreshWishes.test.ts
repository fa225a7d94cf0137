import { setRefreshOnEnterScene, takeRefresh } from './refreshWishes'

test('a wish to reload is taken once, with the last that was given', () => {
  expect(takeRefresh('campaignsFeedList')).toBeNull()
  setRefreshOnEnterScene('campaignsFeedList', true, 4)
  setRefreshOnEnterScene('campaignsFeedList', true, 5)
  expect(takeRefresh('campaignsFeedList')).toEqual({ data: 5 })
  expect(takeRefresh('campaignsFeedList')).toBeNull()
})

test('a change of one notification category also refreshes the list of all, each taken for itself', () => {
  setRefreshOnEnterScene('chat', true, { category: 1 })
  expect(takeRefresh('chat', 2)).toBeNull()
  expect(takeRefresh('chat', 1)).toEqual({ data: { category: 1 } })
  expect(takeRefresh('chat', 'All')).toEqual({ data: { category: 'All' } })
  setRefreshOnEnterScene('chat', false, { category: 1 })
  expect(takeRefresh('chat', 'All')).toBeNull()
})
