import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native'
import { ActivityIndicator } from '@/platform/ActivityIndicator'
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
        style={{ width: length, height: length }}
      />
    </View>
  )
}
