import { act, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Text } from 'react-native'
import { Deadline } from './Deadline'

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 1, 17, 59, 58) }))
afterEach(() => jest.useRealTimers())

const at = (time: string) => `2024-05-${time}`

test.each<[string, Omit<ComponentProps<typeof Deadline>, 'children'>, string[]]>([
  ['is open in its last second', { to: at('01 17:59:59') }, ['00:00:00 open', '0:00:00 over', '0:00:00 over']],
  [
    'is over in its last second, if asked for',
    { to: at('01 17:59:59'), isOverAtZero: true },
    ['0:00:00 over', '0:00:00 over', '0:00:00 over'],
  ],
  [
    'stops at the closing hour',
    { to: at('02 18:00:00'), closingHour: 18 },
    ['1 day 00:00:01 open', '1 day 00:00:00 over', '1 day 00:00:00 over'],
  ],
  [
    'doesn’t count down while it is closed',
    { to: at('01 18:00:08'), isClosed: true },
    ['00:00:10 over', '00:00:10 over', '00:00:10 over'],
  ],
  ['never ends without a time', { to: undefined }, [' open', ' open', ' open']],
])('a deadline %s', async (_name, props, expected) => {
  await render(
    <Deadline {...props}>{(timer, isOver) => <Text>{`${timer} ${isOver ? 'over' : 'open'}`}</Text>}</Deadline>,
  )
  const seen: unknown[] = []
  for (const _second of expected) {
    await act(() => jest.advanceTimersByTime(1000))
    seen.push(screen.getByText(/o/).props.children)
  }
  expect(seen).toEqual(expected)
})
