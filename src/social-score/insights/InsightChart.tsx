import { ticks } from 'd3-array'
import { curveCardinal, line } from 'd3-shape'
import { useId, useState } from 'react'
import { View } from 'react-native'
import Svg, { Defs, G, Line, LinearGradient, Path, Text } from 'react-native-svg'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { gradientStops } from '../gradientStops'
import type { InsightChartSeries, InsightRecord } from '../records'
import { ChartTooltip } from './ChartTooltip'

interface Props {
  data: InsightRecord
  /** Pressing a point shows its value. */
  hasTooltip: boolean
}

/** Converts a position or a value into a coordinate of the chart. */
type Scale = (value: number) => number

const WIDTH = maxWidthWithPadding - scale(50)
const HEIGHT = scale(160)
/** Places the chart's right end where the card's padding begins. */
const LEFT = maxWidthWithPadding - scale(12) - WIDTH
const SIDE = scale(device.os === 'ios' ? 3 : 5)
const INSET = 20
/** The distance from a point at which a touch still selects it. */
const REACH = 10

const curve = curveCardinal.tension(0)
const hasValue = (value: number | null) => value !== null

/** A line with gaps where values are missing. */
function SeriesLine({ series, x, y }: { series: InsightChartSeries; x: Scale; y: Scale }) {
  const id = useId()
  const { data, colors } = series
  const path = line<number | null>(
    (_, position) => x(position),
    (value) => y(Number(value)),
  )
    .defined(hasValue)
    .curve(curve)(data)
  return (
    <>
      <Defs>
        {/* In chart coordinates: relative to a horizontal line, which has no height, it would show no colours. */}
        <LinearGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          x1={x(data.findIndex(hasValue))}
          x2={x(data.findLastIndex(hasValue))}
          y1="0"
          y2="0"
        >
          {gradientStops([...colors].reverse())}
        </LinearGradient>
      </Defs>
      <Path d={path ?? undefined} fill="none" stroke={`url(#${id})`} strokeWidth={5} strokeLinecap="round" />
    </>
  )
}

/** "26 December: 83, 50. 27 December: …" */
const spokenValues = (lines: InsightChartSeries[], headings: string[]) =>
  headings
    .map((heading, position) => [heading, lines.flatMap(({ data }) => data[position] ?? []).join(', ')])
    .filter(([, values]) => values)
    .map((pair) => pair.join(': '))
    .join('. ')

export function InsightChart({ data: card, hasTooltip }: Props) {
  const [selected, setSelected] = useState<number | null>(null)
  const close = () => setSelected(null)
  const { title, data: lines = [], dataX = [], dataTooltipLabel = [] } = card
  const top = card.maxY || 1
  const [first] = lines
  const last = (first?.data.length ?? 0) - 1
  const x: Scale = (position) => SIDE + (position * (WIDTH - 2 * SIDE)) / Math.max(1, last)
  const y: Scale = (value) => INSET + (1 - value / top) * (HEIGHT - 2 * INSET)
  // Moves the outer grid lines inwards, or half of their width would be cut off.
  const inside = (position: number) => (position === 0 ? scale(0.5) : position === last ? -scale(1) : 0)
  const selectedValue = selected === null ? null : first?.data[selected]
  return (
    // While the tooltip is open, a touch anywhere only closes it, and only when the touch ends. If the touched element
    // were removed earlier, a browser would not report the end, and would take the next touch for a second finger.
    <View
      style={styles.chart}
      onStartShouldSetResponderCapture={() => selected !== null}
      onResponderRelease={close}
      onResponderTerminate={close}
    >
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={`${title}. ${spokenValues(lines, dataTooltipLabel.length ? dataTooltipLabel : dataX)}`}
      >
        <Svg width={maxWidthWithPadding} height={HEIGHT + scale(5)}>
          {ticks(0, top, 5).map((value) => (
            <Text key={value} {...label} fontSize={10} x={LEFT - scale(5)} y={y(value) + 3} textAnchor="end">
              {value}
            </Text>
          ))}
          <G x={LEFT}>
            {first?.data.map((_, position) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: its position is its only id
              <G key={position} x={x(position)}>
                <Line
                  x1={inside(position)}
                  x2={inside(position)}
                  y1={HEIGHT * 0.1}
                  y2={HEIGHT * 0.9}
                  stroke={Colors.gray6}
                />
                <Text {...label} fontSize={11} y={HEIGHT} textAnchor="middle">
                  {dataX[position]}
                </Text>
              </G>
            ))}
            {lines.map((series, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no ids
              <SeriesLine key={index} series={series} x={x} y={y} />
            ))}
          </G>
        </Svg>
      </View>
      {hasTooltip && first && (
        <View style={styles.points}>
          {selected !== null && selectedValue != null ? (
            <ChartTooltip
              x={x(selected)}
              y={y(selectedValue)}
              lastX={x(last)}
              heading={card.dataTooltipLabel?.[selected]}
              value={selectedValue}
              series={first}
            />
          ) : (
            <Points values={first.data} x={x} y={y} onPress={setSelected} />
          )}
        </View>
      )}
    </View>
  )
}

interface PointsProps {
  values: (number | null)[]
  x: Scale
  y: Scale
  onPress: (position: number) => void
}

const Points = ({ values, x, y, onPress }: PointsProps) =>
  values.map(
    (value, position) =>
      value !== null && (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: its position is its only id
          key={position}
          testID={`point-${position}`}
          style={[styles.point, { left: x(position) - REACH, top: y(value) - REACH }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={() => onPress(position)}
        />
      ),
  )

const label = { fill: Colors.gray2, fontFamily: FontStyle.text_book_11.fontFamily }

const styles = ScaledSheet.create({
  chart: { marginHorizontal: '-12@s' },
  points: { position: 'absolute', left: LEFT },
  point: { position: 'absolute', width: 2 * REACH, height: 2 * REACH, borderRadius: REACH },
})
