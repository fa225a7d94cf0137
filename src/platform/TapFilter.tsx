import { useState } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { quickTaps } from './quickTaps'
import type { TapFilterProps } from './TapFilter.types'

/** Keeps unwanted taps from what lies inside. */
export function TapFilter({ accepts, ...props }: TapFilterProps) {
  const [isQuick] = useState(quickTaps)
  const take = ({ nativeEvent }: GestureResponderEvent) =>
    !accepts(isQuick(nativeEvent.pageX, nativeEvent.pageY, nativeEvent.timestamp))
  return <View {...props} onStartShouldSetResponderCapture={take} />
}
