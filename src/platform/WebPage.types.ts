import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface WebPageProps {
  /** Only http and https pages are shown; for any other address the box stays empty. */
  url: string
  /** Keeps no cookies, cache or storage. */
  isPrivate?: boolean
  /** Run in every page before its own scripts, and once more script after each load. Phones only. */
  scriptBeforeLoad?: string
  scriptAfterLoad?: string
  /** Texts that the page posts to the app. */
  onMessage?: (text: string) => void
  onLoadEnd?: () => void
  /** Shown until the first page has loaded. */
  loading?: ReactNode
  style?: StyleProp<ViewStyle>
}
