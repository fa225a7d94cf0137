import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import type { ShrinkingProps } from './Shrinking.types'

export function Shrinking({ isPressed, scale, style, children }: ShrinkingProps) {
  const [size] = useState(() => new Animated.Value(1))
  const toValue = isPressed ? scale : 1
  useEffect(() => {
    Animated.timing(size, { toValue, duration: 100, useNativeDriver: true }).start()
  }, [size, toValue])
  return <Animated.View style={[style, { transform: [{ scale: size }] }]}>{children}</Animated.View>
}
