import type { StyleProp, ViewStyle } from 'react-native'

/** A box that fades in and out for as long as it is there. */
export interface PulseProps {
  style?: StyleProp<ViewStyle>
}
