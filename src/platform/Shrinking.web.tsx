import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { ShrinkingProps } from './Shrinking.types'

// By the browser: an animation costs each card of a feed much, and most are never pressed.
export const Shrinking = ({ isPressed, scale, style, children }: ShrinkingProps) => (
  <View style={[styles.box, style, isPressed && { transform: [{ scale }] }]}>{children}</View>
)

const styles = StyleSheet.create({ box: { transitionProperty: 'transform', transitionDuration: '100ms' } as ViewStyle })
