import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { isPage, originOf } from './addresses'
import { links } from './links'
import type { WebPageProps } from './WebPage.types'

export function WebPage(props: WebPageProps) {
  const { url, isPrivate = false, scriptBeforeLoad, scriptAfterLoad, onMessage, onLoadEnd, loading, style } = props
  const [loaded, setLoaded] = useState(false)
  return (
    <View style={[styles.box, style]}>
      {isPage(url) ? (
        <WebView
          source={{ uri: url }}
          incognito={isPrivate}
          injectedJavaScriptBeforeContentLoaded={scriptBeforeLoad}
          injectedJavaScript={scriptAfterLoad}
          onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data, originOf(nativeEvent.url))}
          onLoadEnd={() => {
            setLoaded(true)
            onLoadEnd?.()
          }}
          originWhitelist={['*']}
          onShouldStartLoadWithRequest={(request) => {
            if (isPage(request.url) || request.url.startsWith('about:') || request.isTopFrame === false) return true
            links.open(request.url).catch(() => {}) // a mail or a store page; nothing happens if no app can open it
            return false
          }}
        />
      ) : null}
      {loading && !loaded ? <View style={styles.loading}>{loading}</View> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
