import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, type PanResponderGestureState, StyleSheet, View } from 'react-native'
import { forDragging, usePanHandlers } from '@/core/usePanHandlers'
import { pictures } from '@/platform/pictures'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, WindowHeight } from '@/theme/scale'
import { largestFrame, moveFrame, type Size, toPixels } from './cropFrame'

export interface CropperGridHandle {
  /** Resolves with the address of what lies inside the frame. */
  cropImage(): Promise<string>
}

interface Props {
  ref?: Ref<CropperGridHandle>
  uri: string
  /** In pixels. */
  photo: Size
  /** Screen units per pixel. */
  scale: number
  /** Width by height. */
  ratio: number
  /** The frame is drawn as the circle in the square that is cut out. */
  isRound?: boolean
}

/** A frame to drag over a picture, which is dark around it. Another format or scale takes a new one. */
export function CropperGrid({ ref, uri, photo, scale, ratio, isRound }: Props) {
  const [first] = useState(() => largestFrame(photo, ratio))
  const frame = useRef(first)
  const place = ({ x, y }: { x: number; y: number }) => ({ x: x * scale - SHADE, y: y * scale - SHADE })
  const [position] = useState(() => new Animated.ValueXY(place(first)))
  useImperativeHandle(ref, () => ({ cropImage: () => pictures.crop(uri, toPixels(frame.current, photo)) }))

  const moved = ({ dx, dy }: PanResponderGestureState) => moveFrame(frame.current, photo, dx / scale, dy / scale)
  const letGo = (_: unknown, way: PanResponderGestureState) => {
    frame.current = moved(way)
  }
  const panHandlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_, way) => position.setValue(place(moved(way))),
    // Not at the end of each touch: of two fingers the first to be lifted ends nothing.
    onPanResponderRelease: letGo,
    onPanResponderTerminate: letGo,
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

/** How far the dark reaches around the frame: beyond any edge of the picture. */
const SHADE = WindowHeight
const THIRDS = ['33.33%', '66.67%'] as const

const styles = ScaledSheet.create({
  area: { overflow: 'hidden' },
  // One thick border does for the dark on all four sides, and follows the frame without being measured.
  shade: { position: 'absolute', borderWidth: SHADE, borderColor: Colors.black_o7 },
  round: { borderRadius: 2 * SHADE },
  grid: { borderWidth: '1@s', borderColor: Colors.white },
  line: { position: 'absolute', backgroundColor: Colors.white },
  upright: { top: 0, bottom: 0, width: 1 },
  level: { left: 0, right: 0, height: 1 },
})
