import { ActivityIndicator, type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native'
import { Colors } from './Colors'
import { SpinnerStyle } from './sheets/SpinnerStyle'

interface Props {
  size?: 'small' | 'large'
  color?: ColorValue
  style?: StyleProp<ViewStyle>
}

export function Spinner({ size = 'large', color, style }: Props) {
  return (
    <View style={[SpinnerStyle.containerStyle, style]}>
      <ActivityIndicator size={size} color={color || Colors.accentGradientEnd} />
    </View>
  )
}
