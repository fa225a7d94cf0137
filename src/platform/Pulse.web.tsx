import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PulseProps } from './Pulse.types'

// By the browser: a screen full of skeletons would else keep the scripts busy that are to replace them.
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
