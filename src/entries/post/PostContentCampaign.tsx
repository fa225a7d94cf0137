import { PureComponent, type ReactNode } from 'react'
import { Image, ScrollView, Text, TextInput, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import quality from '@/assets/quality.webp'
import type { CampaignRecord } from '@/campaigns/records'
import { CustomButton } from '@/components/CustomButton'
import { ImagePH } from '@/components/ImagePH'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { VIDEO_TYPE } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { showFailure, showMessage } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { device } from '@/platform/device'
import { files } from '@/platform/files'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { keyboard } from '@/platform/keyboard'
import { pictures } from '@/platform/pictures'
import { storage } from '@/platform/storage'
import { uploadFiles } from '@/platform/uploadFiles'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { UserDataStorage } from '@/session/UserDataStorage'
import { postPhoto } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Icon } from '@/theme/Icon'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'
import { PostContentCampaignStyle as looks } from '@/theme/sheets/PostContentCampaignStyle'
import { PaddingFromTop } from '@/theme/sizes'
import { captionProblem } from './captionProblem'
import { PostContentCampaignBody } from './PostContentCampaignBody'

const bound = connect(null, { postPhoto })

interface Props extends ConnectedProps<typeof bound>, SceneProps {
  campaign: CampaignRecord
  /** The local file. */
  url: string
}

interface State {
  /** The caption. */
  text: string
  keyboardShow: boolean
  /** The copy that will be sent, once it is there. */
  file: string | null
  mayBeUsed: boolean
}

/** Of a picture's longer side, in pixels. */
const MAX_SIDE = 2048

/** What there is to know about the campaign's moderation. */
const Note = ({ sign, children }: { sign: ReactNode; children: ReactNode }) => (
  <View style={looks.qualityCampaign}>
    <View style={looks.qualityRectangle}>
      <View style={looks.sign}>{sign}</View>
      <Text style={[FontStyle.text_regular_12, looks.qualityText]}>{children}</Text>
    </View>
  </View>
)

const strong = (text: string) => <Text style={[FontStyle.text_medium_12, looks.strong]}>{text}</Text>

/** The last step of taking part: the caption, and off it goes. */
class Post extends PureComponent<Props, State> {
  state: State = {
    text: this.props.campaign.hashtags?.join(' ') ?? '',
    keyboardShow: false,
    file: null,
    mayBeUsed: !!UserDataStorage.getData()?.quelvor_photo_permission,
  }
  private isVideo = this.props.campaign.mediaType === VIDEO_TYPE
  private draftKey = `userCampaignMesssage[${this.props.campaign.id}]`
  private unsubscribe?: () => void
  private isSent = false
  private isGone = false

  componentDidMount() {
    this.unsubscribe = keyboard.subscribe(
      () => this.setState({ keyboardShow: true }),
      () => this.setState({ keyboardShow: false }),
    )
    this.readDraft()
    this.prepareFile()
  }

  componentWillUnmount() {
    this.isGone = true
    this.unsubscribe?.()
    if (this.state.file && !this.isSent) uploadFiles.release(this.state.file)
  }

  private async readDraft() {
    const untouched = this.state.text
    const draft = await storage.getItem(this.draftKey).catch(() => null)
    if (draft !== null && this.state.text === untouched) this.setState({ text: draft })
  }

  private changeText = (text: string) => {
    this.setState({ text })
    storage.setItem(this.draftKey, text).catch(() => {}) // it is only a draft
  }

  /** Makes the copy that is sent. From then on no other screen's end can take the file away. */
  private async prepareFile() {
    const { url, campaign } = this.props
    try {
      const isResized = !this.isVideo && campaign.typology?.name !== 'POD'
      const source = isResized ? await pictures.fit(url, MAX_SIDE, 0.8).catch(() => url) : url
      const kept = await uploadFiles.keep(source)
      if (source !== url) files.remove(source).catch(() => {})
      if (this.isGone) uploadFiles.release(kept)
      else this.setState({ file: kept })
    } catch (failure) {
      if (this.isGone) return
      this.props.scene.leave() // there is nothing to send
      showFailure(failure)
    }
  }

  private allowUse = (mayBeUsed: boolean) => this.setState({ mayBeUsed })

  private openFullScreen = () => Router.push('imageFullScreen', { url: this.props.url, isVideo: this.isVideo })

  private send = () => {
    const { campaign } = this.props
    const { text, file, mayBeUsed } = this.state
    const problem = captionProblem(text, campaign)
    if (problem) return showMessage({ title: Strings.label_warning, message: problem })
    if (!file || this.isSent) return
    this.isSent = true
    Router.jump('campaignsList')
    this.props.postPhoto({
      photo: file,
      message: text,
      salable: campaign.salable && mayBeUsed ? 1 : 0,
      campaign_id: campaign.id,
      campaign_picture: campaign.detailPicture ?? '',
      title: campaign.title,
      origin: device.os,
      timeout: campaign.timeout,
      isVideo: this.isVideo,
    })
  }

  private renderPreview() {
    const { url } = this.props
    if (!this.state.file) return <Spinner />
    if (this.isVideo) return <VideoPlayer uri={url} paused muted resizeMode="contain" style={looks.imageCampaign} />
    return <ImagePH source={{ uri: url }} resizeMode="contain" style={looks.imageCampaign} />
  }

  render() {
    const { campaign } = this.props
    const { text, keyboardShow, file, mayBeUsed } = this.state
    return (
      <KeyboardAvoiding style={looks.container}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: PaddingFromTop }}>
          <View style={looks.containerImage}>
            <TouchableOpacityDebounced
              disabled={keyboardShow || !file}
              accessibilityLabel={Strings.label_preview}
              style={looks.innerImageCampaign}
              onPress={this.openFullScreen}
            >
              {this.renderPreview()}
            </TouchableOpacityDebounced>
          </View>
          <TextInput
            multiline
            numberOfLines={5}
            maxLength={2000}
            value={text}
            placeholder={Strings.message_insert_message_campaign}
            placeholderTextColor={Colors.gray3}
            onChangeText={this.changeText}
            style={[FontStyle.text_regular_14, looks.hashtag]}
          />
          {campaign.isApprovedCampaign && !campaign.isChallengeVersion2 && (
            <Note sign={<Image source={quality} style={looks.iconQuality} />}>
              {Strings.text_approved_campaign_1}
              {strong(Strings.text_approved_campaign_2)}
              {Strings.text_approved_campaign_3}
            </Note>
          )}
          {campaign.isChallengeVersion2 && (
            <Note sign={<Icon name="info" size={scale(20)} color={Colors.quelvorStart} />}>
              {Strings.label_post_content_social_score_1}
              {strong(Strings.label_post_content_social_score_2)}
              {` ${Strings.label_post_content_social_score_but} `}
              {strong(Strings.label_post_content_social_score_3)}
            </Note>
          )}
          {campaign.salable && <PostContentCampaignBody value={mayBeUsed} onChange={this.allowUse} />}
          <View style={looks.footer}>
            <CustomButton
              text={Strings.label_send_now}
              disabled={!file}
              buttonStyle={looks.customButtonStyle}
              disabledStyle={looks.customButtonStyle}
              onPress={this.send}
            />
          </View>
        </ScrollView>
      </KeyboardAvoiding>
    )
  }
}

export const PostContentCampaign = bound(Post)
