export interface RefreshControlProps {
  refreshing: boolean
  onRefresh: () => void
  /** The spinner's colours. Only Android uses more than the first. */
  colors?: string[]
  /** Distance between the list's top edge and the spinner. */
  progressViewOffset?: number
  testID?: string
}
