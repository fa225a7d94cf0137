import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

interface GrayscaleProps {
  /** Default: true. The children stay mounted when it changes. */
  enabled?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function Grayscale({ enabled = true, style, children }: GrayscaleProps) {
  return <View style={[style, enabled && { filter: 'grayscale(1)' }]}>{children}</View>
}
