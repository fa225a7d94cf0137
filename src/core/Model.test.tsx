import { act, render, screen } from '@testing-library/react-native'
import { StrictMode } from 'react'
import { Text } from 'react-native'
import { Model, useInstance, useStateOf } from './Model'

class Counter extends Model<{ count: number }> {
  state = { count: 0 }
  stop = jest.fn()
  add = () => this.set({ count: this.state.count + 1 })
}

const counters: Counter[] = []

function Count() {
  const counter = useInstance(() => new Counter())
  if (!counters.includes(counter)) counters.push(counter)
  return <Text>{useStateOf(counter).count}</Text>
}

test('a model lives as long as its component, also in strict mode', async () => {
  await render(<Count />, { wrapper: StrictMode })
  const [counter] = counters
  await act(async () => counter?.add())
  expect(screen.getByText('1')).toBeTruthy()
  expect(counters).toHaveLength(1)
  expect(counter?.stop).not.toHaveBeenCalled()
  await screen.unmount()
  expect(counter?.stop).toHaveBeenCalledTimes(1)
})
