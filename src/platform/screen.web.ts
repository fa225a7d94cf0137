import type { Screen } from './screen.types'
import { simulator } from './simulator/simulator'

// On a desktop the app runs in a frame with round corners, which would otherwise cut off parts of the top bar.
const FRAME_TOP = window.frameElement ? 24 : 0
const navigationBarHeight = simulator?.facts.navigationBarHeight ?? 0

export const screen: Screen = {
  width: window.innerWidth,
  height: window.innerHeight - navigationBarHeight,
  screenHeight: window.innerHeight,
  pixelRatio: window.devicePixelRatio,
  statusBarHeight: simulator?.facts.statusBarHeight || FRAME_TOP,
  navigationBarHeight,
}
