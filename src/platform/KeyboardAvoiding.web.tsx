import { useEffect, useState } from 'react'
import { View } from 'react-native'
import type { KeyboardAvoidingProps } from './KeyboardAvoiding.types'
import { keyboard } from './keyboard'

export function KeyboardAvoiding({ style, children }: KeyboardAvoidingProps) {
  const [height, setHeight] = useState(0)
  useEffect(() => keyboard.subscribe(setHeight, () => setHeight(0)), [])
  return <View style={[style, height > 0 && { paddingBottom: height }]}>{children}</View>
}
