import { PureComponent, type ReactNode } from 'react'
import { Text, View } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { VIDEO_TYPE } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent } from '@/core/statusBar'
import { openLink } from '@/entries/participation'
import { showFailure, showMessage } from '@/navigation/message'
import { pickFile } from '@/navigation/pickFile'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { files } from '@/platform/files'
import { Gradient } from '@/platform/Gradient'
import type { PickedMedia } from '@/platform/mediaPicker.types'
import { pictures } from '@/platform/pictures'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { type GlyphName, Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, verticalScale } from '@/theme/scale'
import { UploadContentCampaignStyle as looks } from '@/theme/sheets/UploadContentCampaignStyle'
import { VideoProcessor } from './VideoProcessor'
import { cropToRatio, ratioOf } from './videoCrop'

/** Orientations whose pixels lie on a side or upside down; some programs would show them so. */
const TURNED = [3, 6, 8]

const strong = (text: string) => <Text style={FontStyle.text_medium_13_lh18_ls08}>{text}</Text>

interface ChoiceProps {
  icon: GlyphName
  iconSize?: number
  label: string
  color?: string
  background?: ReactNode
  onPress: () => void
}

const Choice = ({ icon, iconSize = 24, label, color = Colors.blue, background, onPress }: ChoiceProps) => (
  <TouchableOpacityDebounced
    style={[looks.containerBlockAction, !!background && styles.filled]}
    onPress={onPress}
    accessibilityLabel={label}
  >
    {background}
    <Icon name={icon} size={verticalScale(iconSize)} color={color} />
    <Text style={[FontStyle.text_medium_16, looks.textButton, { color }]}>{label}</Text>
  </TouchableOpacityDebounced>
)

interface Props extends SceneProps {
  campaign: CampaignRecord
}

interface State {
  /** Also while a photo is turned upright. */
  processingVideo: boolean
  /** 0 to 1. */
  progress: number
}

/** Where taking part begins: a photo or video is taken or chosen, and made into what the campaign asks for. */
export class UploadContentCampaign extends PureComponent<Props, State> {
  state: State = { processingVideo: false, progress: 0 }
  private isVideo = this.props.campaign.mediaType === VIDEO_TYPE
  /** The next screens show them; what is sent is a copy. */
  private temporaryFiles: string[] = []
  private isGone = false
  private isInSight = true
  /** Opens the next screen, once this one is in sight again. */
  private waiting: (() => void) | null = null

  componentDidMount() {
    const { scene } = this.props
    scene.onEnter(setDarkStatusBarBackTransparent)
    scene.onSight((isInSight) => {
      this.isInSight = isInSight
      this.goOn()
    })
  }

  componentWillUnmount() {
    this.isGone = true
    VideoProcessor.stopAllFFmpegExecutions()
    this.removeTemporaryFiles()
  }

  /** Notes a file for its end; false when the user has left meanwhile. */
  private keep(uri: string) {
    this.temporaryFiles.push(uri)
    if (this.isGone) this.removeTemporaryFiles()
    return !this.isGone
  }

  private removeTemporaryFiles() {
    for (const uri of this.temporaryFiles.splice(0)) files.remove(uri).catch(() => {}) // the system clears them some day
  }

  private takePhoto = () => this.choose('camera')
  private openLibrary = () => this.choose('library')
  private openLink = () => openLink(this.props.campaign)

  private async choose(from: 'camera' | 'library') {
    this.removeTemporaryFiles()
    try {
      const media = await pickFile(this.isVideo ? 'video' : 'photo', from)
      if (!media || !this.keep(media.uri) || !this.checkBeforeCrop(media)) return
      await (this.isVideo ? this.handleVideo(media) : this.handlePhoto(media))
    } catch (failure) {
      if (!this.isGone) showFailure(failure)
    }
  }

  private checkBeforeCrop({ size, duration }: PickedMedia) {
    const { mediaSize, mediaSizeTxt, mediaDuration } = this.props.campaign
    if (size > (mediaSize || 24_000_000)) {
      showMessage({
        title: Strings.message_error_title,
        message: Strings.formatString(Strings.message_error_image_too_large, mediaSizeTxt || 24),
      })
      return false
    }
    if (!this.isVideo || !mediaDuration || duration <= mediaDuration * 1000) return true
    showMessage({
      title: Strings.title_error_upload_video,
      message: (
        <>
          {Strings.message_error_upload_video_1}
          {strong(Strings.formatString(Strings.message_error_upload_video_2, mediaDuration))}
        </>
      ),
    })
    return false
  }

