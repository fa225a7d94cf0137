import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { TabView } from './TabView'

const tabs = ['First', 'Second', 'Third'].map((title) => ({ title, scene: <Text>{`${title} page`}</Text> }))
const shownPage = () => screen.getByText(/ page$/).props.children

test('the callback may refuse a tab, whether the user or the screen selects it', async () => {
  const asked: unknown[] = []
  const strip = (index: number) => (
    <TabView
      tabs={tabs}
      index={index}
      callback={(tab) => {
        asked.push(tab)
        return tab !== 1
      }}
    />
  )
  const { rerender } = await render(strip(0))
  await fireEvent.press(screen.getByText('Second'))
  expect(shownPage()).toBe('First page')
  await fireEvent.press(screen.getByText('Third'))
  expect(shownPage()).toBe('Third page')
  await rerender(strip(1))
  expect(shownPage()).toBe('Third page')
  expect(asked).toEqual([1, 2, 1])
})

test('tabs with a custom value are selected by it', async () => {
  const valued = [
    { title: 'All', customValueCallback: 'All' },
    { title: 'Mine', customValueCallback: 12 },
  ]
  await render(<TabView tabs={valued} index="All" callback={() => {}} />)
  await fireEvent.press(screen.getByText('Mine'))
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Mine')
})

test('the tab pressed last is shown, however quickly', async () => {
  const callback = jest.fn()
  await render(<TabView tabs={tabs} callback={callback} />)
  for (const tab of ['Second', 'First', 'Second', 'Second']) await fireEvent.press(screen.getByText(tab))
  expect(shownPage()).toBe('Second page')
  expect(callback).toHaveBeenCalledTimes(3)
})
