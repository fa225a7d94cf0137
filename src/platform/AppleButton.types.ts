import type { StyleProp, ViewStyle } from 'react-native'

/** The system's black "Continue with Apple" button, in the system's language. iOS only. */
export interface AppleButtonProps {
  cornerRadius?: number
  /** Must set a width and a height. */
  style?: StyleProp<ViewStyle>
  onPress: () => void
}
