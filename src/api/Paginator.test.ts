import { network } from '@testing/network'
import { Paginator } from './Paginator'

const answer = (body: unknown) => network.plan({ list: { body } })
const asked = () => network.sent.map(({ query }) => Object.fromEntries(query))

const page = (current_page: number, next_page_url: string | null = 'next', first_page_url = 'first') => ({
  data: { current_page, next_page_url, first_page_url, data: [] },
})

test('pages are read one after another until none follows', async () => {
  const list = new Paginator('list')
  expect(list.hasNext()).toBe(false)
  answer(page(1))
  await list.requestNextPage()
  expect(list.hasNext()).toBe(true)
  answer(page(2, null, 'first?hasNext=1'))
  await list.requestNextPage()
  expect(list.hasNext()).toBe(true)
  answer(page(3, null))
  await list.requestNextPage()
  expect(list.hasNext()).toBe(false)
  list.reset()
  await list.requestNextPage()
  expect(asked().map(({ page }) => page)).toEqual(['1', '2', '3', '1'])
})

test('appended parameters win, the last one first', async () => {
  answer(page(1))
  const list = new Paginator('list', 0, [{ sort: 'a', page: 3 }])
  list.append({ sort: 'b' })
  await list.requestNextPage({ sort: 'c', q: 'sun' })
  list.clearAppends()
  await list.requestNextPage()
  expect(asked()).toEqual([{ page: '3', sort: 'b', q: 'sun' }, { page: '2' }])
})

test('a page that arrives after a reset doesn’t count', async () => {
  const list = new Paginator('list')
  answer(page(4))
  const late = list.requestNextPage()
  list.reset()
  await late
  expect([list.getCurrentPage(), list.hasNext()]).toEqual([0, false])
})

test.each([
  [null, {}, 'Trying to paginate a non-DataResult'],
  ['list', { data: { other: 1 } }, 'Cannot find attribute list'],
  ['list', { data: { list: { current_page: 2 } } }, 'Trying to paginate a non-paginable response'],
])('an answer without a page (inside %s) is refused and changes nothing', async (inner, body, text) => {
  answer(body)
  const list = new Paginator('list', 0, [], inner)
  await expect(list.requestNextPage()).rejects.toBe(text)
  expect([list.getCurrentPage(), list.hasNext()]).toEqual([0, false])
})
