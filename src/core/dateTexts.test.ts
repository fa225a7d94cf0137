import { dateFormatLocale, diffBetweenDates, fromNowFormatLocale } from './dateTexts'

test.each([
  ['2024-05-03 12:00:00', '2 days 03:00:00'],
  ['2024-05-02 09:00:00', '1 day 00:00:00'],
  ['2024-05-01 09:00:59', '00:00:59'],
])('the countdown to %s reads "%s"', (end, text) => expect(diffBetweenDates(end, '2024-05-01 09:00:00')).toBe(text))

test('a time that is past gives a negative number', () => {
  expect(diffBetweenDates('2024-05-01 09:00:00', '2024-05-01 09:01:30', 'seconds')).toBe(-90)
  expect(diffBetweenDates('2024-05-01 09:00:00', '2024-05-01 09:01:30', 'milliseconds')).toBe(-90000)
})

test('the service’s times are local times', () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 11, 0, 0) })
  expect(fromNowFormatLocale('2024-05-01 09:00:00')).toBe('2 hours ago')
  jest.useRealTimers()
})

test('a date that can’t be read is left out', () =>
  expect([dateFormatLocale('soon'), fromNowFormatLocale('soon'), diffBetweenDates('soon', 'now')]).toEqual([
    '',
    '',
    '',
  ]))
