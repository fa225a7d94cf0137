import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet } from '@/theme/scale'
import { TouchableWithoutFeedbackDebounced } from './TouchableWithoutFeedbackDebounced'

interface Props {
  text: string
  textStyle?: StyleProp<TextStyle>
  iconName?: GlyphName
  iconSize?: number
  toggleIconStyle?: StyleProp<ViewStyle>
  buttonStyle?: StyleProp<ViewStyle>
  toggled: boolean
  onPress: () => void
}

/** One pill in a row of choices. */
export const CustomToggleButton = ({ text, textStyle, iconName, toggled, buttonStyle, onPress, ...icon }: Props) => (
  <TouchableWithoutFeedbackDebounced
    animated
    debounceTime={0}
    onPress={onPress}
    accessibilityRole="radio"
    aria-checked={toggled}
  >
    <View style={[styles.body, toggled ? styles.toggled : styles.flat, buttonStyle]}>
      {iconName && (
        <View style={[styles.glyph, icon.toggleIconStyle]}>
          <Icon name={iconName} size={icon.iconSize} color={toggled ? Colors.gray2 : Colors.gray3} />
        </View>
      )}
      <Text
        style={[
          toggled ? FontStyle.text_regular_12 : FontStyle.text_book_12,
          { color: toggled ? Colors.gray11 : Colors.gray3 },
          textStyle,
        ]}
      >
        {text}
      </Text>
    </View>
  </TouchableWithoutFeedbackDebounced>
)

const styles = ScaledSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: '20@s',
    paddingHorizontal: '15@s',
    paddingVertical: '5@s',
  },
  toggled: {
    backgroundColor: Colors.white,
    elevation: 1,
    shadowColor: Colors.black,
    shadowOffset: { width: 0, height: '1@s' },
    shadowOpacity: 0.15,
    shadowRadius: '2@s',
  },
  flat: { backgroundColor: Colors.gray7 },
  glyph: { width: '28@s', height: '28@s', alignItems: 'center', justifyContent: 'center' },
})
