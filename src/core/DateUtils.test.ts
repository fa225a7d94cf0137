import { DateUtils } from './DateUtils'

const day = (text: string) => new Date(`${text}T12:34:56`)
const { formatDateYMDHis, firstAndLastOfWeek, getWeekNumberOfYear, diffDays } = DateUtils

test('dates are written as the service compares them', () => {
  const date = new Date(2024, 2, 5, 9, 4, 3)
  expect(formatDateYMDHis(date)).toBe('2024-03-05 09:04:03')
  expect(DateUtils.formatDateYMDHisUTC(new Date(Date.UTC(2024, 11, 31, 23, 30)))).toBe('2024-12-31 23:30:00')
})

test.each([
  ['a month after 31 January', DateUtils.addMonths(day('2024-01-31'), 1), '2024-02-01 12:34:56'],
  ['a month after December', DateUtils.addMonths(day('2024-12-15'), 1), '2025-01-01 12:34:56'],
  ['a month before 31 March', DateUtils.removeMonths(day('2024-03-31'), 1), '2024-02-01 12:34:56'],
  ['a month before January', DateUtils.removeMonths(day('2025-01-10'), 1), '2024-12-01 12:34:56'],
  ['a week over a clock change', DateUtils.addWeeks(day('2024-03-28'), 1), '2024-04-04 12:34:56'],
  ['a week before New Year’s Day', DateUtils.removeWeeks(day('2025-01-01'), 1), '2024-12-25 12:34:56'],
])('%s', (_name, date, text) => expect(formatDateYMDHis(date)).toBe(text))

test.each([
  ['2024-10-02', 30, 6, false],
  ['2024-11-29', 25, 1, true],
  ['2024-12-01', 25, 1, false],
  ['2024-09-30', 30, 6, true],
  ['2024-02-29', 26, 3, true],
  ['2025-01-01', 30, 5, false],
])('the week of %s runs from the %i to the %i', (date, first, last, isOverCurrentMonth) =>
  expect(firstAndLastOfWeek(day(date))).toEqual({ first, last, isOverCurrentMonth }),
)

test.each([
  ['2020-12-31', 53],
  ['2021-01-01', 53],
  ['2021-01-03', 53],
  ['2021-01-04', 1],
  ['2025-12-29', 1],
  ['2024-07-10', 28],
])('%s lies in week %i', (date, week) => expect(getWeekNumberOfYear(day(date))).toBe(week))

test('a started day counts as a whole one', () => {
  const days = (ms: number) => diffDays(new Date(1e12 + ms), new Date(1e12))
  expect([0, 4 * 864e5, 4 * 864e5 + 1000, -864e5].map(days)).toEqual([0, 4, 5, 1])
})
