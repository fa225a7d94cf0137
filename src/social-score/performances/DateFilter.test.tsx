import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { MONTHLY_MODE, WEEKLY_MODE } from '@/core/AppConstants'
import { DateFilter, type FilterMode, periodText } from './DateFilter'
import type { PerformancePeriod } from './PerformancesService'

let asked: PerformancePeriod[] = []
const callback = (period: PerformancePeriod) => void asked.push(period)

beforeEach(() => {
  asked = []
})
afterEach(() => jest.useRealTimers())

const pause = () => act(() => jest.advanceTimersByTime(300))
const filter = (mode: FilterMode, maxStepsNumber: number | null) => (
  <DateFilter mode={mode} onStep={() => {}} callback={callback} maxStepsNumber={maxStepsNumber} />
)
async function open(day: string, mode: FilterMode, maxStepsNumber: number | null = null) {
  jest.useFakeTimers({ now: new Date(`${day}T10:00:00`) })
  await render(filter(mode, maxStepsNumber))
}
const arrow = (place: number) => screen.getAllByRole('button')[place] as ReturnType<typeof screen.getByRole>
const back = () => arrow(0)
const forward = () => arrow(1)

test.each([
  ['2025-04-02', '31-6 April 2025', 'April 2025'],
  ['2025-04-28', '28-4 May 2025', 'April 2025'],
  ['2025-06-01', '26-1 June 2025', 'June 2025'],
  ['2025-12-31', '29-4 January 2026', 'December 2025'],
  ['2026-01-01', '29-4 January 2026', 'January 2026'],
])('%s is in %s and in %s', (day, week, month) => {
  const date = new Date(`${day}T10:00:00`)
  expect([periodText(date, WEEKLY_MODE), periodText(date, MONTHLY_MODE)]).toEqual([week, month])
})

test.each<[string, FilterMode, PerformancePeriod]>([
  ['2025-04-02', WEEKLY_MODE, { week: 14, month: 4, year: 2025 }],
  ['2025-04-28', WEEKLY_MODE, { week: 18, month: 4, year: 2025 }],
  // The service also accepts the week with the last days of the old year.
  ['2025-12-31', WEEKLY_MODE, { week: 1, month: 12, year: 2025 }],
  ['2025-12-31', MONTHLY_MODE, { week: null, month: 12, year: 2025 }],
])('on %s the %s asks for %j', async (day, mode, period) => {
  await open(day, mode)
  await pause()
  expect(asked).toEqual([period])
  expect(forward()).toBeDisabled()
})

test('quick steps send one request, for the last period', async () => {
  await open('2025-03-31', MONTHLY_MODE)
  for (const press of [back, back, forward]) await fireEvent.press(press())
  await pause()
  expect(asked).toEqual([{ week: null, month: 2, year: 2025 }])
  await fireEvent.press(forward())
  expect(screen.getByText('March 2025')).toBeOnTheScreen()
  expect(forward()).toBeDisabled()
})

test('the user can go back to the earliest period only', async () => {
  await open('2025-04-02', WEEKLY_MODE)
  await screen.rerender(filter(WEEKLY_MODE, 2))
  await fireEvent.press(back())
  await screen.rerender(filter(WEEKLY_MODE, 2))
  await fireEvent.press(back())
  expect(back()).toBeDisabled()
  await fireEvent.press(forward())
  expect(back()).toBeEnabled()
})
