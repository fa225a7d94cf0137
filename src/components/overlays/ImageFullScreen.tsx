import { type ComponentType, PureComponent } from 'react'
import { Animated, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import matchReport from '@/assets/match_report.webp'
import type { CampaignRecord } from '@/campaigns/records'
import { GlyphButton } from '@/components/GlyphButton'
import { fullHeight } from '@/core/AppConstants'
import { getImageSizeNoPromise } from '@/core/imageSizes'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { PhotoRecord } from '@/photos/records'
import { RemoteImage } from '@/platform/RemoteImage'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale, WindowHeight, WindowWidth } from '@/theme/scale'
import { animate, Exit } from './Exit'
import { TapArea } from './TapArea'

type Reported = { campaign: CampaignRecord; photo: PhotoRecord }

export interface ImageFullScreenOptions {
  url: string
  isVideo?: boolean
  /** A video's size; a photo's is read from its address. */
  imageWidth?: number
  imageHeight?: number
  /** Offers to report this photo. */
  reportButtonInfo?: Reported
  hasMinusButton?: boolean
  cacheType?: 'immutable' | 'web'
}

interface Props extends ImageFullScreenOptions, SceneProps {
  /** The photos' own button. */
  ReportButton?: ComponentType<Reported & { source?: ImageSourcePropType; style?: StyleProp<ViewStyle> }>
}

const CLOSE_TOP = 60

/** One photo or video alone on black. */
export class ImageFullScreen extends PureComponent<Props> {
  private visibility = new Animated.Value(0)
  private exit = new Exit()
  private height = this.measure()

  componentDidMount() {
    animate(this.visibility, 1, 200).start()
  }

  private measure() {
    const { url, isVideo, imageWidth, imageHeight } = this.props
    const { width, height } = isVideo ? { width: imageWidth, height: imageHeight } : getImageSizeNoPromise(url)
    return WindowWidth / (width && height ? width / height : 0.8)
  }

  private close = () => this.exit.take(animate(this.visibility, 0, 100), this.props.scene.leave)

  render() {
    const { url, isVideo, reportButtonInfo, hasMinusButton, cacheType = 'immutable', ReportButton } = this.props
    const screenHeight = fullHeight || WindowHeight
    const top = (screenHeight - this.height) / 2
    // Beside a tall picture both stay on the screen, and clear of the close glyph.
    const reportTop = Math.max(top - scale(45), CLOSE_TOP + scale(15))
    const minusTop = Math.min(top + this.height + scale(12), screenHeight - scale(42))
    return (
      <Animated.View style={[StyleSheet.absoluteFill, styles.overlay, { opacity: this.visibility }]}>
        <TapArea style={StyleSheet.absoluteFill} onPress={this.close} />
        {isVideo ? (
          <VideoPlayer uri={url} paused controls resizeMode="contain" style={styles.video} />
        ) : (
          <RemoteImage
            source={{ uri: url }}
            cacheType={cacheType}
            resizeMode="contain"
            style={{ width: WindowWidth, height: this.height }}
          />
        )}
        <GlyphButton
          name="exit"
          size={scale(13)}
          color={Colors.white}
          hitSlop={20}
          style={styles.close}
          onPress={this.close}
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
            onPress={this.close}
          />
        )}
      </Animated.View>
    )
  }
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
