import type { StyleProp, ViewStyle } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { ScaledSheet } from '@/theme/scale'
import { baseNavbarHeight } from '@/theme/sizes'

const colors = ['rgba(0,0,0,0.1)', 'rgba(0,0,0,0)']

/** A thin shadow under a header. */
export const ShadowHeader = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Gradient pointerEvents="none" colors={colors} style={[styles.strip, style]} />
)

const styles = ScaledSheet.create({
  strip: { position: 'absolute', left: 0, right: 0, top: baseNavbarHeight, height: '3@s' },
})
