import { PureComponent } from 'react'
import { Animated, PanResponder, View, type ViewStyle } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { animate } from '@/components/overlays/Exit'
import { nativeDriver } from '@/platform/nativeDriver'
import { forMembers } from '@/session/forMembers'
import { hidePushNotification } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { scale } from '@/theme/scale'
import { PushNotificationStyle } from '@/theme/sheets/PushNotificationStyle'
import { clearOfTop } from '@/theme/sizes'
import { openBanner } from '../destinations'
import type { BannerContent } from './BannerContent'

const HIDDEN = scale(-100)
const OPEN = clearOfTop(40)
/** As far down as a finger can take the banner. */
const LOWEST = OPEN + 20
/** Less of a way up is still a tap. */
const SWIPE = 20
const STAY_MS = 2000

const bound = connect(({ pushNotification }) => pushNotification, { hidePushNotification })
type Props = ConnectedProps<typeof bound>

/** The banner that tells of a push message while the app is looked at, above every scene. */
class Banner extends PureComponent<Props, { Content: typeof BannerContent | null }> {
  state = { Content: null as typeof BannerContent | null }
  private offset = new Animated.Value(HIDDEN)
  private opacity = new Animated.Value(1)
  private timer?: ReturnType<typeof setTimeout>

  private finger = PanResponder.create({
    // While it fades it still keeps a second tap from what lies below.
    onStartShouldSetPanResponder: () => this.props.show,
    onPanResponderGrant: () => {
      clearTimeout(this.timer)
      this.offset.stopAnimation()
    },
    onPanResponderMove: (_, { dy }) => this.offset.setValue(Math.min(dy, LOWEST)),
    onPanResponderRelease: (_, { dy }) => {
      if (dy > 0) this.open()
      else if (dy < -SWIPE) this.closeUp()
      else this.handlePress()
    },
    // The system has taken the finger: whatever it was, it was no tap.
    onPanResponderTerminate: (_, { dy }) => (dy < -SWIPE ? this.closeUp() : this.open()),
  })

  componentDidUpdate({ show }: Props) {
    if (this.props.show && !show) this.appear()
    if (!this.props.show && show) this.close()
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private async appear() {
    // Loaded with the first message: the app starts without it.
    const layouts = await import('./BannerContent').catch(() => null)
    if (!layouts) return this.props.hidePushNotification() // offline again; the notification centre tells it, too
    if (!this.props.show) return
    this.setState({ Content: layouts.BannerContent })
    this.opacity.setValue(1) // the message before may still be fading
    this.offset.setValue(HIDDEN)
    this.open()
  }

  private slide = (toValue: number) =>
    Animated.spring(this.offset, { toValue, tension: 40, friction: 5, useNativeDriver: nativeDriver })

  private open() {
    this.slide(OPEN).start(({ finished }) => {
      if (finished && this.props.show) this.timer = setTimeout(this.props.hidePushNotification, STAY_MS)
    })
  }

  private close() {
    clearTimeout(this.timer)
    animate(this.opacity, 0, 300).start(({ finished }) => {
      if (!finished) return
      this.offset.setValue(HIDDEN)
      this.opacity.setValue(1)
    })
  }

  private closeUp() {
    this.slide(HIDDEN).start()
    this.props.hidePushNotification()
  }

  private handlePress = () => {
    const { data } = this.props
    if (data) forMembers(() => openBanner(data))
    this.props.hidePushNotification()
  }

  render() {
    const { show, data } = this.props
    const { Content } = this.state
    if (!data || !Content) return null
    return (
      <Animated.View
        {...this.finger.panHandlers}
        role="alert"
        aria-live="polite"
        aria-hidden={!show}
        style={[
          PushNotificationStyle.mainContainer,
          forDragging,
          { opacity: this.opacity, transform: [{ translateY: this.offset }] },
        ]}
      >
        <View pointerEvents="none">
          <Content {...data} />
        </View>
      </Animated.View>
    )
  }
}

// Else a browser scrolls what lies below.
const forDragging = { touchAction: 'none', userSelect: 'none' } as ViewStyle

export const PushNotification = bound(Banner)
