import { useRef } from 'react'
import { type KeyDownEvent, View } from 'react-native'
import { forDragging, usePanHandlers } from '@/core/usePanHandlers'
import { Colors } from '@/theme/Colors'
import { elevation } from '@/theme/elevation'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  value: number
  /** `value` can be any number from 0 to this. */
  maximum: number
  onChange: (value: number) => void
  /** For screen readers. */
  label: string
  /** Screen readers say this instead of the number. */
  valueText?: string
}

/** A slider. A tap on the track moves the thumb there; arrow keys and screen readers move it by whole numbers. */
export function Slider({ value, maximum, onChange, label, valueText }: Props) {
  /** How far the middle of the thumb can move, in points. */
  const range = useRef(0)
  const start = useRef(0)

  const change = (wanted: number) => {
    const next = Math.min(maximum, Math.max(0, wanted))
    if (next !== value) onChange(next)
  }
  const slide = (x: number) => {
    if (range.current > 0) change((x / range.current) * maximum)
  }
  const step = (by: 1 | -1) => change(Math.floor(value) + by)

  const panHandlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: ({ nativeEvent }) => {
      start.current = nativeEvent.locationX - THUMB / 2
      slide(start.current)
    },
    onPanResponderMove: (_, { dx }) => slide(start.current + dx),
    onPanResponderTerminationRequest: () => false, // otherwise the list around it scrolls
  })

  const pressKey = (event: KeyDownEvent) => {
    const by = KEYS[event.nativeEvent.key]
    if (!by) return
    event.preventDefault() // otherwise the page scrolls
    step(by)
  }

  const share = value / maximum
  return (
    <View
      {...panHandlers}
      onKeyDown={pressKey}
      onLayout={({ nativeEvent }) => {
        range.current = nativeEvent.layout.width - THUMB
      }}
      style={[styles.area, forDragging]}
      tabIndex={0}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityActions={actions}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      aria-valuemin={0}
      aria-valuemax={maximum}
      aria-valuenow={Math.floor(value)}
      aria-valuetext={valueText}
    >
      <View style={[styles.track, styles.before, { flexGrow: share }]} />
      <View style={[styles.thumb, elevation(5)]} />
      <View style={[styles.track, styles.after, { flexGrow: 1 - share }]} />
    </View>
  )
}

const KEYS: Record<string, 1 | -1 | undefined> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }
const actions = [{ name: 'increment' }, { name: 'decrement' }]
const THUMB = scale(32)

const styles = ScaledSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', height: '44@s', cursor: 'pointer' },
  // Touches must hit the area itself, because `locationX` is relative to the touched view.
  track: { flexBasis: 0, height: '4@s', pointerEvents: 'none' },
  before: { borderTopLeftRadius: '2@s', borderBottomLeftRadius: '2@s', backgroundColor: Colors.accentGradientEnd },
  after: { borderTopRightRadius: '2@s', borderBottomRightRadius: '2@s', backgroundColor: Colors.gray3 },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: '20@s',
    backgroundColor: Colors.white,
    pointerEvents: 'none',
  },
})
