import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { RetractableHeaderScrollable } from './RetractableHeaderScrollable'

const first = { id: 1 }
const renderHeader = () => <Text>Big header</Text>

let renders = 0
const renderItem = ({ item }: { item: { id: number } }) => {
  renders++
  return <Text>{`Item ${item.id}`}</Text>
}

let title = ''
const frame = (data = [first], extraData: object = {}) => (
  <RetractableHeaderScrollable
    scrollableType="flatList"
    headerComponent={renderHeader}
    headerHeight={300}
    stickyHeaderComponent={() => <Text>Pinned</Text>}
    onHeaderDisappear={() => {
      title = 'shown'
    }}
    onHeaderAppear={() => {
      title = 'hidden'
    }}
    scrollableProps={{ testID: 'list', data, extraData, renderItem, keyExtractor: ({ id }) => String(id) }}
  />
)

const scrollTo = (y: number) => fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { y } } })

test('the title comes at half of the header, the pinned header when all of it is gone', async () => {
  await render(frame())
  const seen: Record<number, string> = {}
  for (const y of [149, 150, 300, 301, 400]) {
    await scrollTo(y)
    seen[y] = `${title}${screen.queryByText('Pinned') ? ', pinned' : ''}`
  }
  expect(seen).toEqual({ 149: 'hidden', 150: 'shown', 300: 'shown', 301: 'shown, pinned', 400: 'shown, pinned' })
  await scrollTo(300)
  expect(screen.queryByText('Pinned')).toBeNull()
})

test('another tab has another first item, and starts with its big header', async () => {
  const { rerender } = await render(frame())
  await scrollTo(400)
  await rerender(frame([first, { id: 2 }]))
  expect(screen.getByText('Pinned')).toBeTruthy()
  await rerender(frame([{ id: 3 }]))
  expect(screen.queryByText('Pinned')).toBeNull()
  expect(title).toBe('hidden')
})

test('the title flag rerenders no item, but new items that come with it are shown', async () => {
  const rows = [first]
  const { rerender } = await render(frame(rows, { renderHeaderTitle: false }))
  renders = 0
  await rerender(frame(rows, { renderHeaderTitle: true }))
  expect(renders).toBe(0)
  await rerender(frame([first, { id: 2 }], { renderHeaderTitle: false }))
  expect(screen.getByText('Item 2')).toBeTruthy()
})

function Screen() {
  const [hasTitle, setHasTitle] = useState(false)
  return (
    <RetractableHeaderScrollable
      scrollableType="flatList"
      headerComponent={renderHeader}
      headerHeight={300}
      headerCenterComponent={hasTitle ? <Text>Title</Text> : null}
      onHeaderDisappear={() => hasTitle || setHasTitle(true)}
      onHeaderAppear={() => hasTitle && setHasTitle(false)}
      scrollableProps={{ testID: 'list', data: rows, extraData: { renderHeaderTitle: hasTitle }, renderItem }}
    />
  )
}
const rows = [first]

test('a list that skipped a rerender still calls the current callbacks', async () => {
  await render(<Screen />)
  await scrollTo(200)
  expect(screen.getByText('Title')).toBeTruthy()
  await scrollTo(100)
  expect(screen.queryByText('Title')).toBeNull()
})
