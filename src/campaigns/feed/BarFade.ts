import { Animated } from 'react-native'
import { setDarkStatusBar, setLightStatusBar } from '@/core/statusBar'

/** Scrolled further, the bar is white. */
const BAR_OVER_PICTURE = 100

/** The explore tab's bar, transparent over the first picture. It follows the scrolling without being drawn again. */
export class BarFade {
  /** 0 or 1, and between them for a moment. */
  opacity = new Animated.Value(0)
  isOpaque = false

  follow(y: number) {
    const isOpaque = y > BAR_OVER_PICTURE
    if (isOpaque === this.isOpaque) return
    this.isOpaque = isOpaque
    // Colours can't run on the phone's animation thread.
    Animated.timing(this.opacity, { toValue: isOpaque ? 1 : 0, duration: 100, useNativeDriver: false }).start()
    this.showStatusBar()
  }

  showStatusBar() {
    if (this.isOpaque) setDarkStatusBar()
    else setLightStatusBar()
  }
}
