import type { ScrollViewProps, ViewStyle } from 'react-native'

/** Styles and props that make lists in the browser as smooth as on phones. */
export interface ListStyles {
  /** For a row of a long list: a change inside it causes no layout or paint of the other rows. */
  row: ViewStyle | undefined
  /** `snapping` (for the list) and `snappingItem` (for its items) replace `snapToInterval`. */
  snapping(paddingLeft: number): ViewStyle | undefined
  snappingItem: ViewStyle | undefined
  /** `paging` (for the list) and `page` (for its items) make a list of pages: a swipe moves by one page only. */
  paging(isHorizontal: boolean): Pick<ScrollViewProps, 'pagingEnabled' | 'style'>
  page: ViewStyle | undefined
}
