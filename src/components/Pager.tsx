import {
  Children,
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import {
  type Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  View,
} from 'react-native'
import { GLOBAL_FULL_HEIGHT, GlobalState } from '@/core/GlobalState'
import { listStyles } from '@/platform/listStyles'
import { wheelPages } from '@/platform/wheelPages'
import { WindowWidth } from '@/theme/scale'

export interface PagerHandle {
  /** Without animation the page is there at once, and nothing is told. */
  scrollTo(index: number, animated?: boolean): void
  /** No finger and no animation moves the pages. */
  isAtRest(): boolean
}

interface Props {
  ref?: Ref<PagerHandle>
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

/** How a pager tells the one around it that it moves. */
const Surrounding = createContext((_isMoving: boolean) => {})

/**
 * Pages to swipe through, one at a time. The next one is there before it is reached:
 *
 *     <Pager onPage={setShown}>
 *       {videos.map((video, index) => <VideoPage key={video.id} {...video} isPlaying={index === shown} />)}
 *     </Pager>
 *
 * A pager may lie in a page of another one that swipes the other way.
 */
export function Pager({
  ref,
  children,
  horizontal = false,
  initialPage = 0,
  scrollEnabled = true,
  onPage,
  onShow,
  position,
}: Props) {
  const tellSurrounding = useContext(Surrounding)
  const [size, setSize] = useState(() => (horizontal ? WindowWidth : GlobalState.get(GLOBAL_FULL_HEIGHT)))
  /** The page that fills most of the pager. */
  const [nearest, setNearest] = useState(initialPage)
  /** A pager inside is moving: a finger can't take both along. */
  const [isHeld, setIsHeld] = useState(false)
  const list = useRef<ScrollViewInstance>(null)
  /** What the last report of the list has told. */
  const [now] = useState(() => ({
    shown: initialPage,
    reached: initialPage,
    offset: initialPage * size,
    isMoving: false,
  }))
  const isScrollable = scrollEnabled && !isHeld

  const place = (index: number) => (horizontal ? { x: index * size, y: 0 } : { x: 0, y: index * size })
  const [firstOffset] = useState(() => place(initialPage))

  const tellMoving = (isMoving: boolean) => {
    if (isMoving === now.isMoving) return
    now.isMoving = isMoving
    tellSurrounding(isMoving)
  }

  const follow = (offset: number) => {
    now.offset = offset
    position?.setValue(offset / size)
    setNearest(Math.round(offset / size))
  }

  const scrollTo = (index: number, animated = true) => {
    if (!animated) {
      now.shown = index
      now.reached = index
      follow(index * size)
      tellMoving(false)
    }
    list.current?.scrollTo({ ...place(index), animated })
  }
  useImperativeHandle(ref, () => ({ scrollTo, isAtRest: () => !now.isMoving }))

  const stay = useEffectEvent(() => {
    if (now.reached) scrollTo(now.reached, false)
  })
  // The first time, too: a browser doesn't take `contentOffset`.
  // biome-ignore lint/correctness/useExhaustiveDependencies: pages of another size lie elsewhere
  useLayoutEffect(() => stay(), [size])

  const turn = useEffectEvent((pages: number) => {
    if (isScrollable) scrollTo(now.reached + pages)
  })
  useEffect(() => wheelPages(list.current, horizontal, (pages) => turn(pages)), [horizontal])

  const rest = useEffectEvent(() => tellMoving(false))
  useEffect(() => () => rest(), [])

  // Browsers don't tell the end of a swipe. It is where two reports in a row name the place of one page.
  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>, isEnd = false) => {
    const offset = nativeEvent.contentOffset[horizontal ? 'x' : 'y']
    const isSlow = isEnd || Math.abs(offset - now.offset) <= 1
    follow(offset)

    const index = Math.round(offset / size)
    const distance = Math.abs(offset - index * size)
    if (distance <= size / 10 && index !== now.shown) {
      now.shown = index
      onShow?.(index)
    }
    const isThere = isSlow && distance <= 1
    tellMoving(!isThere)
    if (isThere && index !== now.reached) {
      now.reached = index
      onPage?.(index)
    }
  }

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout
    // A covered scene has no size.
    setSize((horizontal ? width : height) || size)
  }

  const pageSize = horizontal ? ({ width: size, height: '100%' } as const) : { height: size }
  return (
    <Surrounding value={setIsHeld}>
      <ScrollView
        ref={list}
        horizontal={horizontal}
        {...listStyles.paging(horizontal)}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        scrollEnabled={isScrollable}
        contentOffset={firstOffset}
        scrollEventThrottle={1}
        onScroll={scroll}
        onMomentumScrollEnd={(event) => scroll(event, true)}
        onLayout={measure}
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
