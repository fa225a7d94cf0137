import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { GlobalState } from '@/core/GlobalState'
import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { showLoadFailure, showRefusal, whileHere } from '@/navigation/message'
import type { PhotoItemRecord } from '@/photos/records'
import { preloadImages } from '@/platform/RemoteImage'
import { CampaignDetailService } from './CampaignDetailService'
import { campaignPhotos } from './campaignPhotos'
import { openFrozenRankingModalDetail } from './notices'
import type { CampaignDetailReply } from './records'

export const TAB_INDEX_PHOTOS = 0
export const TAB_INDEX_RANKING = 1
export type CampaignTab = typeof TAB_INDEX_PHOTOS | typeof TAB_INDEX_RANKING

interface State {
  /** Both are null until the campaign is loaded. */
  campaign: CampaignRecord | null
  owner: CampaignOwnerRecord | null
  /** The last attempt to load the campaign has failed. */
  hasFailed: boolean
  /** The top photos first, then the others. */
  photos: ReturnType<typeof campaignPhotos>
  topPhotos: PhotoItemRecord[]
  hotPhotos: PhotoItemRecord[]
  tab: CampaignTab
  /** The votes have ended while the detail was open. */
  votesAreOver: boolean
}

/** The campaign in a detail's scene. The same scene can switch to another campaign. */
export class ShownCampaign extends Model<State> {
  state: State
  private loads = new Latest()
  private isInSight = false

  constructor(
    private id: number,
    /** Only for the first campaign: the router keeps this parameter when the scene switches to another one. */
    private isWizard = false,
  ) {
    super()
    this.state = this.emptyState(TAB_INDEX_PHOTOS)
  }

  private emptyState(tab: CampaignTab): State {
    const photos = campaignPhotos(this.id, ({ top, hot }) => {
      this.set({ topPhotos: top, hotPhotos: hot })
      this.showNotice()
    })
    return {
      campaign: null,
      owner: null,
      hasFailed: false,
      photos,
      topPhotos: [],
      hotPhotos: [],
      tab,
      votesAreOver: false,
    }
  }

  /** The notice of the official ranking waits until nothing covers the scene. */
  setInSight = (isInSight: boolean) => {
    this.isInSight = isInSight
    if (this.state.photos.state.items) this.showNotice()
  }

  private showNotice() {
    const { campaign } = this.state
    if (campaign && this.isInSight) openFrozenRankingModalDetail(campaign)
  }

  /** Returns whether the campaign was loaded. */
  load = async () => {
    const isLatest = this.loads.begin()
    const report = whileHere(this.state.campaign ? showLoadFailure : showRefusal)
    this.set({ hasFailed: false })
    const reply: Partial<CampaignDetailReply> & { failure?: unknown } = await CampaignDetailService.requestCampaign(
      this.id,
      this.isWizard,
    ).catch((failure: unknown) => ({ failure }))
    if (!isLatest()) return false
    const { campaign, owner, failure } = reply
    if (!campaign || !owner) {
      this.set({ hasFailed: true })
      report(failure)
      return false
    }
    preloadImages((campaign.stories ?? []).filter(({ isVideo }) => !isVideo).map(({ url }) => url))
    this.set({ campaign, owner })
    return true
  }

  /** Loads everything again. The old photos stay until the new ones are there. */
  reload = async () => {
    const { photos } = this.state
    const report = whileHere(photos.state.items ? showLoadFailure : showRefusal)
    const failure = (await this.load()) && (await photos.reload())
    if (failure) report(failure)
  }

  /** A user who comes back to a campaign that couldn't be loaded needn't press "Try again". */
  retry = () => {
    if (this.state.hasFailed && !this.state.campaign) this.load()
  }

  /** Clears the screen and loads everything again. */
  restart = (tab = this.state.tab) => {
    this.stop()
    this.set(this.emptyState(tab))
    this.load()
  }

  switchTo(id: number) {
    this.id = id
    this.isWizard = false
    this.restart(TAB_INDEX_PHOTOS)
  }

  stop() {
    const { campaign, photos } = this.state
    this.loads.stop()
    photos.stop()
    if (campaign) GlobalState.deleteCampaignSocialInfo(campaign.id)
  }

  /** Check this after a request for a campaign: the scene may have switched to another one. */
  shows = (id: number) => this.state.campaign?.id === id

  /** Changes fields of the campaign with this id, if it is still shown, until it is loaded again. */
  change(id: number, fields: Partial<CampaignRecord>) {
    const { campaign } = this.state
    if (campaign?.id === id) this.set({ campaign: { ...campaign, ...fields } })
  }

  selectTab = (tab: CampaignTab) => this.set({ tab })

  endVotes = () => this.set({ votesAreOver: true })
}

/**
 * The photos below the header, or null to show none: during the votes the ranking is hidden, and in a match or a
 * second-generation challenge the photos are hidden, too.
 */
export function listedPhotos({ campaign, topPhotos, tab }: State, photos: PhotoItemRecord[] | null) {
  const { isMatch, isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking } = campaign ?? {}
  if (tab === TAB_INDEX_RANKING) return hasStartedRandomRanking ? null : (photos ?? [])
  if ((isMatch && hasStartedRandomRanking) || (isChallengeVersion2 && !hasStartedRanking)) return null
  return photos?.slice(topPhotos.length) ?? []
}
