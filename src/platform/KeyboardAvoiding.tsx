import { KeyboardAvoidingView } from 'react-native'
import type { KeyboardAvoidingProps } from './KeyboardAvoiding.types'

/** Keeps its content above the on-screen keyboard. */
export function KeyboardAvoiding({ offset = 0, ...rest }: KeyboardAvoidingProps) {
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={offset} {...rest} />
}
