import type { StyleProp, ViewStyle } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { ScaledSheet } from '@/theme/scale'

const colors = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.1)']

/** A thin shadow above a bar at the bottom of a screen. */
export const ShadowOnTopView = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Gradient pointerEvents="none" colors={colors} style={[styles.strip, style]} />
)

const styles = ScaledSheet.create({
  strip: { position: 'absolute', left: 0, right: 0, top: '-3@s', height: '3@s' },
})
