import type { ReactNode } from 'react'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'

interface Props {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Takes the taps that nothing on it takes. Screen readers and the keyboard pass it by. */
export const TapArea = (props: Props) => <Pressable accessible={false} tabIndex={-1} {...props} />
