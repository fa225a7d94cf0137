import { Pressable, StyleSheet, Text } from 'react-native'
import { CheckRing } from '@/components/CheckRing'
import { FontStyle } from '@/theme/FontStyle'
import { RadioButtonStyle } from '@/theme/sheets/RadioButtonStyle'

interface Props {
  text: string
  checked: boolean
  onPress: () => void
}

/** A radio button that a second press unselects. */
export const ReportPhotoItem = ({ text, checked, onPress }: Props) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={checked}
    style={({ pressed }) => [RadioButtonStyle.containerRule, pressed && styles.pressed]}
    onPress={onPress}
  >
    <CheckRing checked={checked} />
    <Text style={[FontStyle.text_book_14, RadioButtonStyle.textRule, RadioButtonStyle.titleRule]}>{text}</Text>
  </Pressable>
)

const styles = StyleSheet.create({ pressed: { opacity: 0.9 } })
