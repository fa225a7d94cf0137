import { View } from 'react-native'
import { RadioButtonStyle } from '@/theme/sheets/RadioButtonStyle'

/** The ring in front of a choice, filled when it is selected. */
export const CheckRing = ({ checked }: { checked: boolean }) => (
  <View style={RadioButtonStyle.containerCheckboxRound}>
    {checked && <View style={RadioButtonStyle.checkboxRound} />}
  </View>
)
