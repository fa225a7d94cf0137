import { PureComponent } from 'react'
import {
  type AccessibilityActionEvent,
  type KeyDownEvent,
  type LayoutChangeEvent,
  PanResponder,
  View,
  type ViewStyle,
} from 'react-native'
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
export class Slider extends PureComponent<Props> {
  /** Of the way that the thumb's middle goes. */
  private way = 0
  private start = 0

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: ({ nativeEvent }) => {
      this.start = nativeEvent.locationX - THUMB / 2
      this.slide(this.start)
    },
    onPanResponderMove: (_, { dx }) => this.slide(this.start + dx),
    onPanResponderTerminationRequest: () => false, // the list around it would take the finger along
  })

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    this.way = nativeEvent.layout.width - THUMB
  }

  private slide(x: number) {
    if (this.way > 0) this.change((x / this.way) * this.props.maximum)
  }

  private change(wanted: number) {
    const { value, maximum, onChange } = this.props
    const next = Math.min(maximum, Math.max(0, wanted))
    if (next !== value) onChange(next)
  }

  private step = (by: 1 | -1) => this.change(Math.floor(this.props.value) + by)

  private act = ({ nativeEvent }: AccessibilityActionEvent) =>
    this.step(nativeEvent.actionName === 'increment' ? 1 : -1)

  private pressKey = (event: KeyDownEvent) => {
    const by = KEYS[event.nativeEvent.key]
    if (!by) return
    event.preventDefault() // the page would scroll
    this.step(by)
  }

  render() {
    const { value, maximum, label, valueText } = this.props
    const share = value / maximum
    return (
      <View
        {...this.responder.panHandlers}
        onKeyDown={this.pressKey}
        onLayout={this.measure}
        style={[styles.area, forDragging]}
        tabIndex={0}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        accessibilityActions={actions}
        onAccessibilityAction={this.act}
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
}

const KEYS: Record<string, 1 | -1 | undefined> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }
const actions = [{ name: 'increment' }, { name: 'decrement' }]
const THUMB = scale(32)

// A browser would scroll the page or select texts.
const forDragging = { touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as ViewStyle

const styles = ScaledSheet.create({
  area: { flexDirection: 'row', alignItems: 'center', height: '44@s' },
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
