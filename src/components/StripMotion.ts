import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'
import { scale } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'

/** So far the strip slides out of sight. */
const WAY = FilterHeight + scale(5)

/** Of a strip of tabs that lies over a list: it goes with the list, and comes back as soon as the list does. */
export class StripMotion {
  readonly translateY = new Animated.Value(0)
  private offset = 0
  private place = 0

  /** For another list, which begins at its top. */
  reset() {
    this.move(0, 0)
  }

  /** The list's `onScroll`. */
  follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = Math.max(0, nativeEvent.contentOffset.y)
    this.move(offset, Math.min(0, Math.max(-WAY, this.place + this.offset - offset)))
  }

  private move(offset: number, place: number) {
    this.offset = offset
    this.place = place
    this.translateY.setValue(place)
  }
}
