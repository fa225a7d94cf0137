import type { ViewStyle } from 'react-native'
import type { Snapping } from './snapping.types'

// The browser's own way; it doesn't know the interval.
export const snapping: Snapping = {
  list: (paddingLeft) => ({ scrollSnapType: 'x mandatory', scrollPaddingLeft: paddingLeft }) as ViewStyle,
  item: { scrollSnapAlign: 'start' } as ViewStyle,
}
