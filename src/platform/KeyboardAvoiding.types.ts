import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface KeyboardAvoidingProps {
  style?: StyleProp<ViewStyle>
  /** Distance between the top of the screen and this view. */
  offset?: number
  children?: ReactNode
}
