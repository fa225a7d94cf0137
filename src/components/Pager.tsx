import { Children, Component, createContext, createRef, type ReactNode } from 'react'
import {
  type Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  View,
} from 'react-native'
import { fullHeight } from '@/core/AppConstants'
import { listStyles } from '@/platform/listStyles'
import { wheelPages } from '@/platform/wheelPages'
import { WindowHeight, WindowWidth } from '@/theme/scale'

interface Props {
  /** One for each page; a page gets the pager's own size. Only those in sight and beside it are mounted. */
  children: ReactNode
  /** Side by side, not one below another. */
  horizontal?: boolean
  /** The page it opens at. */
  initialPage?: number
  scrollEnabled?: boolean
  /** Another page has come to rest: by a swipe, or by `scrollTo` with animation. */
  onPage?: (index: number) => void
  /** The same a moment before: nine tenths of it are in sight. It may still go back. */
  onShow?: (index: number) => void
  /** Moves with the pages: 1.5 is half way from the second to the third. */
  position?: Animated.Value
}

interface State {
  /** The page that fills most of the pager. */
  nearest: number
  size: number
  /** A pager inside is moving: a finger can't take both along. */
  isHeld: boolean
}

/** How a pager tells the one around it that it moves. */
const Surrounding = createContext((_isMoving: boolean) => {})

/**
 * Pages to swipe through, one at a time. The next one is there before it is reached:
 *
 *     <Pager onPage={(shown) => this.setState({ shown })}>
 *       {videos.map((video, index) => <VideoPage key={video.id} {...video} isPlaying={index === this.state.shown} />)}
 *     </Pager>
 *
 * A pager may lie in a page of another one that swipes the other way.
 */
export class Pager extends Component<Props, State> {
  static contextType = Surrounding

  state: State = {
    nearest: this.props.initialPage ?? 0,
    size: this.props.horizontal ? WindowWidth : fullHeight || WindowHeight,
    isHeld: false,
  }
  private list = createRef<ScrollViewInstance>()
  private shown = this.state.nearest
  private reached = this.state.nearest
  private offset = this.reached * this.state.size
  private firstOffset = this.place(this.reached)
  private isMoving = false
  private leaveWheel?: () => void

  componentDidMount() {
    if (this.reached) this.scrollTo(this.reached, false) // a browser doesn't take `contentOffset`
    this.leaveWheel = wheelPages(this.list.current, !!this.props.horizontal, this.turn)
  }

  componentDidUpdate(_: Props, before: State) {
    if (before.size !== this.state.size && this.reached) this.scrollTo(this.reached, false)
  }

  componentWillUnmount() {
    this.leaveWheel?.()
    this.tellMoving(false)
  }

  /** Without animation the page is there at once, and nothing is told. */
  scrollTo(index: number, animated = true) {
    if (!animated) this.arrive(index)
    this.list.current?.scrollTo({ ...this.place(index), animated })
  }

  /** No finger and no animation moves the pages. */
  isAtRest = () => !this.isMoving

  private turn = (pages: number) => {
    if (this.isScrollable) this.scrollTo(this.reached + pages)
  }

  private get isScrollable() {
    return this.props.scrollEnabled !== false && !this.state.isHeld
  }

  private place(index: number) {
    const offset = index * this.state.size
    return this.props.horizontal ? { x: offset, y: 0 } : { x: 0, y: offset }
  }

  private arrive(index: number) {
    this.shown = index
    this.reached = index
    this.offset = index * this.state.size
    this.follow(index)
    this.tellMoving(false)
  }

  private follow(position: number) {
    this.props.position?.setValue(position)
    const nearest = Math.round(position)
    if (nearest !== this.state.nearest) this.setState({ nearest })
  }

  private tellMoving(isMoving: boolean) {
    if (isMoving === this.isMoving) return
    this.isMoving = isMoving
    ;(this.context as typeof this.hold)(isMoving)
  }

  // Browsers don't tell the end of a swipe. It is where two reports in a row name the place of one page.
  private scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>, isEnd = false) => {
    const { x, y } = nativeEvent.contentOffset
    const { size } = this.state
    const offset = this.props.horizontal ? x : y
    const isSlow = isEnd || Math.abs(offset - this.offset) <= 1
    this.offset = offset
    this.follow(offset / size)

    const index = Math.round(offset / size)
    const distance = Math.abs(offset - index * size)
    if (distance <= size / 10 && index !== this.shown) {
      this.shown = index
      this.props.onShow?.(index)
    }
    const isThere = isSlow && distance <= 1
    this.tellMoving(!isThere)
    if (isThere && index !== this.reached) {
      this.reached = index
      this.props.onPage?.(index)
    }
  }

  private endScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => this.scroll(event, true)

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    const size = this.props.horizontal ? width : height
    // A covered scene has no size.
    if (size && size !== this.state.size) this.setState({ size })
  }

  private hold = (isHeld: boolean) => this.setState({ isHeld })

  render() {
    const { children, horizontal } = this.props
    const { nearest, size } = this.state
    const pageSize = horizontal ? ({ width: size, height: '100%' } as const) : { height: size }
    return (
      <Surrounding value={this.hold}>
        <ScrollView
          ref={this.list}
          horizontal={horizontal}
          {...listStyles.paging(!!horizontal)}
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          scrollEnabled={this.isScrollable}
          contentOffset={this.firstOffset}
          scrollEventThrottle={1}
          onScroll={this.scroll}
          onMomentumScrollEnd={this.endScroll}
          onLayout={this.measure}
        >
          {Children.toArray(children).map((page, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a browser would follow a page that moves on, like the last one
            <View key={index} style={[pageSize, listStyles.page]} aria-hidden={index !== nearest}>
              {Math.abs(index - nearest) <= 1 && page}
            </View>
          ))}
        </ScrollView>
      </Surrounding>
    )
  }
}
