import { Animated } from 'react-native'
import { setDarkStatusBar, setLightStatusBar } from '@/core/statusBar'

/** The bar is white from this scroll position on. */
const BAR_OVER_PICTURE = 100

/** Fades the explore tab's bar: transparent over the first picture, then white. Scrolling doesn't rerender the bar. */
export class BarFade {
  /** 0 or 1, and between them during the fade. */
  opacity = new Animated.Value(0)
  isOpaque = false

  follow(y: number) {
    const isOpaque = y > BAR_OVER_PICTURE
    if (isOpaque === this.isOpaque) return
    this.isOpaque = isOpaque
    // The native driver can't animate colours.
    Animated.timing(this.opacity, { toValue: isOpaque ? 1 : 0, duration: 100, useNativeDriver: false }).start()
    this.showStatusBar()
  }

  showStatusBar() {
    if (this.isOpaque) setDarkStatusBar()
    else setLightStatusBar()
  }
}
