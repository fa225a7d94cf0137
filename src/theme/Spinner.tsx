import { ActivityIndicator, type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native'
import { listStyles } from '@/platform/listStyles'
import { Colors } from './Colors'
import { SpinnerStyle } from './sheets/SpinnerStyle'

interface Props {
  size?: 'small' | 'large'
  color?: ColorValue
  style?: StyleProp<ViewStyle>
}

export function Spinner({ size = 'large', color, style }: Props) {
  const length = size === 'large' ? 36 : 20
  return (
    <View style={[SpinnerStyle.containerStyle, style]}>
      <ActivityIndicator
        size={size}
        color={color || Colors.accentGradientEnd}
        style={[listStyles.spinner, { width: length, height: length }]}
      />
    </View>
  )
}
