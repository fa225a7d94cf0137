import { StyleSheet, type ViewStyle } from 'react-native'
import type { ListStyles } from './listStyles.types'

const styles = StyleSheet.create({
  row: { contain: 'content' } as ViewStyle,
  snappingItem: { scrollSnapAlign: 'start' } as ViewStyle,
})

export const listStyles: ListStyles = {
  ...styles,
  // Without a layer of its own, which the toolkit gives every list: a feed has dozens of them.
  snapping: (paddingLeft) =>
    ({ scrollSnapType: 'x mandatory', scrollPaddingLeft: paddingLeft, transform: 'none' }) as ViewStyle,
}
