import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PulseProps } from './Pulse.types'

// A CSS animation: with `Animated`, a screen full of skeletons would slow down the scripts that load its content.
export const Pulse = ({ style }: PulseProps) => <View style={[styles.pulse, style]} />

const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: [{ '0%': { opacity: 0.3 }, '100%': { opacity: 1 } }],
    animationDuration: '700ms',
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  } as ViewStyle,
})
