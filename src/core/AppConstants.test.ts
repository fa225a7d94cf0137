import { WindowWidth } from '@/theme/scale'
import * as AppConstants from './AppConstants'

const { setFullHeight } = AppConstants

test('the photos of a match fit the lowest height that was measured', () => {
  setFullHeight(WindowWidth * 3)
  expect(AppConstants.matchImageHeight).toBeCloseTo((WindowWidth * 16) / 9 / 2)
  setFullHeight(WindowWidth)
  setFullHeight(WindowWidth * 2)
  expect(AppConstants.matchImageHeight).toBeCloseTo(WindowWidth / 2)
  expect(AppConstants.fullHeight).toBe(WindowWidth * 2)
})
