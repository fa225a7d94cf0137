import type { StyleProp, ViewStyle } from 'react-native'

/** A box that keeps fading in and out. */
export interface PulseProps {
  style?: StyleProp<ViewStyle>
}
