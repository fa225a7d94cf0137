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
/** As far down as a finger can take the banner. */
const LOWEST = OPEN + 20
/** Less of a way up is still a tap. */
const SWIPE = 20
const STAY_MS = 2000

const banner = () => store.getState().pushNotification
const hide = () => store.dispatch(hidePushNotification())

/** The banner's way in and out, by itself and under a finger. */
export class BannerMotion {
  readonly offset = new Animated.Value(HIDDEN)
  readonly opacity = new Animated.Value(1)
  private timer?: ReturnType<typeof setTimeout>

  readonly finger = PanResponder.create({
    // While it fades it still keeps a second tap from what lies below.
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
    // The system has taken the finger: whatever it was, it was no tap.
    onPanResponderTerminate: (_, { dy }) => (dy < -SWIPE ? this.closeUp() : this.open()),
  })

  appear() {
    this.opacity.setValue(1) // the message before may still be fading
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
