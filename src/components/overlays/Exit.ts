import { Animated } from 'react-native'
import { nativeDriver } from '@/platform/nativeDriver'

export const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: nativeDriver })

/** An overlay's way out: taken once, however often the overlay is asked to close. */
export class Exit {
  taken = false

  /** `end` also runs when the overlay is taken off the screen while it is still moving. */
  take(animation: Animated.CompositeAnimation, end: () => void) {
    if (this.taken) return
    this.taken = true
    animation.start(end)
  }
}
