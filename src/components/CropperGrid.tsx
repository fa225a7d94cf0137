import { PureComponent } from 'react'
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { pictures } from '@/platform/pictures'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, WindowHeight } from '@/theme/scale'
import { largestFrame, moveFrame, type Size, toPixels } from './cropFrame'

interface Props {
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
export class CropperGrid extends PureComponent<Props> {
  private frame = largestFrame(this.props.photo, this.props.ratio)
  private position = new Animated.ValueXY()

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dx, dy }) => this.show(this.moved(dx, dy)),
    // Not at the end of each touch: of two fingers the first to be lifted ends nothing.
    onPanResponderRelease: (_, { dx, dy }) => this.letGo(dx, dy),
    onPanResponderTerminate: (_, { dx, dy }) => this.letGo(dx, dy),
  })

  constructor(props: Props) {
    super(props)
    this.show(this.frame)
  }

  private moved = (dx: number, dy: number) => {
    const { photo, scale } = this.props
    return moveFrame(this.frame, photo, dx / scale, dy / scale)
  }

  private letGo(dx: number, dy: number) {
    this.frame = this.moved(dx, dy)
  }

  private show({ x, y }: { x: number; y: number }) {
    const { scale } = this.props
    this.position.setValue({ x: x * scale - SHADE, y: y * scale - SHADE })
  }

  /** Resolves with the address of what lies inside the frame. */
  cropImage = () => pictures.crop(this.props.uri, toPixels(this.frame, this.props.photo))

  render() {
    const { scale, isRound } = this.props
    const size = { width: this.frame.width * scale, height: this.frame.height * scale }
    return (
      <View
        style={[StyleSheet.absoluteFill, styles.area, forDragging]}
        {...this.responder.panHandlers}
        testID="crop-area"
      >
        <Animated.View
          style={[styles.shade, isRound && styles.round, { transform: this.position.getTranslateTransform() }]}
        >
          <View style={[styles.grid, size, isRound && styles.round]}>
            {!isRound && THIRDS.map((at) => <View key={at} style={[styles.line, styles.upright, { left: at }]} />)}
            {!isRound && THIRDS.map((at) => <View key={at} style={[styles.line, styles.level, { top: at }]} />)}
          </View>
        </Animated.View>
      </View>
    )
  }
}

/** How far the dark reaches around the frame: beyond any edge of the picture. */
const SHADE = WindowHeight
const THIRDS = ['33.33%', '66.67%'] as const

// A browser would scroll the page or select texts.
const forDragging = { touchAction: 'none', userSelect: 'none' } as ViewStyle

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
