import { CATEGORY_CAMPAIGNS, FB, IG } from '@/core/AppConstants'
import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { OneAtATime } from '@/core/OneAtATime'
import { Strings } from '@/core/Strings'
import { notifyChange } from '@/navigation/changes'
import { showFailure, showRefusal, whileHere } from '@/navigation/message'
import { openPopupWorkflow, type WorkflowPopupParams } from '@/navigation/openers'
import type { SceneProps } from '@/navigation/SceneRoute'
import { markCampaigns, markChat } from '@/notifications/pushChanges'
import { openRemovedPhoto, openTopBanner, shareOnFacebook, shareOnInstagram } from '@/store/ActionCreators'
import type { AppAction } from '@/store/RootState'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { askToDeletePhoto, askToDeleteVideo, deleteEntry } from '../deletion'
import { EntriesService } from '../EntriesService'
import { PhotoPopupService } from '../PhotoPopupService'
import type { WorkflowPopupRecord } from '../records'
import { hasAppOf, sharePhoto } from '../sharing'
import { showShareRefusal } from './publishing'

interface State {
  /** The last answer of the service; null until it arrives. */
  popup: WorkflowPopupRecord | null
  isLoading: boolean
  /** The picture is being passed to Instagram's app. */
  isOpeningInstagram: boolean
}

/** Reloads the lists that change with an entry's status. */
export function refreshLists() {
  notifyChange('userProfile')
  notifyChange('userProfilePhotos')
  notifyChange('campaignsList')
  markChat(CATEGORY_CAMPAIGNS)
}

/** The status of one of the user's entries before its approval, and the user's actions. */
export class Workflow extends Model<State> {
  state: State = { popup: null, isLoading: true, isOpeningInstagram: false }
  private loads = new Latest()
  /** Deleting and publishing never run at the same time. */
  private actions = new OneAtATime()
  private isStopped = false

  constructor(
    private readonly entry: WorkflowPopupParams,
    private readonly scene: SceneProps['scene'],
  ) {
    super()
  }

  load = async () => {
    const isLatest = this.loads.begin()
    const report = whileHere(showRefusal)
    this.set({ isLoading: true })
    try {
      const { photo, campaign } = this.entry
      const popup = await PhotoPopupService.getPopupInfo({ photo_id: photo.id, campaign_id: campaign.id })
      if (isLatest()) this.set({ popup, isLoading: false })
    } catch (failure) {
      if (!isLatest()) return
      this.set({ isLoading: false })
      if (!this.state.popup) report(failure) // otherwise the old content stays
    }
  }

  /** Called when the scene shows another entry or closes. */
  stop() {
    this.isStopped = true
    this.loads.stop()
  }

  /** Whether the entry is still open, even if another scene is above it. */
  private isOpen = () => !this.isStopped && this.scene.isOpen()

  private showNextStep({ photo, campaign }: WorkflowPopupRecord) {
    if (this.isOpen()) openPopupWorkflow({ photo: { id: photo.id }, campaign: { id: campaign.id } })
  }

  private delete = ({ photo, campaign }: WorkflowPopupRecord, confirmation: AppAction) =>
    this.actions.run(async () => {
      if (!(await deleteEntry(photo.id))) return
      refreshLists()
      notifyChange('campaignDetails')
      markCampaigns(campaign.id) // the user may have gone back there already
      if (!this.isStopped) this.scene.leave()
      store.dispatch(confirmation)
    })

  deletePhoto = () => {
    const { popup } = this.state
    if (popup && !this.actions.isBusy()) askToDeletePhoto(popup, () => this.delete(popup, openRemovedPhoto()))
  }

  deleteVideo = () => {
    const { popup } = this.state
    const confirmation = openTopBanner(Strings.label_video_delete, 'generic', null, Colors.black)
    if (popup && !this.actions.isBusy())
      askToDeleteVideo(popup.campaign.isChallengeVersion2, () => this.delete(popup, confirmation))
  }

  publish = () =>
    this.actions.run(async () => {
      const { popup } = this.state
      if (!popup) return
      const isPosted = await this.share(popup)
      this.set({ isOpeningInstagram: false })
      if (isPosted) this.showNextStep(popup)
    })

  private async share({ photo, campaign }: WorkflowPopupRecord) {
    const network = photo.publishFacebook ? FB : IG
    try {
      await EntriesService.canShareOn(network)
    } catch (failure) {
      if (this.isOpen()) showShareRefusal(failure)
      return false
    }
    // If the user has left in the meantime, don't open another app.
    if (!this.isOpen() || !(await hasAppOf(network))) return false
    this.set({ isOpeningInstagram: network === IG })
    const report = network === FB ? shareOnFacebook : shareOnInstagram
    const campaignId = campaign.isChallengeSocialScore ? campaign.id : null
    return sharePhoto(photo.url ?? '', photo.message ?? '', network, () =>
      store.dispatch(report({ photo_id: photo.id, campaignId })),
    )
  }

  /** Asks the service to look for the post. */
  verify = async () => {
    const { popup } = this.state
    if (!popup) return
    try {
      await EntriesService.setInVerification(popup.photo.id)
      this.showNextStep(popup)
    } catch (failure) {
      showFailure(failure, Strings.message_general_error, { title: Strings.label_error })
    }
  }
}
