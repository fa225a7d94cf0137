import { Dimensions, PixelRatio, Platform } from 'react-native'
import { measuredWindow } from './MeasuredWindow'
import type { Screen } from './screen.types'

// Only unit tests read the sizes without a measured window.
const { width, height } = measuredWindow?.frame ?? Dimensions.get('window')
const { top, bottom } = measuredWindow?.insets ?? { top: 0, bottom: 0 }
const navigationBarHeight = Platform.OS === 'android' ? bottom : 0

export const screen: Screen = {
  width,
  height: height - navigationBarHeight,
  screenHeight: Dimensions.get('screen').height,
  pixelRatio: PixelRatio.get(),
  statusBarHeight: top,
  navigationBarHeight,
}
