import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { keyboard } from '@/platform/keyboard'
import { PaddingFromBottom } from '@/theme/sizes'

interface Props {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** For a bar at a screen's bottom: the space that the phone's own edge needs goes while the keyboard is up. */
export function AboveKeyboard({ style, children }: Props) {
  const [isUp, setUp] = useState(false)
  useEffect(
    () =>
      keyboard.subscribe(
        () => setUp(true),
        () => setUp(false),
      ),
    [],
  )
  return <View style={[{ paddingBottom: isUp ? 0 : PaddingFromBottom }, style]}>{children}</View>
}
