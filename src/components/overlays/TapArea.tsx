import type { ReactNode } from 'react'
import { type GestureResponderEvent, Pressable, type StyleProp, type ViewStyle } from 'react-native'

interface Props {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

// In the browser, a click into a text field also reaches the elements around the field.
const isTextField = ({ target }: GestureResponderEvent) =>
  ['INPUT', 'TEXTAREA'].includes((target as { tagName?: string } | null)?.tagName ?? '')

/** Handles taps that no element inside it handles. Screen readers and the keyboard skip it. */
export const TapArea = ({ onPress, ...props }: Props) => (
  <Pressable accessible={false} tabIndex={-1} onPress={(event) => isTextField(event) || onPress?.()} {...props} />
)
