import { StyleSheet, UIManager, type ViewStyle } from 'react-native'
import './dragScroll.web'
import type { ListStyles } from './listStyles.types'

const styles = StyleSheet.create({
  row: { contain: 'content' } as ViewStyle,
  snappingItem: { scrollSnapAlign: 'start' } as ViewStyle,
  // The toolkit's own paging lets a strong swipe fly past pages.
  sideways: { scrollSnapType: 'x mandatory' } as ViewStyle,
  upwards: { scrollSnapType: 'y mandatory' } as ViewStyle,
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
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
