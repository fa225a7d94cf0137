import { PureComponent } from 'react'
import { Animated, PanResponder, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import type { Size } from '@/components/cropFrame'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent, setLightStatusBar } from '@/core/statusBar'
import { showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { isPage } from '@/platform/addresses'
import { files } from '@/platform/files'
import { nativeDriver } from '@/platform/nativeDriver'
import { pictures } from '@/platform/pictures'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { PaddingFromTop, WIZARD_IMAGE_RATIO } from '@/theme/sizes'
import type { CustomCropperViewParams } from '../records'
import { coverPan } from './coverPan'

/** Pixels. */
const COVER_WIDTH = 1024

interface State {
  /** The photo as a file on the device; null until it is there and measured. */
  photo: (Size & { uri: string }) | null
  /** There will be none; a cover that is gone can still be deleted. */
  hasFailed: boolean
  isCropping: boolean
}

const remove = (uri: string) => files.remove(uri).catch(() => {}) // the system clears it some day

/** A photo is moved behind a frame of the cover's shape, which then is cut out. */
export class CustomCropperView extends PureComponent<CustomCropperViewParams & SceneProps, State> {
  state: State = { photo: null, hasFailed: false, isCropping: false }
  /** How far the photo was moved when it was last let go, and where it is shown now. */
  private currentOffset = this.props.currentOffset
  private translate = new Animated.Value(this.currentOffset)
  private download: string | null = null

  private responder = PanResponder.create({
    onStartShouldSetPanResponder: () => this.pan !== null,
    onPanResponderMove: (_, { dx, dy }) => this.translate.setValue(this.moved(dx, dy)),
    onPanResponderRelease: (_, { dx, dy }) => this.letGo(dx, dy),
    onPanResponderTerminate: (_, { dx, dy }) => this.letGo(dx, dy),
  })

  componentDidMount() {
    this.props.scene.onEnter(setLightStatusBar)
    this.props.scene.onExit(setDarkStatusBarBackTransparent)
    this.load().catch((failure) => {
      if (!this.props.scene.isOpen()) return
      this.setState({ hasFailed: true })
      showFailure(failure)
    })
  }

  componentWillUnmount() {
    if (this.download) remove(this.download)
  }

  private async load() {
    const { picture, width, height } = this.props
    let uri = picture
    if (isPage(picture)) {
      uri = await files.download(picture)
      if (!this.props.scene.isOpen()) return void remove(uri)
      this.download = uri
    }
    this.setState({ photo: { uri, ...(width && height ? { width, height } : await pictures.measure(uri)) } })
  }

  private get pan() {
    return this.state.photo && coverPan(this.state.photo, WindowWidth)
  }

  private moved(dx: number, dy: number) {
    const { pan } = this
    return pan ? pan.within(this.currentOffset + (pan.isVertical ? dy : dx)) : 0
  }

  private letGo(dx: number, dy: number) {
    this.currentOffset = this.moved(dx, dy)
  }

  private centre = () => {
    this.currentOffset = 0
    Animated.timing(this.translate, { toValue: 0, duration: 100, useNativeDriver: nativeDriver }).start()
  }

  private confirm = async () => {
    const { scene, cropCallback } = this.props
    const { photo } = this.state
    if (!photo || !this.pan) return
    const offset = this.currentOffset
    this.setState({ isCropping: true })
    try {
      const uri = await pictures.crop(photo.uri, this.pan.areaAt(offset), COVER_WIDTH)
      if (!scene.isOpen()) return void remove(uri)
      cropCallback(uri, offset)
      scene.leave()
    } catch {
      this.setState({ isCropping: false }) // the button can be pressed again
    }
  }

  private delete = () => {
    this.props.deleteCallback()
    this.props.scene.leave()
  }

  private renderPhoto(uri: string, { size, isVertical }: ReturnType<typeof coverPan>) {
    const move = isVertical ? { translateY: this.translate } : { translateX: this.translate }
    return (
      <Animated.View style={[size, { transform: [move] }]}>
        <ImagePH source={{ uri }} style={styles.photo} />
      </Animated.View>
    )
  }

  render() {
    const { pan } = this
    const { photo, hasFailed, isCropping } = this.state
    return (
      <View style={[styles.page, forDragging]} {...this.responder.panHandlers} testID="cover-cropper">
        <View style={styles.stage}>
          {photo && pan && this.renderPhoto(photo.uri, pan)}
          {!photo && !hasFailed && <Spinner color={Colors.white} />}
          <View style={[StyleSheet.absoluteFill, styles.cover]}>
            <View style={styles.band} />
            <View style={styles.frame}>
              {QUARTERS.map((left) => (
                <View key={left} style={[styles.line, styles.upright, { left }]} />
              ))}
              {THIRDS.map((top) => (
                <View key={top} style={[styles.line, styles.level, { top }]} />
              ))}
              <GlyphButton
                name="delete"
                size={scale(15)}
                color={Colors.white}
                style={[styles.button, styles.delete]}
                onPress={this.delete}
              />
              <GlyphButton
                name="resize"
                label={Strings.label_center}
                size={scale(15)}
                color={Colors.white}
                style={[styles.button, styles.centre]}
                onPress={this.centre}
              />
            </View>
            <View style={styles.band} />
          </View>
        </View>
        <Text style={[FontStyle.text_medium_17, styles.title]}>{Strings.label_campaign_cover}</Text>
        <View style={styles.footer}>
          <CustomButton
            type="primary"
            text={Strings.label_confirm}
            disabled={!photo}
            loading={isCropping}
            buttonStyle={styles.confirm}
            onPress={this.confirm}
          />
        </View>
      </View>
    )
  }
}

const QUARTERS = ['25%', '50%', '75%'] as const
const THIRDS = ['33.33%', '66.67%'] as const

// A browser would scroll the page or select texts.
const forDragging = { touchAction: 'none', userSelect: 'none' } as ViewStyle

const styles = ScaledSheet.create({
  page: {
    flex: 1,
    width: WindowWidth,
    alignSelf: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Colors.totalBlack,
  },
  stage: { height: 800, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
  photo: { width: '100%', height: '100%' },
  cover: { pointerEvents: 'box-none' },
  band: { flex: 1, backgroundColor: Colors.totalBlack_o7, pointerEvents: 'none' },
  frame: { height: WindowWidth * WIZARD_IMAGE_RATIO, pointerEvents: 'box-none' },
  line: { position: 'absolute', backgroundColor: Colors.white, pointerEvents: 'none' },
  upright: { top: 0, bottom: 0, width: 1 },
  level: { left: 0, right: 0, height: 1 },
  button: {
    position: 'absolute',
    bottom: '15@s',
    width: '30@s',
    height: '30@s',
    borderRadius: '15@s',
    alignItems: 'center',
    justifyContent: 'center',
  },
  delete: { left: '15@s', backgroundColor: Colors.red },
  centre: { right: '15@s', backgroundColor: Colors.blue },
  title: {
    position: 'absolute',
    top: PaddingFromTop + scale(20),
    left: 0,
    right: 0,
    textAlign: 'center',
    color: Colors.white,
  },
  footer: { position: 'absolute', left: 0, right: 0, bottom: '30@s', alignItems: 'center' },
  confirm: { width: '150@s', height: '50@s' },
})
