import type { ReactNode } from 'react'
import { type GestureResponderEvent, Pressable, type StyleProp, type ViewStyle } from 'react-native'

interface Props {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

// In a browser a click into a text field also reaches what lies around it.
const isTextField = ({ target }: GestureResponderEvent) =>
  ['INPUT', 'TEXTAREA'].includes((target as { tagName?: string } | null)?.tagName ?? '')

/** Takes the taps that nothing on it takes. Screen readers and the keyboard pass it by. */
export const TapArea = ({ onPress, ...props }: Props) => (
  <Pressable accessible={false} tabIndex={-1} onPress={(event) => isTextField(event) || onPress?.()} {...props} />
)
