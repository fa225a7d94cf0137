import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { ShrinkingProps } from './Shrinking.types'

// A CSS transition: an `Animated.Value` for each card of a feed is expensive, and most cards are never pressed.
export const Shrinking = ({ isPressed, scale, style, children }: ShrinkingProps) => (
  <View style={[styles.box, style, isPressed && { transform: [{ scale }] }]}>{children}</View>
)

const styles = StyleSheet.create({ box: { transitionProperty: 'transform', transitionDuration: '100ms' } as ViewStyle })
