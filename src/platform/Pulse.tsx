import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import type { PulseProps } from './Pulse.types'

export function Pulse({ style }: PulseProps) {
  const [value] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const to = (toValue: number) => Animated.timing(value, { toValue, duration: 700, useNativeDriver: true })
    Animated.loop(Animated.sequence([to(1), to(0)])).start()
    return () => value.stopAnimation()
  }, [value])
  const opacity = value.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] })
  return <Animated.View style={[{ opacity }, style]} />
}
