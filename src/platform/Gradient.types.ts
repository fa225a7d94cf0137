import type { ReactNode } from 'react'
import type { StyleProp, ViewProps, ViewStyle } from 'react-native'

export interface GradientProps extends Pick<ViewProps, 'pointerEvents' | 'testID'> {
  /** At least two. */
  colors: readonly string[]
  /** One per colour, from 0 to 1. */
  locations?: readonly number[]
  /** `start` and `end` are fractions of the box's size. Default: from top to bottom. */
  start?: { x: number; y: number }
  end?: { x: number; y: number }
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
