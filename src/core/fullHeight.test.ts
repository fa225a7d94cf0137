import { WindowWidth } from '@/theme/scale'
import * as heights from './fullHeight'
import { GLOBAL_FULL_HEIGHT, GlobalState } from './GlobalState'

const { setFullHeight } = heights

test('the photos of a match fit the lowest height that was measured', () => {
  setFullHeight(WindowWidth * 3)
  expect(heights.matchImageHeight).toBeCloseTo((WindowWidth * 16) / 9 / 2)
  setFullHeight(WindowWidth)
  setFullHeight(WindowWidth * 2)
  expect(heights.matchImageHeight).toBeCloseTo(WindowWidth / 2)
  expect(GlobalState.get(GLOBAL_FULL_HEIGHT)).toBe(WindowWidth * 2)
})
