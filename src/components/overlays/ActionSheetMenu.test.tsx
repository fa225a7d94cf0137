import { aScene } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ActionSheetEntry, ActionSheetMenu } from './ActionSheetMenu'

let log: unknown[] = []
const scene = aScene({ leave: () => log.push('leave') })
const callback = (...args: unknown[]) => {
  log.push(...args, 'callback')
}

beforeEach(() => {
  jest.useFakeTimers()
  log = []
})
afterEach(() => jest.useRealTimers())

const upgrade = { type: 0, name: 'Entry', upgrade_id: 7, callback } as const
const option = { type: 1, name: 'Entry', callback } as const

test.each<[string, ActionSheetEntry, unknown[]]>([
  ['an option calls back before the sheet leaves', option, ['callback', 'leave']],
  ['an upgrade is passed to its callback', upgrade, [upgrade, 'callback', 'leave']],
  ['a sold-out upgrade leaves the sheet open', { ...upgrade, percentage: 0 }, []],
  ['a dimmed entry can be chosen', { ...option, disabledFake: true }, ['callback', 'leave']],
])('%s', async (_, entry, expected) => {
  await render(<ActionSheetMenu blocks={[[entry, { type: 1, name: 'Other', callback }]]} scene={scene} />)
  await fireEvent.press(screen.getByText('Entry'))
  if (expected.length) await fireEvent.press(screen.getByText('Other'))
  await act(() => jest.advanceTimersByTime(1000))
  expect(log).toEqual(expected)
})
