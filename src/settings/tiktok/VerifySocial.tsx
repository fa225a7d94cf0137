import { PureComponent } from 'react'
import { StyleSheet, View } from 'react-native'
import { errorKeys, refusalOf } from '@/api/Api'
import { SceneHeader } from '@/components/SceneHeader'
import { noteUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { askToDeleteVideo, deleteEntry } from '@/entries/deletion'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import { tellChange } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { clipboard } from '@/platform/clipboard'
import { device } from '@/platform/device'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { loadingPostPhoto, openTopBanner, postVideoSuccess } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { TiktokAccountService, type VerifiedVideo } from './TiktokAccountService'
import { VerifyInstructions } from './VerifyInstructions'
import { type LinkRefusal, VerifyLink } from './VerifyLink'
import { VerifyResult } from './VerifyResult'

type Props = VerifySocialParams & SceneProps

interface State {
  step: 1 | 2 | 3
  videoUrl: string
  /** The link sent last: it has to change before it is sent again. */
  videoUrlSend: string | null
  loading: boolean
  refusal: LinkRefusal | null
  video: VerifiedVideo | null
}

/** Proves a linked account by a video published there, or makes that video an entry to a campaign. */
export class VerifySocial extends PureComponent<Props, State> {
  state: State = { step: 1, videoUrl: '', videoUrlSend: null, loading: false, refusal: null, video: null }
  private isGone = false
  private isDeleting = false

  componentDidMount() {
    this.props.scene.onBack(this.stepBack)
  }

  componentWillUnmount() {
    this.isGone = true
  }

  /** True: the scene stays. */
  private stepBack = () => {
    if (this.state.step !== 2) return false
    this.setState({ step: 1, videoUrl: '', videoUrlSend: null, refusal: null })
    return true
  }

  private goBack = () => {
    if (!this.stepBack()) this.props.scene.leave()
  }

  private pasteLink = async () => {
    const text = await clipboard.read()
    if (!this.isGone) this.setState({ step: 2, videoUrl: text.startsWith('http') ? text : '' })
  }

  private changeUrl = (videoUrl: string) => {
    if (videoUrl !== this.state.videoUrl) this.setState({ videoUrl, refusal: null })
  }

  private send(url: string) {
    const { campaign } = this.props
    if (!campaign) return TiktokAccountService.verifyTiktokVideo({ url })
    store.dispatch(loadingPostPhoto())
    const { id, salable, detailPicture, title } = campaign
    const entry = { url, message: '', salable, campaign_id: id, campaign_picture: detailPicture, title }
    return TiktokAccountService.verifyTiktokVideo({ ...entry, origin: device.os }, true)
  }

  private searchingVideo = async () => {
    const { videoUrl, loading } = this.state
    const { campaign } = this.props
    if (loading) return
    this.setState({ loading: true, videoUrlSend: videoUrl })
    const isStillThere = noteUser()
    try {
      const { data: video } = await this.send(videoUrl)
      if (!isStillThere()) return
      if (video.preview_url) {
        store.dispatch(
          postVideoSuccess({
            photo: video.preview_url,
            photo_id: video.photo_id,
            messageInApproval: video.message_in_approval,
            hasToShowNotification: video.has_to_show_notification,
            ...(campaign && {
              campaign_id: campaign.id,
              title: campaign.title,
              campaign_picture: campaign.detailPicture ?? '',
            }),
          }),
        )
      }
      tellChange('settings', 'now')
      if (!this.isGone) this.setState({ loading: false, video, step: 3 })
    } catch (failure) {
      const text = refusalOf(failure)?.message ?? Strings.message_general_error
      const isMissing = errorKeys(failure).includes('video_not_found')
      if (this.isGone) return
      // Who has stepped back meanwhile is about to paste another link.
      const isAwaited = this.state.videoUrlSend === videoUrl
      this.setState({ loading: false, refusal: isAwaited ? { text, isMissing } : null })
    }
  }

  private delete = async () => {
    if (this.isDeleting) return
    this.isDeleting = true
    const isDeleted = await deleteEntry(this.state.video?.photo_id)
    this.isDeleting = false
    if (!isDeleted) return
    this.props.scene.leave()
    store.dispatch(openTopBanner(Strings.label_video_delete, 'generic', null, Colors.black))
  }

  private askToDelete = () => askToDeleteVideo(this.props.campaign?.isChallengeVersion2, this.delete)

  private goToActivities = () => Router.jump('campaignsList')

  render() {
    const { title, campaign, scene } = this.props
    const { step, videoUrl, videoUrlSend, loading, refusal, video } = this.state
    return (
      <KeyboardAvoiding style={styles.page}>
        <SceneHeader title={title} onBack={this.goBack} style={step === 3 && campaign && styles.gray} />
        <View style={styles.fill}>
          {step === 1 && <VerifyInstructions params={this.props} onPasteLink={this.pasteLink} />}
          {step === 2 && (
            <VerifyLink
              params={this.props}
              url={videoUrl}
              canVerify={!!videoUrl && videoUrl !== videoUrlSend}
              loading={loading}
              refusal={refusal}
              onChange={this.changeUrl}
              onVerify={this.searchingVideo}
            />
          )}
          {step === 3 && (
            <VerifyResult
              params={this.props}
              video={video}
              onDelete={this.askToDelete}
              onLeave={scene.leave}
              onGoToActivities={this.goToActivities}
            />
          )}
        </View>
      </KeyboardAvoiding>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  fill: { flex: 1 },
  gray: { backgroundColor: Colors.gray8 },
})
