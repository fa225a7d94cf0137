import { Dimensions, PixelRatio, Platform, StatusBar } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import type { Screen } from './screen.types'

const window = Dimensions.get('window')
const isAndroid = Platform.OS === 'android'
const navigationBarHeight = (isAndroid && initialWindowMetrics?.insets.bottom) || 0

export const screen: Screen = {
  width: window.width,
  height: window.height - navigationBarHeight,
  screenHeight: Dimensions.get('screen').height,
  pixelRatio: PixelRatio.get(),
  statusBarHeight: (isAndroid ? StatusBar.currentHeight : initialWindowMetrics?.insets.top) ?? 0,
  navigationBarHeight,
}
