import type { ReactNode } from 'react'
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native'

export interface RemoteImageProps {
  /** An address, or a picture of the app (`require('….png')`). */
  source: { uri?: string } | number | null | undefined
  style?: StyleProp<ImageStyle | ViewStyle>
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center'
  priority?: 'low' | 'normal' | 'high'
  /** "immutable": kept for as long as the address stays the same. "web": asked for again after a restart. */
  cacheType?: 'immutable' | 'web'
  blurRadius?: number
  accessibilityLabel?: string
  testID?: string
  onLoadStart?: () => void
  /** Told the picture's own size. */
  onLoad?: (size: { width: number; height: number }) => void
  /** Also after a failure. */
  onLoadEnd?: () => void
  /** Drawn over the picture, inside its box. */
  children?: ReactNode
}
