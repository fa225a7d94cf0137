import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import { GlobalState } from '@/core/GlobalState'
import { animationHideImageZoom, setImageZoom } from '@/store/ActionCreators'
import { store } from '@/store/store'

interface Props {
  /** The picture's size on the screen, and its address. */
  photoWidth: number
  photoHeight: number
  pictureToShown: string
  /** The picture is shown above everything else for a while: its own place is to be empty. */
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
const keep = () => false

/** Else a browser takes two fingers for its own zoom. */
const forPinching = { touchAction: 'pan-y' } as ViewStyle

/** Lets two fingers take a picture out of its list and enlarge it. */
export function ImageZoomResponder(props: Props) {
  const { photoWidth: width, photoHeight: height, pictureToShown: source, callbackHideImage, style, children } = props
  const view = useRef<ComponentRef<typeof View>>(null)
  /** Where the fingers began, and the view with them. */
  const start = useRef<{ x: number; y: number; distance: number; imageX: number; imageY: number }>(null)
  const unfollow = useRef<() => void>(null)

  const begin = (event: GestureResponderEvent) => {
    const fingers = fingersOf(event)
    const place = view.current?.getBoundingClientRect()
    if (!fingers || !place) return
    start.current = { ...fingers, imageX: place.left, imageY: place.top }
    GlobalState.setScrollEnabled(false)
  }

  const move = (event: GestureResponderEvent) => {
    const fingers = fingersOf(event)
    if (!fingers || !start.current) return
    const { x, y, imageX, imageY } = start.current
    // Two fingers that begin at one point enlarge from where they first part.
    start.current.distance ||= fingers.distance
    const { distance } = start.current
    const newScale = distance ? fingers.distance / distance : 1
    store.dispatch(
      setImageZoom({ width, height, source, imageX, imageY, dx: fingers.x - x, dy: fingers.y - y, newScale }),
    )
    if (unfollow.current) return
    callbackHideImage(true)
    unfollow.current = store.subscribe(showAgain)
  }

  /** Once the enlarged picture is back at its place, or another one is enlarged. */
  function showAgain() {
    const { show, data } = store.getState().imageZoom
    if (show && data?.source === source) return
    unfollow.current?.()
    unfollow.current = null
    callbackHideImage(false)
  }

  const end = () => {
    start.current = null
    if (unfollow.current) store.dispatch(animationHideImageZoom())
    GlobalState.setScrollEnabled(true)
  }

  const leave = useEffectEvent(() => {
    if (start.current) end()
    unfollow.current?.()
  })
  useEffect(() => () => leave(), [])

  return (
    <View
      ref={view}
      style={[forPinching, style]}
      onMoveShouldSetResponderCapture={hasTwoFingers}
      onResponderGrant={begin}
      onResponderMove={move}
      onResponderTerminationRequest={keep}
      onResponderRelease={end}
      onResponderTerminate={end}
    >
      {children}
    </View>
  )
}
