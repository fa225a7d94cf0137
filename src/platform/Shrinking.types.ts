import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** A box that gets smaller while it is pressed. */
export interface ShrinkingProps {
  isPressed: boolean
  /** Of its size, while pressed. */
  scale: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
