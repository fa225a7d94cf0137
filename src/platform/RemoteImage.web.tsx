import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { RemoteImageProps } from './RemoteImage.types'

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const
const FILL: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%', userSelect: 'none' }

/** The browser's own element: it caches, and costs the first screen no script. */
export function RemoteImage(props: RemoteImageProps) {
  const { source, style, resizeMode = 'cover', priority, blurRadius, accessibilityLabel, testID, children } = props
  // A picture of the app comes as a record with its address here, not as a number.
  const uri = (source as { uri?: string } | null)?.uri
  const onLoadStart = useRef(props.onLoadStart)
  onLoadStart.current = props.onLoadStart
  // Before the browser can report the end of a picture that it has at hand.
  useLayoutEffect(() => {
    if (uri) onLoadStart.current?.()
  }, [uri])
  return (
    <View testID={testID} style={[style as StyleProp<ViewStyle>, styles.box]}>
      {uri ? (
        <img
          key={uri}
          src={uri}
          alt={accessibilityLabel ?? ''}
          draggable={false}
          decoding="async"
          fetchPriority={priority === 'normal' ? 'auto' : priority}
          onLoad={props.onLoadEnd}
          onError={({ currentTarget }) => {
            currentTarget.style.visibility = 'hidden' // no sign of a broken picture
            props.onLoadEnd?.()
          }}
          style={{ ...FILL, objectFit: FITS[resizeMode], filter: blurRadius ? `blur(${blurRadius}px)` : undefined }}
        />
      ) : null}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
