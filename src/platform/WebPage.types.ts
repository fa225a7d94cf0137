import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface WebPageProps {
  /** Only http and https pages are shown; for any other address the box stays empty. */
  url: string
  /** Keeps no cookies, cache or storage. */
  isPrivate?: boolean
  /** Runs in every page before the page's own scripts. Not in a browser, where pages are closed to each other. */
  scriptBeforeLoad?: string
  /** Runs in every page once it has loaded. Not in a browser. */
  scriptAfterLoad?: string
  /**
   * A text that the page posts to the app: on phones with `window.ReactNativeWebView.postMessage(text)`. Any page that
   * the user comes to can do so: `origin` ("https://example.com") tells which one did, null when that can't be known.
   */
  onMessage?: (text: string, origin: string | null) => void
  onLoadEnd?: () => void
  /** Shown until the first page has loaded. */
  loading?: ReactNode
  style?: StyleProp<ViewStyle>
}
