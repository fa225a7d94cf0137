import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, type TextStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { Icon } from '@/theme/Icon'
import { spokenGlyph } from '@/theme/spokenGlyph'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

interface Props {
  onPress: () => void
  size?: number
  iconColor?: string
  iconStyle?: StyleProp<TextStyle>
  /** Shown in place of the glyph. */
  source?: ImageSourcePropType
  imageStyle?: StyleProp<ImageStyle>
}

/** Opens more actions. */
export const MultiFunctionButton = ({ onPress, size, iconColor, iconStyle, source, imageStyle }: Props) => (
  <TouchableOpacityDebounced activeOpacity={0.8} onPress={onPress} accessibilityLabel={spokenGlyph('dots')}>
    {source ? (
      <Image source={source} style={imageStyle} resizeMode="contain" />
    ) : (
      <Icon name="dots" size={size} color={iconColor ?? Colors.black} style={iconStyle} />
    )}
  </TouchableOpacityDebounced>
)
