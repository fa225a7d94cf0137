import type { ReactElement } from 'react'
import * as ReactNative from 'react-native'
import { StyleSheet, type ViewStyle } from 'react-native'
import type { GradientProps } from './Gradient.types'

// A plain <div>: each card has two or three gradients, and a `View` costs several times as much.
const { unstable_createElement: createElement } = ReactNative as unknown as {
  unstable_createElement: (tag: 'div', props: GradientElementProps) => ReactElement
}

type GradientElementProps = Pick<GradientProps, 'pointerEvents' | 'testID' | 'children'> & { style: unknown }

const TOP = { x: 0.5, y: 0 }
const BOTTOM = { x: 0.5, y: 1 }

function linearGradient({ colors, locations, start = TOP, end = BOTTOM }: GradientProps) {
  const across = end.x - start.x
  const down = end.y - start.y
  const sides = [down < 0 ? 'top' : down > 0 && 'bottom', across < 0 ? 'left' : across > 0 && 'right']
  // A horizontal or vertical gradient may start and end inside the box. A diagonal one goes from corner to corner.
  const [from, length] = across === 0 ? [down < 0 ? 1 - start.y : start.y, Math.abs(down)] : [start.x, across]
  const [first, share] = across && down ? [0, 1] : across < 0 ? [1 - start.x, -across] : [from, length]
  const stops = colors.map((color, index) => {
    const location = locations?.[index] ?? index / Math.max(1, colors.length - 1)
    return `${color} ${((first + location * share) * 100).toFixed(2)}%`
  })
  return `linear-gradient(to ${sides.filter(Boolean).join(' ') || 'bottom'}, ${stops.join(', ')})`
}

export function Gradient({ pointerEvents, testID, children, ...look }: GradientProps) {
  const style = [styles.box, look.style, { backgroundImage: linearGradient(look) }]
  return createElement('div', { pointerEvents, testID, children, style })
}

// The default styles of a `View`.
const styles = StyleSheet.create({
  box: {
    position: 'relative',
    zIndex: 0,
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minWidth: 0,
    minHeight: 0,
    boxSizing: 'border-box',
    borderWidth: 0,
    borderStyle: 'solid',
  } as ViewStyle,
})
