import { useState } from 'react'
import { Animated, View } from 'react-native'
import { Gradient } from '@/platform/Gradient'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { isIphoneX } from '@/theme/sizes'

interface Props {
  count: number
  /** The current story. */
  index: number
  /** Of the current story, 0 to 1. */
  progress: Animated.Value
}

function Indicator({ progress }: { progress: Animated.Value | 0 | 1 }) {
  const [width, setWidth] = useState(0)
  const shift =
    typeof progress === 'number'
      ? (progress - 1) * width
      : progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 0], extrapolate: 'clamp' })
  return (
    <View style={styles.track} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Animated.View style={[styles.bar, width === 0 && styles.unmeasured, { transform: [{ translateX: shift }] }]} />
    </View>
  )
}

/** One bar for each story: full, running or empty. */
export const StoryIndicators = ({ count, index, progress }: Props) => (
  <Gradient
    pointerEvents="none"
    colors={[Colors.transparent, Colors.totalBlack_o5]}
    locations={[0, 0.95]}
    style={styles.shade}
  >
    <View style={styles.row}>
      {Array.from({ length: count }, (_, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the stories never change places
        <Indicator key={at} progress={at === index ? progress : at < index ? 1 : 0} />
      ))}
    </View>
  </Gradient>
)

const styles = ScaledSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50@s', justifyContent: 'flex-end' },
  row: { height: isIphoneX() ? '40@s' : '20@s', marginHorizontal: '33@s', flexDirection: 'row' },
  track: { flex: 1, height: 2, marginHorizontal: 1, overflow: 'hidden', backgroundColor: Colors.white_o3 },
  bar: { height: 2, backgroundColor: Colors.white },
  unmeasured: { opacity: 0 },
})
