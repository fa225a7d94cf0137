import { arc } from 'd3-shape'
import { memo, useId } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Svg, { Defs, G, LinearGradient, Path } from 'react-native-svg'
import { scale } from '@/theme/scale'
import { gradientStops } from '../gradientStops'

interface Props {
  size: number
  strokeWidth: number
  /** The gradient, from top to bottom. */
  colors: string[]
  /** The filled share, 0 to 1. */
  progress: number
  /** `start` and `end` are in half-turns, clockwise from 12 o'clock. */
  start: number
  end: number
  style?: StyleProp<ViewStyle>
}

const sector = arc().cornerRadius(10)

/** A part of a ring. Its unfilled part is pale. */
export const ProgressCircle = memo(({ size, strokeWidth, colors, progress, start, end, style }: Props) => {
  const id = useId()
  const outerRadius = size / 2
  const sectorTo = (to: number) =>
    sector({
      innerRadius: outerRadius - strokeWidth,
      outerRadius,
      startAngle: start * Math.PI,
      endAngle: to * Math.PI,
    }) ?? undefined
  return (
    <Svg width={size + scale(1)} height={size + scale(1)} style={style}>
      <Defs>
        <LinearGradient id={`${id}full`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(colors)}
        </LinearGradient>
        <LinearGradient id={`${id}faint`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(colors, 0.12)}
        </LinearGradient>
      </Defs>
      <G x={outerRadius} y={outerRadius}>
        <Path d={sectorTo(end)} fill={`url(#${id}faint)`} />
        {progress > 0 && <Path d={sectorTo(start + (end - start) * progress)} fill={`url(#${id}full)`} />}
      </G>
    </Svg>
  )
})
