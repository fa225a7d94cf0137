import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { spokenGlyph } from '@/components/spokenGlyph'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

interface Props {
  onPress: () => void
  size?: number
  iconColor?: string
  iconStyle?: StyleProp<TextStyle>
  /** Shown instead of the icon. */
  source?: ImageSourcePropType
  imageStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
}

/** The "three dots" button, which opens more actions. */
export const MultiFunctionButton = ({ onPress, size, iconColor, iconStyle, source, imageStyle, style }: Props) => (
  <TouchableOpacityDebounced
    accessibilityLabel={spokenGlyph('dots')}
    activeOpacity={0.8}
    hitSlop={8}
    style={style}
    onPress={onPress}
  >
    {source ? (
      <Image source={source} style={imageStyle} resizeMode="contain" />
    ) : (
      <Icon name="dots" size={size} color={iconColor ?? Colors.black} style={iconStyle} />
    )}
  </TouchableOpacityDebounced>
)
