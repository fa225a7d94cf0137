import { View } from 'react-native'
import { RadioButtonStyle } from '@/theme/sheets/RadioButtonStyle'

/** The ring before a choice, filled once it is chosen. */
export const CheckRing = ({ checked }: { checked: boolean }) => (
  <View style={RadioButtonStyle.containerCheckboxRound}>
    {checked && <View style={RadioButtonStyle.checkboxRound} />}
  </View>
)
