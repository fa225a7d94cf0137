import { useRef, useState } from 'react'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { CustomButton } from '@/components/CustomButton'
import { GlyphButton } from '@/components/GlyphButton'
import { ImagePH } from '@/components/ImagePH'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar, setLightStatusBar } from '@/core/statusBar'
import { useLoaded } from '@/core/useLoaded'
import { forDragging, usePanHandlers } from '@/core/usePanHandlers'
import { reloadOrLeave, showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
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

/** In pixels. */
const COVER_WIDTH = 1024

const remove = (uri: string) => files.remove(uri).catch(() => {}) // if this fails, the system cleans up

/** The user moves a photo behind a frame with the cover's shape. The part inside the frame becomes the cover. */
export function CustomCropperView({
  picture,
  width,
  height,
  currentOffset,
  cropCallback,
  deleteCallback,
  scene,
}: CustomCropperViewParams & SceneProps) {
  const downloads = useInstance(() => ({
    uris: [] as string[],
    stop() {
      this.uris.forEach(remove)
    },
  }))
  /** The photo as a file on the device. */
  const {
    value: photo,
    isLoading,
    load,
  } = useLoaded(
    async () => {
      let uri = picture
      if (isPage(picture)) {
        uri = await files.download(picture)
        if (scene.isOpen()) downloads.uris.push(uri)
        else return void remove(uri)
      }
      return { uri, ...(width && height ? { width, height } : await pictures.measure(uri)) }
    },
    // A tap beside the popup closes it: the user can still delete the cover.
    () => (failure) =>
      scene.isOpen() && showFailure(failure, undefined, { ...reloadOrLeave(scene, () => void load()), closable: true }),
  )
  const pan = photo ? coverPan(photo, WindowWidth) : null

  /** The photo's offset after the last drag; `shownAt` is the one shown, also during a drag. */
  const offset = useRef(currentOffset)
  const [shownAt] = useState(() => new Animated.Value(currentOffset))
  const [isCropping, setIsCropping] = useState(false)
  useSceneEvent(scene, 'onEnter', setLightStatusBar)
  useSceneEvent(scene, 'onExit', setDarkStatusBar)

  const moved = (dx: number, dy: number) => (pan ? pan.within(offset.current + (pan.isVertical ? dy : dx)) : 0)
  const endDrag = (dx: number, dy: number) => {
    offset.current = moved(dx, dy)
  }
  const panHandlers = usePanHandlers({
    onStartShouldSetPanResponder: () => pan !== null,
    onPanResponderMove: (_, { dx, dy }) => shownAt.setValue(moved(dx, dy)),
    onPanResponderRelease: (_, { dx, dy }) => endDrag(dx, dy),
    onPanResponderTerminate: (_, { dx, dy }) => endDrag(dx, dy),
  })

  const centre = () => {
    offset.current = 0
    Animated.timing(shownAt, { toValue: 0, duration: 100, useNativeDriver: nativeDriver }).start()
  }

  const confirm = async () => {
    if (!photo || !pan) return
    const cutAt = offset.current
    setIsCropping(true)
    try {
      const uri = await pictures.crop(photo.uri, pan.areaAt(cutAt), COVER_WIDTH)
      if (!scene.isOpen()) return void remove(uri)
      cropCallback(uri, cutAt)
      scene.leave()
    } catch {
      setIsCropping(false) // the button can be pressed again
    }
  }

  const removeCover = () => {
    deleteCallback()
    scene.leave()
  }

  return (
    <View style={[styles.page, forDragging]} {...panHandlers} testID="cover-cropper">
      <View style={styles.stage}>
        {photo && pan && (
          <Animated.View
            style={[pan.size, { transform: [pan.isVertical ? { translateY: shownAt } : { translateX: shownAt }] }]}
          >
            <ImagePH source={{ uri: photo.uri }} style={styles.photo} />
          </Animated.View>
        )}
        {isLoading && <Spinner color={Colors.white} />}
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
              onPress={removeCover}
            />
            <GlyphButton
              name="resize"
              label={Strings.label_center}
              size={scale(15)}
              color={Colors.white}
              style={[styles.button, styles.centre]}
              onPress={centre}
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
          onPress={confirm}
        />
      </View>
    </View>
  )
}

const QUARTERS = ['25%', '50%', '75%'] as const
const THIRDS = ['33.33%', '66.67%'] as const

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
