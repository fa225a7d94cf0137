import { Animated, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  /** The number of dots. */
  length: number
  /** The index of the page shown; a fraction while the pages move. */
  position: Animated.Value
}

const PITCH = 16

/** Page dots, with a bar that stretches from one dot to the next while the user swipes. */
export function Indicators({ length, position }: Props) {
  // Two steps per page: the bar covers one dot, then that dot and the next.
  const halves = Array.from({ length: 2 * length - 1 }, (_, i) => i)
  const inputRange = halves.map((half) => half / 2)
  const follow = (size: (half: number) => number) =>
    position.interpolate({
      inputRange,
      outputRange: halves.map((half) => scale(size(half))),
      extrapolate: 'clamp',
    })
  const bar = {
    width: follow((half) => (half % 2 ? PITCH + 6 : 6)),
    transform: [{ translateX: follow((half) => Math.floor(half / 2) * PITCH) }],
  }
  return (
    <View style={styles.row}>
      {halves.slice(0, length).map((i) => (
        <View key={i} style={styles.dot} />
      ))}
      <Animated.View style={[styles.bar, bar]} />
    </View>
  )
}

const dot = { height: '6@s', borderRadius: '3@s' } as const

const styles = ScaledSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', height: '6@s' },
  dot: { ...dot, width: '6@s', marginHorizontal: '5@s', backgroundColor: Colors.blue_o3 },
  bar: { ...dot, position: 'absolute', left: '5@s', backgroundColor: Colors.blue },
})
