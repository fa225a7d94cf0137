import { PureComponent, type ReactNode } from 'react'
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native'

interface Props {
  /** When the second touch ends: it could still have become a swipe. */
  onDoubleTap: (event: GestureResponderEvent) => void
  /** Some time after a tap, when it is sure that it stays alone. */
  oneTapCallback?: () => void
  /** The touch lasts. */
  onPressIn?: () => void
  /** A touch that has lasted ends. */
  onPressOut?: () => void
  /** Milliseconds between two touches that belong together, and until a touch counts as held. */
  delay?: number
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  children?: ReactNode
}

const SINGLE_TAP_MS = 500
/** A finger that goes so far doesn't tap, also where nothing can scroll. */
const MOVED = 10

/** Tells a tap, a double tap and a held touch from each other. */
export class DoubleTapTouchable extends PureComponent<Props> {
  private lastTouch = Number.NEGATIVE_INFINITY
  /** Until then a tap belongs to what has just ended. */
  private quietUntil = 0
  private singleTap?: ReturnType<typeof setTimeout>
  private hold?: ReturnType<typeof setTimeout>
  private isHeld = false
  /** The touch follows a tap so soon that it makes a double tap of it. */
  private isSecond = false
  private from = { x: 0, y: 0 }
  private hasMoved = false

  componentWillUnmount() {
    clearTimeout(this.singleTap)
    clearTimeout(this.hold)
  }

  private get delay() {
    return this.props.delay ?? 300
  }

  private beQuiet() {
    clearTimeout(this.singleTap)
    this.quietUntil = Date.now() + this.delay
  }

  private canStart = () => !this.props.disabled

  private start = (event: GestureResponderEvent) => {
    const now = Date.now()
    this.from = { x: event.nativeEvent.pageX, y: event.nativeEvent.pageY }
    this.hasMoved = false
    this.isSecond = now - this.lastTouch < this.delay
    if (this.isSecond) {
      this.lastTouch = Number.NEGATIVE_INFINITY
      clearTimeout(this.singleTap)
      return
    }
    this.lastTouch = now
    if (this.props.onPressIn) this.hold = setTimeout(this.startHold, this.delay)
  }

  private move = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    this.hasMoved ||= Math.hypot(pageX - this.from.x, pageY - this.from.y) >= MOVED
  }

  // A list that still glides from an earlier swipe takes no touch away; a second finger does, to zoom.
  private canTerminate = ({ nativeEvent }: GestureResponderEvent) => this.hasMoved || nativeEvent.touches?.length > 1

  private startHold = () => {
    this.isHeld = true
    this.props.onPressIn?.()
  }

  private endTouch() {
    clearTimeout(this.hold)
    if (!this.isHeld) return
    this.isHeld = false
    this.beQuiet()
    this.props.onPressOut?.()
  }

  private release = (event: GestureResponderEvent) => {
    this.move(event) // a browser keeps the first points of a way to itself
    if (this.hasMoved) return this.terminate()
    this.endTouch()
    if (this.isSecond) {
      this.beQuiet()
      this.props.onDoubleTap(event)
      return
    }
    if (this.props.oneTapCallback && Date.now() >= this.quietUntil)
      this.singleTap = setTimeout(() => this.props.oneTapCallback?.(), SINGLE_TAP_MS) // the newest, much can have happened
  }

  // A swipe, whether or not it scrolls, or two fingers that zoom: no half of a double tap.
  private terminate = () => {
    this.lastTouch = Number.NEGATIVE_INFINITY
    this.endTouch()
  }

  render() {
    return (
      <View
        style={this.props.style}
        testID={this.props.testID}
        onStartShouldSetResponder={this.canStart}
        onResponderGrant={this.start}
        onResponderMove={this.move}
        onResponderRelease={this.release}
        onResponderTerminationRequest={this.canTerminate}
        onResponderTerminate={this.terminate}
      >
        {this.props.children}
      </View>
    )
  }
}
