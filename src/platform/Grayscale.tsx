import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

interface GrayscaleProps {
  /** Off: the children keep their colours, and stay mounted when it changes. On when absent. */
  enabled?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Draws its children without colour. */
export function Grayscale({ enabled = true, style, children }: GrayscaleProps) {
  return <View style={[style, enabled && { filter: 'grayscale(1)' }]}>{children}</View>
}
