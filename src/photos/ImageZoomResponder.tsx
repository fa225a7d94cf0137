import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import { GlobalState } from '@/core/GlobalState'
import { animationHideImageZoom, setImageZoom } from '@/store/ActionCreators'
import { store } from '@/store/store'

interface Props {
  /** The picture's size on the screen, and its URL. */
  photoWidth: number
  photoHeight: number
  pictureToShown: string
  /** Hides the picture in its list while an enlarged copy is shown above everything else. */
  callbackHideImage: (isHidden: boolean) => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

const fingersOf = ({ nativeEvent }: GestureResponderEvent) => {
  const [a, b] = nativeEvent.touches
  return a && b && nativeEvent.touches.length === 2
    ? {
        x: (a.pageX + b.pageX) / 2,
        y: (a.pageY + b.pageY) / 2,
        distance: Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY),
      }
    : null
}

const hasTwoFingers = (event: GestureResponderEvent) => fingersOf(event) !== null
const refuseTermination = () => false

/** Otherwise the browser zooms the whole page. */
const forPinching = { touchAction: 'pan-y' } as ViewStyle

/** Enlarges a picture with two fingers, above everything else on the screen. */
export function ImageZoomResponder(props: Props) {
  const { photoWidth: width, photoHeight: height, pictureToShown: source, callbackHideImage, style, children } = props
  const view = useRef<ComponentRef<typeof View>>(null)
  /** The position of the fingers and of the picture when the gesture began. */
  const start = useRef<{ x: number; y: number; distance: number; imageX: number; imageY: number }>(null)
  const unsubscribe = useRef<() => void>(null)

  const begin = (event: GestureResponderEvent) => {
    const fingers = fingersOf(event)
    const place = view.current?.getBoundingClientRect()
    if (!fingers || !place) return false
    start.current = { ...fingers, imageX: place.left, imageY: place.top }
    GlobalState.setScrollEnabled(false)
    return true // otherwise Android's list scrolls and ends the gesture
  }

  const move = (event: GestureResponderEvent) => {
    const fingers = fingersOf(event)
    if (!fingers || !start.current) return
    const { x, y, imageX, imageY } = start.current
    // If both fingers begin at the same point, the zoom starts from the first distance between them.
    start.current.distance ||= fingers.distance
    const { distance } = start.current
    const newScale = distance ? fingers.distance / distance : 1
    store.dispatch(
      setImageZoom({ width, height, source, imageX, imageY, dx: fingers.x - x, dy: fingers.y - y, newScale }),
    )
    if (unsubscribe.current) return
    callbackHideImage(true)
    unsubscribe.current = store.subscribe(showAgain)
  }

  /** Shows the picture in its list again once the copy is back in place, or another picture is enlarged. */
  function showAgain() {
    const { show, data } = store.getState().imageZoom
    if (show && data?.source === source) return
    unsubscribe.current?.()
    unsubscribe.current = null
    callbackHideImage(false)
  }

  const end = () => {
    start.current = null
    if (unsubscribe.current) store.dispatch(animationHideImageZoom())
    GlobalState.setScrollEnabled(true)
  }

  const leave = useEffectEvent(() => {
    if (start.current) end()
    unsubscribe.current?.()
  })
  useEffect(() => () => leave(), [])

  return (
    <View
      ref={view}
      style={[forPinching, style]}
      // As soon as the second finger is down: once the fingers move, Android's list may be faster.
      onStartShouldSetResponderCapture={hasTwoFingers}
      onMoveShouldSetResponderCapture={hasTwoFingers}
      onResponderGrant={begin}
      onResponderMove={move}
      onResponderTerminationRequest={refuseTermination}
      onResponderRelease={end}
      onResponderTerminate={end}
    >
      {children}
    </View>
  )
}
