import { WindowHeight, WindowWidth } from '@/theme/scale'
import { GLOBAL_FULL_HEIGHT, GlobalState } from './GlobalState'

let matchRatio = 16 / 9
/** The height of each photo of a match, which shows two photos one above the other. */
export let matchImageHeight = (WindowWidth * matchRatio) / 2
export function setFullHeight(height: number) {
  GlobalState.set({ [GLOBAL_FULL_HEIGHT]: height || WindowHeight })
  matchRatio = Math.min(matchRatio, height / WindowWidth)
  matchImageHeight = (WindowWidth * matchRatio) / 2
  return height
}
