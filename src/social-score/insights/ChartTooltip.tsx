import { Text, View } from 'react-native'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { InsightChartSeries } from '../records'

interface Props {
  /** The position of the selected point in the chart, and the x position of the last point. */
  x: number
  y: number
  lastX: number
  heading?: string
  value: number
  series: InsightChartSeries
}

/** Above the point, or below it near the chart's top. Moved inwards near the left and right sides. */
function placeOf({ x, y, lastX }: Props) {
  const above = y - scale(65)
  const left = x - scale(60)
  const inwards = left < 0 ? scale(70) : left >= lastX - scale(120) ? -scale(70) : 0
  return { top: above < 0 ? y + scale(10) : above, left: left + inwards }
}

export function ChartTooltip(props: Props) {
  const { x, y, heading, value, series } = props
  return (
    <>
      <View style={[styles.dot, { left: x - DOT, top: y - DOT, backgroundColor: series.tooltipColor }]} />
      <View testID="tooltip" style={[styles.box, placeOf(props)]}>
        <Text numberOfLines={1} style={[FontStyle.text_book_11, styles.heading]}>
          {heading}
        </Text>
        <Text style={[FontStyle.text_book_23, { color: series.tooltipTextColor ?? Colors.white }]}>{value}</Text>
      </View>
    </>
  )
}

const DOT = 6

const styles = ScaledSheet.create({
  dot: { position: 'absolute', width: 2 * DOT, height: 2 * DOT, borderRadius: DOT },
  box: {
    position: 'absolute',
    width: '120@s',
    height: '55@s',
    justifyContent: 'center',
    paddingHorizontal: '10@s',
    borderRadius: 3,
    backgroundColor: Colors.black,
  },
  heading: { color: Colors.white },
})
