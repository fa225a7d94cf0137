import { useState } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { quickTaps } from './quickTaps'
import type { TapFilterProps } from './TapFilter.types'

/** Blocks unwanted taps on its children. */
export function TapFilter({ accepts, ...props }: TapFilterProps) {
  const [isQuick] = useState(quickTaps)
  const blocks = ({ nativeEvent }: GestureResponderEvent) =>
    !accepts(isQuick(nativeEvent.pageX, nativeEvent.pageY, nativeEvent.timestamp))
  return <View {...props} onStartShouldSetResponderCapture={blocks} />
}
