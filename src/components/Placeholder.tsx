import { useState } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { scale } from '@/theme/scale'
import { PlaceholderStyle } from '@/theme/sheets/PlaceholderStyle'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

interface Looks {
  imageSize?: number
  iconName?: GlyphName
  iconSize?: number
  iconColor?: string
  contentStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<TextStyle>
  buttonStyle?: StyleProp<ViewStyle>
  buttonTextStyle?: StyleProp<TextStyle>
}

interface Props extends Looks {
  text?: string
  /** Shown instead of the icon. */
  imageSource?: ImageSourcePropType
  hasButton?: boolean
  buttonText?: string
  buttonCallback?: () => void
}

const text = FontStyle.text_normal_14_ls16

/** Shown where there is no content: an icon, a text and perhaps a button. Icon and styles are read once, on mount; text and button may change. */
export function Placeholder({ text: message, imageSource, hasButton, buttonText, buttonCallback, ...given }: Props) {
  const [looks] = useState<Looks>(given)
  const { imageSize = scale(60), iconName = 'magnify', iconSize = scale(20), iconColor = Colors.black } = looks
  return (
    <View style={[PlaceholderStyle.content, looks.contentStyle]}>
      {imageSource ? (
        <Image source={imageSource} style={[PlaceholderStyle.icon, { width: imageSize, height: imageSize }]} />
      ) : (
        <Icon name={iconName} size={iconSize} color={iconColor} style={[PlaceholderStyle.icon, looks.iconStyle]} />
      )}
      <Text style={[text, PlaceholderStyle.text, looks.textStyle]}>{message}</Text>
      {hasButton && (
        <TouchableOpacityDebounced style={[PlaceholderStyle.button, looks.buttonStyle]} onPress={buttonCallback}>
          <Text style={[text, PlaceholderStyle.buttonText, looks.buttonTextStyle]}>{buttonText}</Text>
        </TouchableOpacityDebounced>
      )}
    </View>
  )
}
