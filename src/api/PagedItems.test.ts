import { PagedItems } from './PagedItems'

interface Row {
  id?: number
  text?: string
}
const rows = (...ids: number[]): Row[] => ids.map((id) => ({ id }))

/** A list whose pages arrive when the test calls `answers` or `failures`. */
function aList() {
  const asked: number[] = []
  const answers: ((items: unknown, hasNext?: boolean) => Promise<void>)[] = []
  const failures: ((failure: string) => Promise<void>)[] = []
  const list = new PagedItems<Row>({
    requestPage: (page) =>
      new Promise((resolve, reject) => {
        asked.push(page)
        const settled = () => new Promise<void>((done) => setImmediate(done))
        answers.push((items, hasNext = true) => {
          resolve({ items: items as Row[], data: undefined, hasNext })
          return settled()
        })
        failures.push((failure) => {
          reject(failure)
          return settled()
        })
      }),
  })
  const ids = () => list.state.items?.map(({ id }) => id)
  return { list, asked, answers, failures, ids }
}

test('pages load one after another, and a failed one again', async () => {
  const { list, asked, answers, failures, ids } = aList()
  list.loadMore()
  list.loadMore()
  await answers[0]?.(rows(1, 2))
  const second = list.loadMore()
  await failures[1]?.('offline')
  expect(await second).toBe('offline')
  expect(list.state).toMatchObject({ failure: 'offline', isLoading: false, hasMore: true })
  list.loadMore()
  await answers[2]?.(rows(3), false)
  list.loadMore()
  expect([asked, ids(), list.state.failure]).toEqual([[1, 2, 2], [1, 2, 3], undefined])
})

test('a reload keeps the old items until the new are there, and drops a page asked for before', async () => {
  const { list, asked, answers, failures, ids } = aList()
  list.loadMore()
  await answers[0]?.(rows(1, 2))
  list.loadMore()
  list.reload()
  await answers[1]?.(rows(3))
  expect([asked, ids()]).toEqual([
    [1, 2, 1],
    [1, 2],
  ])
  await failures[2]?.('offline')
  list.loadMore()
  await answers[3]?.(rows(3))
  expect(ids()).toEqual([1, 2, 3])
  list.reload()
  await answers[4]?.(rows(9))
  list.loadMore()
  expect([asked, ids()]).toEqual([[1, 2, 1, 2, 1, 2], [9]])
})

test('repeated items are ignored; one page without new items isn’t the end, but three are', async () => {
  const { list, asked, answers, ids } = aList()
  list.loadMore()
  await answers[0]?.(rows(1, 2, 2))
  list.change(2, (row) => ({ ...row, text: 'starred' }))
  list.loadMore()
  await answers[1]?.(rows(2, 1))
  await answers[2]?.(rows(2, 3))
  expect(list.state.items).toEqual([{ id: 1 }, { id: 2, text: 'starred' }, { id: 3 }])
  list.loadMore()
  for (const index of [3, 4, 5]) await answers[index]?.([])
  expect([asked, ids(), list.state.hasMore]).toEqual([[1, 2, 3, 4, 5, 6], [1, 2, 3], false])
})

test.each([
  ['no list', { other: 1 }, []],
  ['null', null, []],
  ['items without a record', [null, { id: 1 }, undefined], [{ id: 1 }]],
  ['items without an id', [{ text: 'a' }, { text: 'a' }], [{ text: 'a' }, { text: 'a' }]],
])('the usable items of an odd page are listed: %s', async (_, page, listed) => {
  const { list, answers } = aList()
  list.loadMore()
  await answers[0]?.(page, false)
  expect(list.state).toMatchObject({ items: listed, hasMore: false })
})

test('nothing happens after `stop`', async () => {
  const { list, asked, answers, ids } = aList()
  const listener = jest.fn()
  list.subscribe(listener)
  list.loadMore()
  listener.mockClear()
  list.stop()
  await answers[0]?.(rows(1))
  list.reload()
  expect([asked, ids(), listener.mock.calls]).toEqual([[1], undefined, []])
})

test('a list loaded by a function continues after a given first page, and ends with an empty one', async () => {
  const list = new PagedItems(async (page) => rows(page).filter(() => page < 4), { firstPage: rows(1) })
  expect(list.state.items).toEqual(rows(1))
  for (let n = 0; n < 5; n++) await list.loadMore()
  expect(list.state).toMatchObject({ items: rows(1, 2, 3), hasMore: false })
})
