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
  /** "contain", "stretch" or "center"; anything else means "cover". */
  resizeMode?: string
  priority?: RemoteImageProps['priority']
  cacheType?: RemoteImageProps['cacheType']
  /** `source` is a video: plays it without sound. */
  isVideo?: boolean
  onLoadStart?: () => void
  /** Also called after a failure. */
  onLoadEnd?: () => void
  /** Shown on top of the picture. */
  children?: ReactNode
}

const modes = ['contain', 'stretch', 'center'] as const

/** A remote picture, or the app's placeholder if there is no usable URL. */
export function ImagePH({ source, resizeMode, priority = 'high', cacheType = 'immutable', ...props }: Props) {
  const { isVideo, style, ...rest } = props
  const mode = modes.find((name) => name === resizeMode) ?? 'cover'
  const uri = source?.uri && source.uri !== 'undefined' ? source.uri : null
  if (isVideo) return <VideoPlayer uri={uri ?? ''} muted resizeMode="cover" style={style as StyleProp<ViewStyle>} />
  return (
    <RemoteImage
      {...rest}
      source={uri ? { uri } : placeholder}
      style={[mode === 'cover' && styles.loading, style]}
      priority={priority}
      cacheType={cacheType}
      resizeMode={mode}
    />
  )
}

// Grey while loading, but only with "cover": a picture that is shown whole may have transparent parts, where the grey
// would stay visible.
const styles = StyleSheet.create({ loading: { backgroundColor: Colors.gray6 } })
