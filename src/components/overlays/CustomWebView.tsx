import { useEffect } from 'react'
import { View } from 'react-native'
import { setHidePushOnAppStateChange } from '@/core/AppConstants'
import { WebPage } from '@/platform/WebPage'
import { CustomWebViewStyle } from '@/theme/sheets/CustomWebViewStyle'

export interface CustomWebViewOptions {
  url: string
  /** Of the bar. */
  title?: string
}

/** A page of the web inside the app. */
export function CustomWebView({ url }: CustomWebViewOptions) {
  useEffect(() => {
    // A page that opens another app keeps the in-app banner.
    setHidePushOnAppStateChange(false)
    return () => {
      setHidePushOnAppStateChange(true)
    }
  }, [])

  return (
    <View style={CustomWebViewStyle.fullWidth}>
      <WebPage url={url} style={CustomWebViewStyle.fullWidth} />
    </View>
  )
}
