import { type Component, startTransition } from 'react'
import { StyleSheet, UIManager, type ViewStyle, VirtualizedList } from 'react-native'
// @ts-expect-error: it has no types
import InteractionManager from 'react-native-web/dist/exports/InteractionManager'
import './dragScroll.web'
import type { ListStyles } from './listStyles.types'

const styles = StyleSheet.create({
  // The transform changes nothing visible, but lets the browser find the element under the finger faster.
  row: { contain: 'content', transform: 'scale(1)' } as ViewStyle,
  snappingItem: { scrollSnapAlign: 'start' } as ViewStyle,
  // Not `pagingEnabled`: in React Native Web, a strong swipe then skips pages.
  horizontal: { scrollSnapType: 'x mandatory' } as ViewStyle,
  vertical: { scrollSnapType: 'y mandatory' } as ViewStyle,
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
  footer: { overflowAnchor: 'none' } as ViewStyle,
})

export const listStyles: ListStyles = {
  row: styles.row,
  snappingItem: styles.snappingItem,
  paging: (isHorizontal) => ({ style: isHorizontal ? styles.horizontal : styles.vertical }),
  page: styles.page,
  // React Native Web gives every list its own compositing layer by a transform. A feed has dozens of these lists, so
  // they get none.
  snapping: (paddingLeft) =>
    ({ scrollSnapType: 'x mandatory', scrollPaddingLeft: paddingLeft, transform: 'none' }) as ViewStyle,
}

type MeasureCallback = (x: number, y: number, width: number, height: number, left: number, top: number) => void

// Lists measure their rows. React Native Web's `measure` walks through all parents, which took a tenth of the script
// time while scrolling.
Object.assign(UIManager, {
  measure: (view: HTMLElement, callback: MeasureCallback) =>
    setTimeout(() => {
      const parent = view.parentElement
      if (!parent || !view.isConnected) return
      const { left, top } = view.getBoundingClientRect()
      const x = view.offsetLeft + parent.clientLeft
      const y = view.offsetTop + parent.clientTop
      callback(x, y, view.offsetWidth, view.offsetHeight, left, top)
    }),
})

interface Metrics {
  offset: number
  length: number
}
interface List {
  props: { data: unknown; getItemCount: (data: unknown) => number }
  state: { cellsAroundViewport: { first: number; last: number } }
  setState: Component['setState']
  _scrollMetrics: { offset: number; visibleLength: number }
  __getFrameMetricsApprox: (index: number, props: List['props']) => Metrics
  _maybeCallOnEdgeReached: () => void
}

/** Returns whether less than one screen of rendered rows is left above or below the visible part. */
function runsShort(list: List) {
  const { props, state, _scrollMetrics: view } = list
  const { first, last } = state.cellsAroundViewport
  const end = props.getItemCount(props.data) - 1
  if (last < first || last > end) return true // the rows have changed
  const top = list.__getFrameMetricsApprox(first, props)
  const bottom = list.__getFrameMetricsApprox(last, props)
  return (
    (first > 0 && top.offset > view.offset - view.visibleLength) ||
    (last < end && bottom.offset + bottom.length < view.offset + 2 * view.visibleLength)
  )
}

/** In milliseconds: how long rows may wait that are needed soon, and how long all others. */
const PATIENCE = 100
const LONG_PATIENCE = 600

// Renders new rows in a transition: in short steps between the frames. React restarts a transition whenever something
// else changes, such as a fading button, so rows that have waited too long are rendered at once.
const { setState } = VirtualizedList.prototype as unknown as List
Object.assign(VirtualizedList.prototype, {
  setState(this: List, change: object) {
    let waited = 0
    const hurry = setInterval(() => {
      waited += PATIENCE
      if (waited < LONG_PATIENCE && !runsShort(this)) return
      clearInterval(hurry)
      setState.call(this, change)
    }, PATIENCE)
    const finish = () => {
      clearInterval(hurry)
      // React Native Web checks for the list's end only while the list scrolls. The last rows may be rendered later.
      this._maybeCallOnEdgeReached()
    }
    startTransition(() => setState.call(this, change, finish))
  },
  // Only inverted lists need React Native Web's wheel handler, and it delays scrolling in all others.
  setupWebWheelHandler() {},
})

// When content above the visible part grows, the browser scrolls to keep a visible element in place. That must not be
// the list's footer: the list would jump to its new end with every loaded page, until the last one.
Object.assign(VirtualizedList, { defaultProps: { ListFooterComponentStyle: styles.footer } })

// Lists request their next rows through `InteractionManager`. Without a deadline it waits until the browser is idle,
// which may take seconds after a touch.
InteractionManager.setDeadline(10)
