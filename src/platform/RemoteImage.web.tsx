import { type ComponentProps, type ReactElement, type SyntheticEvent, useLayoutEffect, useRef } from 'react'
import * as toolkit from 'react-native'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { RemoteImageProps } from './RemoteImage.types'

interface PictureProps extends Omit<ComponentProps<'img'>, 'style'> {
  style: unknown
  testID?: string
}

// The browser's own element: it caches, costs the first screen no script, and takes the toolkit's styles as they are.
const { unstable_createElement: createElement } = toolkit as unknown as {
  unstable_createElement: (tag: 'img', props: PictureProps) => ReactElement
}

const BLANK = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** Only its edges are set: a browser then gives a picture the size that its file has. */
function hasNoSize(style: unknown) {
  const { position, width, height } = StyleSheet.flatten(style as ViewStyle) ?? {}
  return position === 'absolute' && width === undefined && height === undefined
}

export function RemoteImage(props: RemoteImageProps) {
  const { source, style, resizeMode = 'cover', priority, blurRadius, accessibilityLabel, testID, children } = props
  // A picture of the app comes as a record with its address here, not as a number.
  const uri = (source as { uri?: string } | null)?.uri || undefined
  const onLoadStart = useRef(props.onLoadStart)
  onLoadStart.current = props.onLoadStart
  // Before the browser can report the end of a picture that it has at hand.
  useLayoutEffect(() => {
    if (uri) onLoadStart.current?.()
  }, [uri])

  const draw = (place: unknown, id?: string) =>
    createElement('img', {
      key: uri,
      loading: priority === 'low' ? 'lazy' : undefined, // before the address, which starts the loading
      src: uri ?? BLANK, // without any, a browser draws a frame
      alt: accessibilityLabel ?? '',
      draggable: false,
      decoding: 'async',
      fetchPriority: priority === 'normal' ? undefined : priority,
      onLoad: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
        if (!uri) return
        const { naturalWidth: width, naturalHeight: height } = currentTarget
        if (currentTarget.src !== BLANK) props.onLoad?.({ width, height })
        props.onLoadEnd?.()
      },
      onError: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
        currentTarget.src = BLANK // no sign of a broken picture, and the end of loading is told
      },
      testID: id,
      style: [
        styles.picture,
        styles[resizeMode],
        place,
        hasNoSize(place) && styles.whole,
        !!blurRadius && { filter: `blur(${blurRadius}px)` },
      ],
    })
  if (!children) return draw(style, testID)
  return (
    <View testID={testID} style={[style as StyleProp<ViewStyle>, styles.box]}>
      {draw(StyleSheet.absoluteFill)}
      {children}
    </View>
  )
}

/** Fetches pictures before they are shown. */
export function preloadImages(addresses: string[]) {
  for (const src of addresses) Object.assign(new Image(), { src })
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  // What the toolkit gives its views.
  picture: {
    position: 'relative',
    boxSizing: 'border-box',
    flexShrink: 0,
    minWidth: 0,
    minHeight: 0,
    borderWidth: 0,
    borderStyle: 'solid',
    userSelect: 'none',
  },
  whole: { width: '100%', height: '100%' },
  cover: { objectFit: 'cover' },
  contain: { objectFit: 'contain' },
  stretch: { objectFit: 'fill' },
  center: { objectFit: 'scale-down' },
})
