import type { ScrollViewProps, ViewStyle } from 'react-native'

/** What lists need in a browser to be as smooth as on phones, where nothing of it is needed. */
export interface ListStyles {
  /** For a row of a long list: a change inside it doesn't lay out or paint the other rows again. */
  row: ViewStyle | undefined
  /** In place of `snapToInterval`, for the list and for its items. */
  snapping(paddingLeft: number): ViewStyle | undefined
  snappingItem: ViewStyle | undefined
  /** Make a list of pages: a swipe brings the next one and goes no further. */
  paging(isHorizontal: boolean): Pick<ScrollViewProps, 'pagingEnabled' | 'style'>
  page: ViewStyle | undefined
}
