import { useEffect } from 'react'
import { View } from 'react-native'
import { setHidePushOnAppStateChange } from '@/core/AppConstants'
import { WebPage } from '@/platform/WebPage'
import { CustomWebViewStyle } from '@/theme/sheets/CustomWebViewStyle'

export interface CustomWebViewOptions {
  url: string
  /** Title of the navigation bar. */
  title?: string
}

/** Shows a web page inside the app. */
export function CustomWebView({ url }: CustomWebViewOptions) {
  useEffect(() => {
    // If the page opens another app, the in-app push banner stays.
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
