import type { ReactNode } from 'react'
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native'

export interface RemoteImageProps {
  /** An address, or a picture of the app (`require('….png')`). */
  source: { uri: string } | number | null
  style?: StyleProp<ImageStyle | ViewStyle>
  resizeMode?: 'cover' | 'contain' | 'stretch' | 'center'
  priority?: 'low' | 'normal' | 'high'
  /** "immutable": kept for as long as the address stays the same. "web": as the server's headers say. */
  cacheType?: 'immutable' | 'web' | 'cacheOnly'
  tintColor?: string
  blurRadius?: number
  accessibilityLabel?: string
  testID?: string
  onLoadStart?: () => void
  /** Also after a failure. */
  onLoadEnd?: () => void
  /** Drawn over the picture, inside its box. */
  children?: ReactNode
}
