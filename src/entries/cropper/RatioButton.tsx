import { Text } from 'react-native'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  label: string
  iconName: GlyphName
  ratioValue: number
  isSelected: boolean
  selectRatio: (ratio: number) => void
}

/** One of the formats that a photo can be cropped to. */
export const RatioButton = ({ label, iconName, ratioValue, isSelected, selectRatio }: Props) => (
  <TouchableOpacityDebounced
    accessibilityRole="radio"
    aria-checked={isSelected}
    style={[styles.button, isSelected && styles.selected]}
    onPress={() => selectRatio(ratioValue)}
  >
    <Icon name={iconName} size={scale(35)} color={Colors.white} style={styles.icon} />
    <Text style={[FontStyle.text_medium_16_ls02, styles.label]}>{label}</Text>
  </TouchableOpacityDebounced>
)

const styles = ScaledSheet.create({
  button: {
    width: '70@s',
    height: '80@s',
    marginRight: '10@s',
    borderRadius: '2@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white_o5,
  },
  selected: { backgroundColor: Colors.accentGradientEnd4 },
  icon: { marginBottom: '5@s' },
  label: { color: Colors.white },
})
