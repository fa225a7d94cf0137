import { View, type ViewStyle } from 'react-native'
import type { BlurProps } from './Blur.types'

const TINTS = { light: '249, 249, 249', dark: '25, 25, 25', default: '255, 255, 255' }

export function Blur({ intensity = 50, tint = 'default', style, children }: BlurProps) {
  const glass = {
    backdropFilter: `blur(${intensity / 5}px)`,
    backgroundColor: `rgba(${TINTS[tint]}, ${(intensity / 100) * (tint === 'default' ? 0.3 : 0.7)})`,
  } as ViewStyle
  return <View style={[glass, style]}>{children}</View>
}
