import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Draws its children without colour. */
export interface GrayscaleProps {
  /** Off: the children keep their colours, and stay mounted when it changes. On when absent. */
  enabled?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
