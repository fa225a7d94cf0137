import type { ReactNode } from 'react'
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native'

interface KeyboardAvoidingProps {
  style?: StyleProp<ViewStyle>
  /** Distance between the top of the screen and this view. */
  offset?: number
  children?: ReactNode
}

/** Keeps its content above the on-screen keyboard. */
export function KeyboardAvoiding({ offset = 0, ...rest }: KeyboardAvoidingProps) {
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={offset} {...rest} />
}
