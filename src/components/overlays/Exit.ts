import { Animated } from 'react-native'
import { nativeDriver } from '@/platform/nativeDriver'

export const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: nativeDriver })

/** Closes an overlay with an animation, and only once, however often the user taps. */
export class Exit {
  isClosing = false

  /** `end` also runs if the overlay is unmounted during the animation. */
  run(animation: Animated.CompositeAnimation, end: () => void) {
    if (this.isClosing) return
    this.isClosing = true
    animation.start(end)
  }
}
