import { type ReactNode, useState } from 'react'
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import { useStableCallback } from '@/core/useStableCallback'
import { useTimeouts } from '@/core/useTimeouts'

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

/** The touch that lasts, or the last one. */
interface Touch {
  /** When it began, if another may still make a double tap of it. */
  time: number
  x: number
  y: number
  hasMoved?: boolean
  isHeld?: boolean
  /** It follows a tap so soon that it makes a double tap of it. */
  isSecond?: boolean
  /** Until then a tap belongs to what has just ended. */
  quietUntil: number
  singleTap?: ReturnType<typeof setTimeout>
  hold?: ReturnType<typeof setTimeout>
}

const SINGLE_TAP_MS = 500
/** A finger that goes so far doesn't tap, also where nothing can scroll. */
const MOVED = 10

/** Tells a tap, a double tap and a held touch from each other. */
export function DoubleTapTouchable({
  onDoubleTap,
  oneTapCallback,
  onPressIn,
  onPressOut,
  delay = 300,
  disabled,
  style,
  testID,
  children,
}: Props) {
  const after = useTimeouts()
  const [last] = useState<Touch>(() => ({ time: Number.NEGATIVE_INFINITY, quietUntil: 0, x: 0, y: 0 }))

  const beQuiet = () => {
    clearTimeout(last.singleTap)
    last.quietUntil = Date.now() + delay
  }

  // In the meantime much can have happened.
  const tellTap = useStableCallback(() => oneTapCallback?.())
  const startHold = useStableCallback(() => {
    last.isHeld = true
    onPressIn?.()
  })

  const start = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const now = Date.now()
    last.isSecond = now - last.time < delay
    last.time = last.isSecond ? Number.NEGATIVE_INFINITY : now
    last.x = pageX
    last.y = pageY
    last.hasMoved = false
    if (last.isSecond) clearTimeout(last.singleTap)
    else if (onPressIn) last.hold = after(startHold, delay)
  }

  const move = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    last.hasMoved ||= Math.hypot(pageX - last.x, pageY - last.y) >= MOVED
  }

  const end = () => {
    clearTimeout(last.hold)
    if (!last.isHeld) return
    last.isHeld = false
    beQuiet()
    onPressOut?.()
  }

  // A swipe, whether or not it scrolls, or two fingers that zoom: no half of a double tap, and a tap just before it no
  // longer counts.
  const terminate = () => {
    clearTimeout(last.singleTap)
    last.time = Number.NEGATIVE_INFINITY
    end()
  }

  const release = (event: GestureResponderEvent) => {
    move(event) // a browser keeps the first points of a way to itself
    if (last.hasMoved) return terminate()
    end()
    if (last.isSecond) {
      beQuiet()
      onDoubleTap(event)
    } else if (oneTapCallback && Date.now() >= last.quietUntil) {
      last.singleTap = after(tellTap, SINGLE_TAP_MS)
    }
  }

  return (
    <View
      style={style}
      testID={testID}
      onStartShouldSetResponder={() => !disabled}
      onResponderGrant={start}
      onResponderMove={move}
      onResponderRelease={release}
      // A list that still glides from an earlier swipe takes no touch away; a second finger does, to zoom.
      onResponderTerminationRequest={({ nativeEvent }) => !!last.hasMoved || nativeEvent.touches?.length > 1}
      onResponderTerminate={terminate}
    >
      {children}
    </View>
  )
}