  private async handlePhoto({ uri, width, height, orientation }: PickedMedia) {
    const { campaign } = this.props
    const isTurned = TURNED.includes(orientation)
    const photo = isTurned ? await this.process(pictures.fit(uri, Math.max(width, height), 1)) : uri
    if (!photo) return
    if (campaign.isSearchable) this.goToCropper(photo, width, height)
    else this.goOn(() => Router.push('postContentCampaign', { campaign, url: photo }))
  }

  private async handleVideo({ uri, width, height }: PickedMedia) {
    const { mediaFormat = '', highQuality } = this.props.campaign
    const ratio = ratioOf(mediaFormat)
    if (ratio && width / height !== ratio) this.offerCrop(uri, width, height, ratio)
    else if (highQuality) this.goToCropper(uri, width, height)
    else this.goToCropper(await this.process(VideoProcessor.compressVideo(uri)), width, height)
  }

  private offerCrop(uri: string, width: number, height: number, ratio: number) {
    const { mediaFormat = '', highQuality } = this.props.campaign
    const crop = async () => {
      Router.pop()
      const area = cropToRatio(width, height, ratio)
      const work = highQuality ? VideoProcessor.cropVideo : VideoProcessor.compressAndCropVideo
      try {
        this.goToCropper(await this.process(work(uri, area, this.showProgress)), area.width, area.height)
      } catch (failure) {
        if (!this.isGone) showFailure(failure)
      }
    }
    showMessage({
      title: Strings.label_warning,
      message: Strings.formatString(
        Strings.message_error_upload_video_format,
        strong(Strings.formatString(Strings.message_error_upload_video_format_2, mediaFormat)),
      ),
      customContent: () => <CustomButton text={Strings.label_understand} onPress={crop} buttonStyle={styles.crop} />,
    })
  }

  private showProgress = (progress: number) => this.setState({ progress })

  /** Resolves with the new file; null when the user has left meanwhile. */
  private async process(work: Promise<string>) {
    this.setState({ processingVideo: true, progress: 0 })
    try {
      const uri = await work
      return this.keep(uri) ? uri : null
    } finally {
      this.setState({ processingVideo: false })
    }
  }

  private goToCropper(uri: string | null, photoWidth: number, photoHeight: number) {
    const { campaign } = this.props
    if (uri) this.goOn(() => Router.push('cropper', { campaign, uri, photoWidth, photoHeight }))
  }

  /** A video takes a while: another campaign may lie above by then, and would seem to be the one that gets it. */
  private goOn(open = this.waiting) {
    this.waiting = this.isInSight ? null : open
    if (this.isInSight) open?.()
  }

  render() {
    const { isSurvey, link } = this.props.campaign
    const { processingVideo, progress } = this.state
    if (processingVideo)
      return (
        <View style={[looks.container, looks.containerSelectOption]}>
          <Text style={[FontStyle.text_medium_16, styles.processing]}>{Strings.label_processing_content}</Text>
          <Spinner color={Colors.blue} style={styles.spinner} />
          <Text style={[FontStyle.text_medium_16, styles.processing]}>
            {progress ? `${Math.round(progress * 100)} %` : ''}
          </Text>
        </View>
      )
    return (
      <View style={[looks.container, looks.containerSelectOption]}>
        <Choice
          icon={this.isVideo ? 'videocam' : 'photo'}
          iconSize={this.isVideo ? 24 : 20}
          label={this.isVideo ? Strings.label_rec : Strings.label_camera}
          onPress={this.takePhoto}
        />
        <Choice
          icon={this.isVideo ? 'video_active' : 'picture'}
          label={Strings.label_gallery}
          onPress={this.openLibrary}
        />
        {(isSurvey || !!link) && (
          <Choice
            icon="link"
            iconSize={20}
            label={Strings.label_link}
            color={Colors.white}
            background={
              <Gradient
                colors={[Colors.linkGradientEnd, Colors.linkGradientStart]}
                start={{ x: 0, y: 1 }}
                end={{ x: 1, y: 0 }}
                style={styles.gradient}
              />
            }
            onPress={this.openLink}
          />
        )}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  filled: { borderWidth: 0, overflow: 'hidden' },
  gradient: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  crop: { marginTop: '20@s', marginBottom: '30@s' },
  processing: { color: Colors.blue },
  spinner: { flex: 0, marginVertical: '20@s' },
})
