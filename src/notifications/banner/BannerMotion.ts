import { Animated, PanResponder } from 'react-native'
import { animate } from '@/components/overlays/Exit'
import { nativeDriver } from '@/platform/nativeDriver'
import { requireSignIn } from '@/session/requireSignIn'
import { hidePushNotification } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { scale } from '@/theme/scale'
import { clearOfTop } from '@/theme/sizes'
import { openBanner } from '../destinations'

const HIDDEN = scale(-100)
const OPEN = clearOfTop(40)
/** The lowest position to which the user can drag the banner. */
const LOWEST = OPEN + 20
/** A shorter movement up still counts as a tap. */
const SWIPE = 20
const STAY_MS = 2000

const banner = () => store.getState().pushNotification
const hide = () => store.dispatch(hidePushNotification())

/** Moves the banner in and out, by itself or when the user drags it. */
export class BannerMotion {
  readonly offset = new Animated.Value(HIDDEN)
  readonly opacity = new Animated.Value(1)
  private timer?: ReturnType<typeof setTimeout>

  readonly finger = PanResponder.create({
    // While the banner fades out, a second tap does nothing, but doesn't reach the screen below either.
    onStartShouldSetPanResponder: () => banner().show,
    onPanResponderGrant: () => {
      clearTimeout(this.timer)
      this.offset.stopAnimation()
    },
    onPanResponderMove: (_, { dy }) => this.offset.setValue(Math.min(dy, LOWEST)),
    onPanResponderRelease: (_, { dy }) => {
      if (dy > 0) this.open()
      else if (dy < -SWIPE) this.closeUp()
      else this.press()
    },
    // The system has taken over the gesture, so it wasn't a tap.
    onPanResponderTerminate: (_, { dy }) => (dy < -SWIPE ? this.closeUp() : this.open()),
  })

  appear() {
    this.opacity.setValue(1) // the previous message may still be fading out
    this.offset.setValue(HIDDEN)
    this.open()
  }

  fade() {
    this.stop()
    animate(this.opacity, 0, 300).start(({ finished }) => {
      if (!finished) return
      this.offset.setValue(HIDDEN)
      this.opacity.setValue(1)
    })
  }

  stop() {
    clearTimeout(this.timer)
  }

  private slide = (toValue: number) =>
    Animated.spring(this.offset, { toValue, tension: 40, friction: 5, useNativeDriver: nativeDriver })

  private open() {
    this.slide(OPEN).start(({ finished }) => {
      if (finished && banner().show) this.timer = setTimeout(hide, STAY_MS)
    })
  }

  private closeUp() {
    this.slide(HIDDEN).start()
    hide()
  }

  private press() {
    const { data } = banner()
    if (data) requireSignIn(() => openBanner(data))
    hide()
  }
}
