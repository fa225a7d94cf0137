import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { Paginator } from '@/api/Paginator'
import { PagedList } from './PagedList'

const scenes = recordScenes()

const renderItem = ({ item }: { item: { id: number } }) => <Text>{`Row ${item.id}`}</Text>
const pageOf = (current_page: number, ...ids: number[]): Answer => ({
  body: { data: { current_page, next_page_url: 'more', data: ids.map((id) => ({ id })) } },
})
const answer = (request: number, reply: Answer) => act(async () => network.sent[request]?.answer(reply))
const requestedPages = () => network.sent.map(({ query }) => query[0]?.[1])
const reachEnd = () => fireEvent(screen.getByTestId('list'), 'endReached')

test('a press loads a failed page again, and only the failure of a further page is reported', async () => {
  network.plan({ rows: 'hold' })
  const items = new PagedItems<{ id: number }>(new Paginator('rows'))
  const fail = jest.fn()
  await render(
    <PagedList testID="list" items={items} renderItem={renderItem} placeholder={<Text>Wait</Text>} onFailure={fail} />,
  )
  expect(screen.getByText('Wait')).toBeTruthy()
  await answer(0, 'offline')
  await reachEnd() // of the text that is shown instead of rows
  await fireEvent.press(screen.getByText('Try again'))
  await answer(1, pageOf(1, 1))
  await reachEnd()
  await answer(2, 'offline')
  await fireEvent.press(screen.getByText('Try again'))
  await answer(3, pageOf(2, 2))
  expect(screen.getAllByText(/Row/).map(({ props }) => props.children)).toEqual(['Row 1', 'Row 2'])
  expect(requestedPages()).toEqual(['1', '1', '2', '2'])
  expect(fail).toHaveBeenCalledTimes(1)
})

test('a pull also loads again what belongs to the list, but only after the first page has failed', async () => {
  network.plan({ rows: 'hold' })
  const items = new PagedItems<{ id: number }>(new Paginator('rows'))
  const retry = jest.fn()
  await render(<PagedList testID="list" items={items} renderItem={renderItem} onRetry={retry} />)
  const pull = () => act(async () => screen.getByTestId('list').props.refreshControl.props.onRefresh())
  await answer(0, 'offline')
  await pull()
  await answer(1, pageOf(1, 1))
  await pull()
  expect(requestedPages()).toEqual(['1', '1', '1'])
  expect(retry).toHaveBeenCalledTimes(1)
})

test('a failure is not reported over another scene', async () => {
  network.plan({ rows: 'hold' })
  const items = new PagedItems<{ id: number }>(new Paginator('rows'))
  const fail = jest.fn()
  await render(<PagedList testID="list" items={items} renderItem={renderItem} onFailure={fail} />)
  await answer(0, pageOf(1, 1))
  await reachEnd()
  scenes.opening++
  await answer(1, 'offline')
  expect(fail).not.toHaveBeenCalled()
  expect(screen.getByText('Try again')).toBeTruthy()
})

test('a list shows what another view of its items loads', async () => {
  network.plan({ rows: 'hold' })
  const items = new PagedItems<{ id: number }>(new Paginator('rows'))
  await render(<PagedList items={items} renderItem={renderItem} />)
  await answer(0, pageOf(1, 1))
  await act(async () => void items.loadMore())
  await answer(1, pageOf(2, 2))
  expect(screen.getByText('Row 2')).toBeTruthy()
})

test('new items replace the old ones at once, and are rendered by their own function', async () => {
  const numbers = new PagedItems<{ id: number }>(async () => [], { firstPage: [{ id: 1 }] })
  const names = new PagedItems<{ who: { name: string } }>(async () => [{ who: { name: 'Ann' } }])
  await render(<PagedList items={numbers} renderItem={renderItem} />)
  await screen.rerender(<PagedList items={names} renderItem={({ item }) => <Text>{item.who.name}</Text>} />)
  expect(screen.getByText('Ann')).toBeTruthy()
  expect(screen.queryByText('Row 1')).toBeNull()
})

test('a list that doesn’t fill its window loads more by itself, but stops after a failed page', async () => {
  network.plan({ rows: 'hold' })
  const items = new PagedItems<{ id: number }>(new Paginator('rows'))
  await render(<PagedList testID="list" items={items} renderItem={renderItem} />)
  const list = screen.getByTestId('list')
  await answer(0, pageOf(1, 1))
  await fireEvent(list, 'layout', { nativeEvent: { layout: { height: 600 } } })
  await fireEvent(list, 'contentSizeChange', 350, 100)
  expect(requestedPages()).toEqual(['1', '2'])
  await answer(1, 'offline')
  await fireEvent(list, 'contentSizeChange', 350, 101) // reported late, for the page before
  await reachEnd()
  expect(requestedPages()).toEqual(['1', '2'])
})
