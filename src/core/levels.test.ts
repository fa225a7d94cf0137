import { Colors } from '@/theme/Colors'
import { getLevelInfo } from './levels'

test('a level that the app doesn’t know looks like the highest', () => {
  expect(getLevelInfo(0).label).toBe('Gypsum')
  expect([4, 7, undefined].map((level) => getLevelInfo(level).color)).toEqual(Array(3).fill(Colors.platinum))
})
