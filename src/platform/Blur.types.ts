import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Blurs what lies under it. */
export interface BlurProps {
  /** 0 to 100; 50 when absent. */
  intensity?: number
  tint?: 'light' | 'dark' | 'default'
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}
