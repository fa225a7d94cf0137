import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, type PanResponderGestureState, StyleSheet, View } from 'react-native'
import { forDragging, usePanHandlers } from '@/core/usePanHandlers'
import { device } from '@/platform/device'
import { pictures } from '@/platform/pictures'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, WindowHeight } from '@/theme/scale'
import { largestFrame, moveFrame, type Size, toPixels } from './cropFrame'

export interface CropperGridHandle {
  /** Resolves with the URI of the part inside the frame. */
  cropImage(): Promise<string>
}

interface Props {
  ref?: Ref<CropperGridHandle>
  uri: string
  /** In pixels. */
  photo: Size
  /** Points on the screen per pixel of the photo. */
  scale: number
  /** Width divided by height. */
  ratio: number
  /** Shows the frame as a circle. The result is still the square around it. */
  isRound?: boolean
}

/**
 * A frame to drag over a picture, which is dark outside the frame. The first `photo`, `scale` and `ratio` are kept: for
 * others, change the component's `key`.
 */
export function CropperGrid({ ref, uri, photo, scale, ratio, isRound }: Props) {
  const [first] = useState(() => largestFrame(photo, ratio))
  const frame = useRef(first)
  const place = ({ x, y }: { x: number; y: number }) => ({ x: x * scale - SHADE, y: y * scale - SHADE })
  const [position] = useState(() => new Animated.ValueXY(place(first)))
  useImperativeHandle(ref, () => ({ cropImage: () => pictures.crop(uri, toPixels(frame.current, photo)) }))

  const moved = ({ dx, dy }: PanResponderGestureState) => moveFrame(frame.current, photo, dx / scale, dy / scale)
  const endDrag = (_: unknown, gesture: PanResponderGestureState) => {
    frame.current = moved(gesture)
  }
  const panHandlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_, gesture) => position.setValue(place(moved(gesture))),
    // Not `onPanResponderEnd`: it is also called when only one of two fingers is lifted.
    onPanResponderRelease: endDrag,
    onPanResponderTerminate: endDrag,
  })

  const size = { width: first.width * scale, height: first.height * scale }
  return (
    <View style={[StyleSheet.absoluteFill, styles.area, forDragging]} {...panHandlers} testID="crop-area">
      <Animated.View style={[styles.shade, isRound && styles.round, { transform: position.getTranslateTransform() }]}>
        <View style={[styles.grid, size, isRound && styles.round]}>
          {!isRound && THIRDS.map((at) => <View key={at} style={[styles.line, styles.upright, { left: at }]} />)}
          {!isRound && THIRDS.map((at) => <View key={at} style={[styles.line, styles.level, { top: at }]} />)}
        </View>
      </Animated.View>
    </View>
  )
}

/** Width of the dark area around the frame: enough to cover the picture wherever the frame is. */
const SHADE = WindowHeight
const THIRDS = ['33.33%', '66.67%'] as const

const styles = ScaledSheet.create({
  area: { overflow: 'hidden' },
  // One thick border darkens all four sides, and moves with the frame without any measuring.
  shade: {
    position: 'absolute',
    borderWidth: SHADE,
    borderColor: Colors.black_o7,
    // Otherwise iOS paints the border into a picture of over 100 MB. Elsewhere it would blur the frame's edge.
    overflow: device.os === 'ios' ? 'hidden' : 'visible',
  },
  round: { borderRadius: 2 * SHADE },
  grid: { borderWidth: '1@s', borderColor: Colors.white },
  line: { position: 'absolute', backgroundColor: Colors.white },
  upright: { top: 0, bottom: 0, width: 1 },
  level: { left: 0, right: 0, height: 1 },
})
