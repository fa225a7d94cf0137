import { type Component, startTransition } from 'react'
import { StyleSheet, UIManager, type ViewStyle, VirtualizedList } from 'react-native'
// @ts-expect-error: it has no types
import InteractionManager from 'react-native-web/dist/exports/InteractionManager'
import './dragScroll.web'
import type { ListStyles } from './listStyles.types'

const styles = StyleSheet.create({
  // With a transform, even one that does nothing, the browser finds sooner what lies under the finger.
  row: { contain: 'content', transform: 'scale(1)' } as ViewStyle,
  snappingItem: { scrollSnapAlign: 'start' } as ViewStyle,
  // The toolkit's own paging lets a strong swipe fly past pages.
  sideways: { scrollSnapType: 'x mandatory' } as ViewStyle,
  upwards: { scrollSnapType: 'y mandatory' } as ViewStyle,
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
  foot: { overflowAnchor: 'none' } as ViewStyle,
})

export const listStyles: ListStyles = {
  row: styles.row,
  snappingItem: styles.snappingItem,
  paging: (isHorizontal) => ({ style: isHorizontal ? styles.sideways : styles.upwards }),
  page: styles.page,
  // Without a layer of its own, which the toolkit gives every list: a feed has dozens of them.
  snapping: (paddingLeft) =>
    ({ scrollSnapType: 'x mandatory', scrollPaddingLeft: paddingLeft, transform: 'none' }) as ViewStyle,
}

type Tell = (x: number, y: number, width: number, height: number, left: number, top: number) => void

// Lists measure their rows. The toolkit finds a place by way of all parents: a tenth of the scripts' time in a scroll.
Object.assign(UIManager, {
  measure: (view: HTMLElement, tell: Tell) =>
    setTimeout(() => {
      const parent = view.parentElement
      if (!parent || !view.isConnected) return
      const { left, top } = view.getBoundingClientRect()
      const x = view.offsetLeft + parent.clientLeft
      const y = view.offsetTop + parent.clientTop
      tell(x, y, view.offsetWidth, view.offsetHeight, left, top)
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

/** Whether less than a window of drawn rows is left above or below the one in view. */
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

/** In milliseconds: so long may rows take that are needed soon, and so long others. */
const PATIENCE = 100
const LONG_PATIENCE = 600

// Rows that come near are drawn bit by bit between the frames. React begins anew whenever something else changes, such
// as a fading button: rows that wait for too long are drawn at once. The toolkit looks for the list's end only when the
// list moves: here also once the last rows are drawn, which may be later.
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
      this._maybeCallOnEdgeReached()
    }
    startTransition(() => setState.call(this, change, finish))
  },
  // It turns the wheel around for lists that run upwards, and makes all others wait for it at every turn.
  setupWebWheelHandler() {},
})

// A browser keeps in its place what is in sight while something above it grows. With a list's foot, below rows that aren't
// drawn yet, it would leap to the new end with each page that comes, and so on to the last one.
Object.assign(VirtualizedList, { defaultProps: { ListFooterComponentStyle: styles.foot } })

// Rows ahead are asked for between interactions. The toolkit waits for an idle browser, which may take seconds after a
// touch, unless it has a deadline.
InteractionManager.setDeadline(10)
