import { createRef, PureComponent } from 'react'
import { type LayoutChangeEvent, ScrollView, Text, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { CropperBar } from '@/components/CropperBar'
import { CropperGrid, type CropperGridHandle } from '@/components/CropperGrid'
import { ImagePH } from '@/components/ImagePH'
import { VIDEO_TYPE } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent, setLightStatusBar } from '@/core/statusBar'
import { showFailure } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import type { GlyphName } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { maxWidthWithPadding } from '@/theme/sizes'
import { RatioButton } from './RatioButton'

const formats: { label: string; iconName: GlyphName; ratioValue: number }[] = [
  { label: '1:1', iconName: '1-1', ratioValue: 1 },
  { label: '4:3', iconName: '4-3', ratioValue: 4 / 3 },
  { label: '4:5', iconName: '4-5', ratioValue: 0.8 },
  { label: '5:4', iconName: '5-4', ratioValue: 1.25 },
  { label: '3:2', iconName: '3-2', ratioValue: 1.5 },
  { label: '16:9', iconName: '16-9', ratioValue: 16 / 9 },
  { label: 'Min', iconName: 'min-size', ratioValue: 1.91 },
]

interface Props extends SceneProps {
  campaign: CampaignRecord
  uri: string
  /** Pixels. */
  photoWidth: number
  photoHeight: number
}

interface State {
  /** The height of the body; 0 until it is laid out. */
  maxCropperHeight: number
  selectedRatio: number
  isCropping: boolean
  paused: boolean
}

/** A photo is cropped here to one of seven formats; a video is looked at before it goes on. */
export class Cropper extends PureComponent<Props, State> {
  state: State = { maxCropperHeight: 0, selectedRatio: 1, isCropping: false, paused: false }
  private isVideo = this.props.campaign.mediaType === VIDEO_TYPE
  private grid = createRef<CropperGridHandle>()
  private cropped: string | null = null

  componentDidMount() {
    this.props.scene.onEnter(setLightStatusBar)
    this.props.scene.onExit(setDarkStatusBarBackTransparent)
  }

  componentWillUnmount() {
    this.removeCropped()
  }

  private removeCropped() {
    if (this.cropped) files.remove(this.cropped).catch(() => {}) // the system clears it some day
    this.cropped = null
  }

  private measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ maxCropperHeight: nativeEvent.layout.height })

  private selectRatio = (selectedRatio: number) => this.setState({ selectedRatio })

  private confirm = async () => {
    const { campaign, uri } = this.props
    if (this.isVideo) {
      // The player may run although the state says "paused": its own controls have started it.
      this.setState({ paused: false }, () => this.setState({ paused: true }))
      Router.push('postContentCampaign', { campaign, url: uri })
      return
    }
    if (!this.grid.current) return
    this.setState({ isCropping: true })
    try {
      const url = await this.grid.current.cropImage()
      this.removeCropped()
      this.cropped = url
      if (this.props.scene.isOpen()) Router.push('postContentCampaign', { campaign, url })
      else this.removeCropped()
    } catch (failure) {
      showFailure(failure)
    } finally {
      this.setState({ isCropping: false })
    }
  }

  private renderVideo() {
    const { uri } = this.props
    return <VideoPlayer uri={uri} controls paused={this.state.paused} resizeMode="contain" style={styles.full} />
  }

  private renderPhoto() {
    const { uri, photoWidth, photoHeight } = this.props
    const { maxCropperHeight, selectedRatio } = this.state
    const photo = { width: photoWidth, height: photoHeight }
    const shrink = Math.min(maxWidthWithPadding / photoWidth, maxCropperHeight / photoHeight)
    return (
      <View style={{ width: photoWidth * shrink, height: photoHeight * shrink }}>
        <ImagePH source={{ uri }} style={styles.photo} />
        <CropperGrid
          key={`${selectedRatio} ${shrink}`}
          ref={this.grid}
          uri={uri}
          photo={photo}
          scale={shrink}
          ratio={selectedRatio}
        />
      </View>
    )
  }

  render() {
    const { maxCropperHeight, selectedRatio, isCropping } = this.state
    return (
      <View style={styles.page}>
        <CropperBar onClose={this.props.scene.leave} onConfirm={this.confirm} isCropping={isCropping} />
        <View style={[styles.body, this.isVideo && styles.videoBody]} onLayout={this.measure}>
          {!maxCropperHeight && <Spinner color={Colors.white} />}
          {!!maxCropperHeight && (this.isVideo ? this.renderVideo() : this.renderPhoto())}
        </View>
        {!this.isVideo && (
          <View style={styles.footer}>
            <Text style={[FontStyle.text_book_16, styles.title]}>{Strings.label_select_photo_format}</Text>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.formats}
              accessibilityRole="radiogroup"
            >
              {formats.map((format) => (
                <RatioButton
                  key={format.label}
                  {...format}
                  isSelected={format.ratioValue === selectedRatio}
                  selectRatio={this.selectRatio}
                />
              ))}
            </ScrollView>
          </View>
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  page: { flex: 1, backgroundColor: Colors.black_black },
  body: { flex: 0.75, alignItems: 'center', justifyContent: 'center' },
  videoBody: { flex: 0.95 },
  full: { width: '100%', height: '100%' },
  photo: { width: '100%', height: '100%', backgroundColor: Colors.white }, // where it is transparent, it is sent white
  footer: { flex: 0.25 },
  title: { textAlign: 'center', color: Colors.white },
  formats: { alignItems: 'center', paddingHorizontal: '16@s' },
})
