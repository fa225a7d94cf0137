import type { ViewStyle } from 'react-native'

// Plain objects: the switch merges them with its caller's styles, which win.
export const CustomSwitchStyle = {
  boxStyles: { borderRadius: 20 } satisfies ViewStyle,
  switchStyles: { alignSelf: 'flex-end' } satisfies ViewStyle,
}
