export interface RefreshControlProps {
  refreshing: boolean
  onRefresh: () => void
  /** Of the turning sign; a phone that knows only one takes the first. */
  colors?: string[]
  /** How far below the list's top edge the sign stands. */
  progressViewOffset?: number
  testID?: string
}
