import type { ReactNode } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import placeholder from '@/assets/placeholder.jpg'
import { RemoteImage } from '@/platform/RemoteImage'
import type { RemoteImageProps } from '@/platform/RemoteImage.types'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { Colors } from '@/theme/Colors'

interface Props {
  source?: { uri?: string | null } | null
  style?: StyleProp<ImageStyle | ViewStyle>
  /** "contain", "stretch" or "center"; anything else covers the box. */
  resizeMode?: string
  priority?: RemoteImageProps['priority']
  cacheType?: RemoteImageProps['cacheType']
  /** Plays the address as a muted video. */
  isVideo?: boolean
  onLoadStart?: () => void
  /** Also after a failure. */
  onLoadEnd?: () => void
  /** Drawn over the picture. */
  children?: ReactNode
}

const modes = ['contain', 'stretch', 'center'] as const

/** A remote picture, or the app's placeholder where there is no usable address. */
export function ImagePH({ source, resizeMode, priority = 'high', cacheType = 'immutable', ...props }: Props) {
  const { isVideo, style, ...rest } = props
  const mode = modes.find((name) => name === resizeMode) ?? 'cover'
  const uri = source?.uri && source.uri !== 'undefined' ? source.uri : null
  if (isVideo) return <VideoPlayer uri={uri ?? ''} muted resizeMode="cover" style={style as StyleProp<ViewStyle>} />
  return (
    <RemoteImage
      {...rest}
      source={uri ? { uri } : placeholder}
      style={[mode === 'cover' && styles.onItsWay, style]}
      priority={priority}
      cacheType={cacheType}
      resizeMode={mode}
    />
  )
}

// What is shown whole may have holes, through which the grey would stay to be seen.
const styles = StyleSheet.create({ onItsWay: { backgroundColor: Colors.gray6 } })
