import type { Screen } from './screen.types'
import { simulator } from './simulator/simulator'

const navigationBarHeight = simulator?.facts.navigationBarHeight ?? 0

export const screen: Screen = {
  width: window.innerWidth,
  height: window.innerHeight - navigationBarHeight,
  screenHeight: window.innerHeight,
  pixelRatio: window.devicePixelRatio,
  hasNotch: false,
  statusBarHeight: simulator?.facts.statusBarHeight ?? 0,
  navigationBarHeight,
}
