import { type ComponentRef, createRef, PureComponent, type ReactNode } from 'react'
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

const keep = () => false

/** Else a browser takes two fingers for its own zoom. */
const forPinching = { touchAction: 'pan-y' } as ViewStyle

/** Lets two fingers take a picture out of its list and enlarge it. */
export class ImageZoomResponder extends PureComponent<Props> {
  private view = createRef<ComponentRef<typeof View>>()
  /** Where the fingers began, and the view with them. */
  private start: { x: number; y: number; distance: number; imageX: number; imageY: number } | null = null
  private unfollow?: () => void

  componentWillUnmount() {
    if (this.start) this.end()
    this.unfollow?.()
  }

  private wantsMove = (event: GestureResponderEvent) => fingersOf(event) !== null

  private begin = (event: GestureResponderEvent) => {
    const fingers = fingersOf(event)
    const place = this.view.current?.getBoundingClientRect()
    if (!fingers || !place) return
    this.start = { ...fingers, imageX: place.left, imageY: place.top }
    GlobalState.setScrollEnabled(false)
  }

  private move = (event: GestureResponderEvent) => {
    const fingers = fingersOf(event)
    if (!fingers || !this.start) return
    const { photoWidth: width, photoHeight: height, pictureToShown: source } = this.props
    const { x, y, imageX, imageY } = this.start
    // Two fingers that begin at one point enlarge from where they first part.
    this.start.distance ||= fingers.distance
    const newScale = this.start.distance ? fingers.distance / this.start.distance : 1
    store.dispatch(
      setImageZoom({ width, height, source, imageX, imageY, dx: fingers.x - x, dy: fingers.y - y, newScale }),
    )
    if (this.unfollow) return
    this.props.callbackHideImage(true)
    this.unfollow = store.subscribe(this.showAgain)
  }

  /** Once the enlarged picture is back at its place, or another one is enlarged. */
  private showAgain = () => {
    const { show, data } = store.getState().imageZoom
    if (show && data?.source === this.props.pictureToShown) return
    this.unfollow?.()
    this.unfollow = undefined
    this.props.callbackHideImage(false)
  }

  private end = () => {
    this.start = null
    if (this.unfollow) store.dispatch(animationHideImageZoom())
    GlobalState.setScrollEnabled(true)
  }

  render() {
    return (
      <View
        ref={this.view}
        style={[forPinching, this.props.style]}
        onMoveShouldSetResponderCapture={this.wantsMove}
        onResponderGrant={this.begin}
        onResponderMove={this.move}
        onResponderTerminationRequest={keep}
        onResponderRelease={this.end}
        onResponderTerminate={this.end}
      >
        {this.props.children}
      </View>
    )
  }
}
