import type { ViewStyle } from 'react-native'

// Plain records: the switch merges them field by field with what its caller passes.
export const CustomSwitchStyle = {
  boxStyles: { borderRadius: 20 } satisfies ViewStyle,
  switchStyles: { alignSelf: 'flex-end' } satisfies ViewStyle,
}
