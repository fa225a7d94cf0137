import { render, screen } from '@testing-library/react-native'
import { Colors } from '@/theme/Colors'
import {
  dateFormatLocale,
  diffBetweenDates,
  fromNowFormatLocale,
  getLevelInfo,
  getTextFromQuantityStore,
  nl2br,
  renderBoldMatchText,
  shadeColor,
} from './display'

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

test.each([
  [0, ''],
  [1, '  Only 1 left!'],
  [100, '  Only 100 left!'],
  [101, ''],
])('a prize of which %i are left says "%s"', (quantity, text) => expect(getTextFromQuantityStore(quantity)).toBe(text))

test.each([
  ['#000000', 0.5, '#808080'],
  ['#ffffff', -1, '#000000'],
  ['rgb(255,0,0)', -0.5, 'rgb(128,0,0)'],
  [Colors.blue, 0, 'rgb(0,127,255)'],
])('%s shaded by %f is %s', (color, fraction, shaded) => expect(shadeColor(color, fraction)).toBe(shaded))

test('a level that the app doesn’t know looks like the highest', () => {
  expect(getLevelInfo(0).label).toBe('Gypsum')
  expect([4, 7, undefined].map((level) => getLevelInfo(level).color)).toEqual(Array(3).fill(Colors.platinum))
})

test('line breaks that the service writes out become real ones', () => expect(nl2br('a\\nb\\nc')).toBe('a\nb\nc'))

test('each phrase is bold where it first occurs behind the one before', async () => {
  const bold = { fontWeight: 'bold' } as const
  await render(renderBoldMatchText('one two one three two', ['one', 'two'], {}, bold))
  expect(screen.getByText('one two one three two')).toBeTruthy()
  expect(screen.getByText('one')).toHaveStyle(bold)
  expect(screen.getByText('two')).toHaveStyle(bold)
  await render(renderBoldMatchText('one two', ['three', 'two'], {}, bold))
  expect(screen.getByText('one two')).not.toHaveStyle(bold)
})
