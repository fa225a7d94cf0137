import { type ComponentType, useEffect, useState } from 'react'
import { Animated, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import matchReport from '@/assets/match_report.webp'
import type { CampaignRecord } from '@/campaigns/records'
import { GlyphButton } from '@/components/GlyphButton'
import { GLOBAL_FULL_HEIGHT, useGlobals } from '@/core/GlobalState'
import { getImageSizeNoPromise } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { PhotoRecord } from '@/photos/records'
import { RemoteImage } from '@/platform/RemoteImage'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale, WindowWidth } from '@/theme/scale'
import { animate, Exit } from './Exit'
import { TapArea } from './TapArea'

type Reported = { campaign: CampaignRecord; photo: PhotoRecord }

export interface ImageFullScreenOptions {
  url: string
  isVideo?: boolean
  /** Size of a video. A photo's size is read from its URL. */
  imageWidth?: number
  imageHeight?: number
  /** Shows a button to report this photo. */
  reportButtonInfo?: Reported
  hasMinusButton?: boolean
  cacheType?: 'immutable' | 'web'
}

interface Props extends ImageFullScreenOptions, SceneProps {
  /** Passed in by the photos folder, from which this folder can't import it. */
  ReportButton?: ComponentType<Reported & { source?: ImageSourcePropType; style?: StyleProp<ViewStyle> }>
}

const CLOSE_TOP = 60

/** Shows a single photo or video on a black background. */
export function ImageFullScreen({
  scene,
  url,
  isVideo,
  imageWidth,
  imageHeight,
  reportButtonInfo,
  hasMinusButton,
  cacheType = 'immutable',
  ReportButton,
}: Props) {
  const [opacity] = useState(() => new Animated.Value(0))
  const [exit] = useState(() => new Exit())
  useEffect(() => animate(opacity, 1, 200).start(), [opacity])
  const close = () => exit.run(animate(opacity, 0, 100), scene.leave)

  const size = isVideo ? { width: imageWidth, height: imageHeight } : getImageSizeNoPromise(url)
  const height = WindowWidth / (size.width && size.height ? size.width / size.height : 0.8)
  const screenHeight = useGlobals((get) => get(GLOBAL_FULL_HEIGHT))
  const top = (screenHeight - height) / 2
  // With a tall picture, both buttons stay on the screen and don't cover the close button.
  const reportTop = Math.max(top - scale(45), CLOSE_TOP + scale(15))
  const minusTop = Math.min(top + height + scale(12), screenHeight - scale(42))
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.overlay, { opacity }]}>
      <TapArea style={StyleSheet.absoluteFill} onPress={close} />
      {isVideo ? (
        <VideoPlayer uri={url} paused controls resizeMode="contain" style={styles.video} />
      ) : (
        <RemoteImage
          source={{ uri: url }}
          cacheType={cacheType}
          resizeMode="contain"
          style={{ width: WindowWidth, height }}
        />
      )}
      <GlyphButton
        name="exit"
        size={scale(13)}
        color={Colors.white}
        hitSlop={20}
        style={styles.close}
        onPress={close}
      />
      {reportButtonInfo && ReportButton && (
        <ReportButton {...reportButtonInfo} source={matchReport} style={[styles.beside, { top: reportTop }]} />
      )}
      {hasMinusButton && (
        <GlyphButton
          name="minus"
          label={Strings.label_close}
          size={scale(14)}
          color={Colors.white}
          style={[styles.beside, styles.minus, { top: minusTop }]}
          onPress={close}
        />
      )}
    </Animated.View>
  )
}

const styles = ScaledSheet.create({
  overlay: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.black_black },
  video: { width: WindowWidth, height: '80%' },
  close: { position: 'absolute', top: CLOSE_TOP, right: 30 },
  beside: { position: 'absolute', right: '15@s' },
  minus: {
    width: '30@s',
    height: '30@s',
    borderRadius: '15@s',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.red,
  },
})
