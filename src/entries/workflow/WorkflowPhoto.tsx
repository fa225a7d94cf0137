import { PureComponent } from 'react'
import { ScrollView, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { APPROVED_PHOTO, CATEGORY_CAMPAIGNS, FB, IG } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { CloseDisc } from '@/entries/CloseDisc'
import { askToDeletePhoto, askToDeleteVideo, deleteEntry } from '@/entries/deletion'
import { EntriesService } from '@/entries/EntriesService'
import { PhotoPopupService } from '@/entries/PhotoPopupService'
import type { WorkflowPopupRecord } from '@/entries/records'
import { hasAppOf, sharePhoto } from '@/entries/sharing'
import { WorkflowPhotoHeader } from '@/entries/WorkflowPhotoHeader'
import { tellChange } from '@/navigation/changes'
import { showFailure } from '@/navigation/message'
import { openCampaignApproved, openPopupWorkflow, type WorkflowPopupParams } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import { eventCampaignsList, eventChatNotification } from '@/notifications/pushActions'
import { openRemovedPhoto, openTopBanner, shareOnFacebook, shareOnInstagram } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { WorkflowPhotoStyle as looks } from '@/theme/sheets/WorkflowPhotoStyle'
import { tellShareRefusal } from './publishing'
import { hasCopy, WorkflowContent } from './WorkflowContent'
import { WorkflowPhotoPlaceholder } from './WorkflowPhotoPlaceholder'

const bound = connect(
  ({ userData, pushNotification }) => ({
    facebookInfo: userData.facebookInfo,
    instagramInfo: userData.instagramInfo,
    banner: pushNotification,
  }),
  { openRemovedPhoto, openTopBanner, shareOnFacebook, shareOnInstagram },
)

interface Props extends ConnectedProps<typeof bound>, WorkflowPopupParams, SceneProps {
  /** Another one: the scene was opened again. */
  random: number
}

interface State {
  /** What the service told last, and of which entry. */
  loaded: { photoId: number; popup: WorkflowPopupRecord | null } | null
  /** A picture is on its way to Instagram's app. */
  loadingIG: boolean
}

/** What the entry's next step changes. */
function refreshLists() {
  tellChange('userProfile')
  tellChange('userProfilePhotos')
  tellChange('campaignsList')
  eventChatNotification({ room_params: { category: CATEGORY_CAMPAIGNS } })
}

/** Where one of the user's entries stands on its way to its approval, and what there is to do about it. */
class Workflow extends PureComponent<Props, State> {
  state: State = { loaded: null, loadingIG: false }
  private requests = 0
  private lastShown = 0
  private isBusy = false
  private isInView = false

  componentDidMount() {
    const { scene } = this.props
    scene.onEnter(() => {
      this.isInView = true
      this.goOnOnceApproved()
    })
    scene.onExit(() => {
      this.isInView = false
    })
    this.load()
  }

  componentDidUpdate(before: Props) {
    const { random, banner, photo } = this.props
    // The next message may come while the one before is still shown.
    const isNew = banner.show && (!before.banner.show || banner.data !== before.banner.data)
    const hasNews = isNew && banner.data?.data?.popup?.photo?.id === photo.id
    if (random === before.random && !hasNews) return
    this.load()
    refreshLists()
  }

  private async load() {
    const { photo, campaign } = this.props
    const request = ++this.requests
    try {
      const popup = await PhotoPopupService.getPopupInfo({ photo_id: photo.id, campaign_id: campaign.id })
      if (photo.id !== this.props.photo.id || request < this.lastShown) return
      this.lastShown = request
      this.setState({ loaded: { photoId: photo.id, popup } }, this.goOnOnceApproved)
    } catch {} // what is on the screen stays
  }

  /** The way ends where the entry's results are told: there is nothing more to do here. */
  private goOnOnceApproved = () => {
    const { popup } = this
    if (!this.isInView || popup?.type !== APPROVED_PHOTO) return
    Router.popTo('workflowPhoto') // closes what may lie over it
    this.props.scene.leave()
    openCampaignApproved(popup.photo.id)
  }

  /** Null while nothing is known of the entry that the scene was opened for last. */
  private get popup() {
    const { loaded } = this.state
    return loaded?.photoId === this.props.photo.id ? loaded.popup : null
  }

  /** Shows the entry's next step, unless the user has turned to something else. */
  private showNextStep({ photo, campaign }: WorkflowPopupRecord) {
    if (this.props.scene.isOpen() && this.popup?.photo.id === photo.id)
      openPopupWorkflow({ photo: { id: photo.id }, campaign: { id: campaign.id } })
  }

  /** Of deleting and publishing one at a time, however often the buttons are pressed. */
  private async alone(work: () => Promise<void>) {
    if (this.isBusy) return
    this.isBusy = true
    try {
      await work()
    } finally {
      this.isBusy = false
    }
  }

  private delete = ({ photo, campaign }: WorkflowPopupRecord, tell: () => void) =>
    this.alone(async () => {
      if (!(await deleteEntry(photo.id))) return
      refreshLists()
      tellChange('campaignDetails')
      eventCampaignsList(campaign.id) // the user may have gone back there already
      if (this.props.photo.id === photo.id) this.props.scene.leave()
      tell()
    })

  private deletePhoto = () => {
    const { popup } = this
    if (popup && !this.isBusy) askToDeletePhoto(popup, () => this.delete(popup, this.props.openRemovedPhoto))
  }

  private deleteVideo = () => {
    const { popup } = this
    const tell = () => this.props.openTopBanner(Strings.label_video_delete, 'generic', null, Colors.black)
    if (popup && !this.isBusy) askToDeleteVideo(popup.campaign.isChallengeVersion2, () => this.delete(popup, tell))
  }

  private publishOnSocial = () =>
    this.alone(async () => {
      const { popup } = this
      if (!popup) return
      const isPosted = await this.publish(popup)
      this.setState({ loadingIG: false })
      if (isPosted) this.showNextStep(popup)
    })

  private async publish({ photo, campaign }: WorkflowPopupRecord) {
    const network = photo.publishFacebook ? FB : IG
    try {
      await EntriesService.canShareOn(network)
    } catch (failure) {
      if (this.props.scene.isOpen()) tellShareRefusal(failure)
      return false
    }
    // Who has left meanwhile doesn't expect another app to open.
    if (!this.props.scene.isOpen() || !(await hasAppOf(network))) return false
    this.setState({ loadingIG: network === IG })
    const report = network === FB ? this.props.shareOnFacebook : this.props.shareOnInstagram
    const campaignId = campaign.isChallengeSocialScore ? campaign.id : null
    return sharePhoto(photo.url ?? '', photo.message ?? '', network, () => report({ photo_id: photo.id, campaignId }))
  }

  private verify = async () => {
    const { popup } = this
    if (!popup) return
    try {
      await EntriesService.setInVerification(popup.photo.id)
      this.showNextStep(popup)
    } catch (failure) {
      showFailure(failure, Strings.message_general_error, { title: Strings.label_error })
    }
  }

  private renderEntry(popup: WorkflowPopupRecord) {
    const { facebookInfo, instagramInfo } = this.props
    return (
      <ScrollView key={popup.photo.id} showsVerticalScrollIndicator={false} contentContainerStyle={looks.fullSize}>
        <WorkflowPhotoHeader headerInfo={popup.photo} copy={hasCopy(popup.type)} />
        <WorkflowContent
          popup={popup}
          facebookInfo={facebookInfo}
          instagramInfo={instagramInfo}
          deletePhoto={this.deletePhoto}
          deleteVideo={this.deleteVideo}
          publishOnSocial={this.publishOnSocial}
          verify={this.verify}
        />
      </ScrollView>
    )
  }

  render() {
    const { popup } = this
    if (this.state.loadingIG) return <Spinner style={looks.spinner} />
    return (
      <View style={looks.mainContainer}>
        <CloseDisc onPress={this.props.scene.leave} />
        {popup ? this.renderEntry(popup) : <WorkflowPhotoPlaceholder />}
      </View>
    )
  }
}

export const WorkflowPhoto = bound(Workflow)
