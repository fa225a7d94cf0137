import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** A box that gets smaller while it is pressed. */
export interface ShrinkingProps {
  isPressed: boolean
  /** The scale while pressed; 1 is the full size. */
  scale: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
