import { useRef } from 'react'
import { type KeyDownEvent, View } from 'react-native'
import { forDragging, usePanHandlers } from '@/core/usePanHandlers'
import { Colors } from '@/theme/Colors'
import { elevation } from '@/theme/elevation'
import { ScaledSheet, scale } from '@/theme/scale'

interface Props {
  value: number
  /** The value goes from 0 to this, without steps. */
  maximum: number
  onChange: (value: number) => void
  /** What a screen reader says of it. */
  label: string
  /** What it says of the value, where the number alone is too little. */
  valueText?: string
}

/** A thumb to drag along a track. A tap on the track calls it there; keys and screen readers move it by whole numbers. */
export function Slider({ value, maximum, onChange, label, valueText }: Props) {
  /** Of the way that the thumb's middle goes. */
  const way = useRef(0)
  const start = useRef(0)

  const change = (wanted: number) => {
    const next = Math.min(maximum, Math.max(0, wanted))
    if (next !== value) onChange(next)
  }
  const slide = (x: number) => {
    if (way.current > 0) change((x / way.current) * maximum)
  }
  const step = (by: 1 | -1) => change(Math.floor(value) + by)

  const panHandlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: ({ nativeEvent }) => {
      start.current = nativeEvent.locationX - THUMB / 2
      slide(start.current)
    },
    onPanResponderMove: (_, { dx }) => slide(start.current + dx),
    onPanResponderTerminationRequest: () => false, // the list around it would take the finger along
  })

  const pressKey = (event: KeyDownEvent) => {
    const by = KEYS[event.nativeEvent.key]
    if (!by) return
    event.preventDefault() // the page would scroll
    step(by)
  }

  const share = value / maximum
  return (
    <View
      {...panHandlers}
      onKeyDown={pressKey}
      onLayout={({ nativeEvent }) => {
        way.current = nativeEvent.layout.width - THUMB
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
  // Touches are the area's own, so that it knows where they are.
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
