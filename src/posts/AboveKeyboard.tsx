import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useIsKeyboardUp } from '@/core/useIsKeyboardUp'
import { PaddingFromBottom } from '@/theme/sizes'

interface Props {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** For a bar at a screen's bottom: the space that the phone's own edge needs goes while the keyboard is up. */
export function AboveKeyboard({ style, children }: Props) {
  const isUp = useIsKeyboardUp()
  return <View style={[{ paddingBottom: isUp ? 0 : PaddingFromBottom }, style]}>{children}</View>
}
