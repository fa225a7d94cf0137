import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useIsKeyboardUp } from '@/core/useIsKeyboardUp'
import { PaddingFromBottom } from '@/theme/sizes'

interface Props {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Wraps a bar at the bottom of a screen: keeps the safe area below it free, except while the keyboard is open. */
export function AboveKeyboard({ style, children }: Props) {
  const isUp = useIsKeyboardUp()
  return <View style={[{ paddingBottom: isUp ? 0 : PaddingFromBottom }, style]}>{children}</View>
}
