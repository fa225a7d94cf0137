import type { ReactNode } from 'react'
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native'

export interface RemoteImageProps {
  /** An address, or a picture of the app (`require('….png')`). */
  source: { uri?: string } | number | null | undefined
  style?: StyleProp<ImageStyle | ViewStyle>
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center'
  priority?: 'low' | 'normal' | 'high'
  /** "immutable", the default: cached on the device. "web": cached in memory, so loaded again after a restart. */
  cacheType?: 'immutable' | 'web'
  blurRadius?: number
  accessibilityLabel?: string
  testID?: string
  onLoadStart?: () => void
  /** Gets the picture's original size. */
  onLoad?: (size: { width: number; height: number }) => void
  /** Called after a failure, too. */
  onLoadEnd?: () => void
  /** Shown over the picture, inside its box. */
  children?: ReactNode
}
