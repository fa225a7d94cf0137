import type { ReactNode } from 'react'
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

interface GrayscaleProps {
  /** Default: true. The children stay mounted when it changes. */
  enabled?: boolean
  /** Without `opacity`, which would make a box visible around a transparent picture on iOS: fade the children instead. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const isIos = Platform.OS === 'ios'

export function Grayscale({ enabled = true, style, children }: GrayscaleProps) {
  return (
    <View style={[style, enabled && !isIos && { filter: 'grayscale(1)' }]}>
      {children}
      {enabled && isIos && <View style={[StyleSheet.absoluteFill, styles.wash]} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // On iOS, React Native's grayscale filter does nothing. This layer takes the colour out of what is behind it. It is
  // translucent, so that the picture stays visible even if a system doesn't know the blend mode.
  wash: { backgroundColor: 'rgba(128, 128, 128, 0.8)', mixBlendMode: 'saturation', pointerEvents: 'none' },
})
