import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface WebPageProps {
  /** Only http and https pages are shown; for any other address the box stays empty. */
  url: string
  /** Keeps no cookies, cache or storage. */
  isPrivate?: boolean
  /** Runs in every page before the page's own scripts. Not in the browser, which isolates pages from each other. */
  scriptBeforeLoad?: string
  /** Runs in every page once it has loaded. Not in the browser. */
  scriptAfterLoad?: string
  /**
   * Called with a text that the page posts to the app, on phones with `window.ReactNativeWebView.postMessage(text)`.
   * Any page that the user opens here can do so: check `origin` ("https://example.com"), which is null when unknown.
   */
  onMessage?: (text: string, origin: string | null) => void
  onLoadEnd?: () => void
  /** Shown until the first page has loaded. */
  loading?: ReactNode
  style?: StyleProp<ViewStyle>
}
