import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isPage, originOf } from './addresses'
import { simulator } from './simulator/simulator'
import type { WebPageProps } from './WebPage.types'

/** Pages from the app's own origin don't get `allow-same-origin`: with it, they could remove their sandbox. */
function sandboxFor(url: string, isPrivate: boolean) {
  const keepsOrigin = !isPrivate && new URL(url).origin !== window.location.origin
  return `allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox${keepsOrigin ? ' allow-same-origin' : ''}`
}

export function WebPage({ url, isPrivate = false, onMessage, onLoadEnd, loading, style }: WebPageProps) {
  const [loaded, setLoaded] = useState(false)
  const frame = useRef<HTMLIFrameElement>(null)
  const latestOnMessage = useRef(onMessage)
  latestOnMessage.current = onMessage

  useEffect(() => {
    const listener = ({ source, data, origin }: MessageEvent) => {
      // A private page's origin is "null".
      if (source === frame.current?.contentWindow && typeof data === 'string')
        latestOnMessage.current?.(data, originOf(origin))
    }
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  return (
    <View style={[styles.box, style]}>
      {isPage(url) && URL.canParse(url) ? (
        <iframe
          ref={frame}
          src={url}
          title={new URL(url).host}
          sandbox={sandboxFor(url, isPrivate)}
          referrerPolicy="no-referrer"
          style={{ border: 0, flex: 1, width: '100%', height: '100%' }}
          onLoad={async () => {
            setLoaded(true)
            onLoadEnd?.()
            const text = await simulator?.ask('webPage.message', url)
            if (typeof text === 'string') latestOnMessage.current?.(text, originOf(url))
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
