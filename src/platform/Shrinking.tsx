import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import type { ShrinkingProps } from './Shrinking.types'

export function Shrinking({ isPressed, scale, style, children }: ShrinkingProps) {
  const [size] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (!isPressed) return
    const resize = (toValue: number) => Animated.timing(size, { toValue, duration: 100, useNativeDriver: true }).start()
    resize(scale)
    return () => resize(1)
  }, [size, isPressed, scale])
  return <Animated.View style={[style, { transform: [{ scale: size }] }]}>{children}</Animated.View>
}
