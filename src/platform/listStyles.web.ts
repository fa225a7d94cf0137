import { type Component, startTransition } from 'react'
import { StyleSheet, UIManager, type ViewStyle, VirtualizedList } from 'react-native'
// @ts-expect-error: it has no types
import InteractionManager from 'react-native-web/dist/exports/InteractionManager'
import './dragScroll.web'
import type { ListStyles } from './listStyles.types'

const styles = StyleSheet.create({
  // With a transform, even one that does nothing, the browser finds sooner what lies under the finger.
  row: { contain: 'content', transform: 'scale(1)' } as ViewStyle,
  spinner: { contentVisibility: 'auto' } as ViewStyle,
  snappingItem: { scrollSnapAlign: 'start' } as ViewStyle,
  // The toolkit's own paging lets a strong swipe fly past pages.
  sideways: { scrollSnapType: 'x mandatory' } as ViewStyle,
  upwards: { scrollSnapType: 'y mandatory' } as ViewStyle,
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
})

export const listStyles: ListStyles = {
  row: styles.row,
  spinner: styles.spinner,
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

interface List {
  setState: Component['setState']
  _maybeCallOnEdgeReached: () => void
}

/** In milliseconds. */
const PATIENCE = 100

// Rows that come near are drawn bit by bit between the frames. React begins anew whenever something else changes, such
// as a fading button: rows that wait for too long are drawn at once. The toolkit looks for the list's end only when the
// list moves: here also once the last rows are drawn, which may be later.
const { setState } = VirtualizedList.prototype as unknown as List
Object.assign(VirtualizedList.prototype, {
  setState(this: List, change: object) {
    const hurry = setTimeout(() => setState.call(this, change), PATIENCE)
    const finish = () => {
      clearTimeout(hurry)
      this._maybeCallOnEdgeReached()
    }
    startTransition(() => setState.call(this, change, finish))
  },
})

// Rows ahead are asked for between interactions. The toolkit waits for an idle browser, which may take seconds after a
// touch, unless it has a deadline.
InteractionManager.setDeadline(10)
