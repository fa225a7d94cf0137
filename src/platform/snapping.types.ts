import type { ViewStyle } from 'react-native'

/** What a horizontal list needs beside `snapToInterval` to come to rest at the start of an item. */
export interface Snapping {
  list(paddingLeft: number): ViewStyle | undefined
  item: ViewStyle | undefined
}
