import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { GlobalState } from '@/core/GlobalState'
import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { isAlreadyHandled, showMessage } from '@/navigation/message'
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
  /** Both null until the campaign is there. */
  campaign: CampaignRecord | null
  owner: CampaignOwnerRecord | null
  /** The top ones, then the others. */
  photos: ReturnType<typeof campaignPhotos>
  topPhotos: PhotoItemRecord[]
  hotPhotos: PhotoItemRecord[]
  tab: CampaignTab
  /** The votes have ended under the user's eyes. */
  votesAreOver: boolean
}

export function showLoadFailure(failure?: unknown) {
  if (!isAlreadyHandled(failure)) showMessage({ title: Strings.label_error, message: Strings.label_request_error })
}

/** The campaign that a detail's scene shows; another one can take its place there. */
export class ShownCampaign extends Model<State> {
  state: State
  private loads = new Latest()
  private isInSight = false

  constructor(
    private id: number,
    /** Only the first one: the router keeps the parameter for the next. */
    private isWizard = false,
  ) {
    super()
    this.state = this.nothing(TAB_INDEX_PHOTOS)
  }

  private nothing(tab: CampaignTab): State {
    const photos = campaignPhotos(this.id, ({ top, hot }) => {
      this.set({ topPhotos: top, hotPhotos: hot })
      this.showNotice()
    })
    return { campaign: null, owner: null, photos, topPhotos: [], hotPhotos: [], tab, votesAreOver: false }
  }

  /** The notice of the official ranking waits until nothing covers the scene. */
  see = (isInSight: boolean) => {
    this.isInSight = isInSight
    if (this.state.photos.state.items) this.showNotice()
  }

  private showNotice() {
    const { campaign } = this.state
    if (campaign && this.isInSight) openFrozenRankingModalDetail(campaign)
  }

  /** Answers whether the campaign is there. */
  load = async () => {
    const isLatest = this.loads.begin()
    const reply: Partial<CampaignDetailReply> & { failure?: unknown } = await CampaignDetailService.requestCampaign(
      this.id,
      this.isWizard,
    ).catch((failure: unknown) => ({ failure }))
    if (!isLatest()) return false
    const { campaign, owner, failure } = reply
    if (!campaign || !owner) {
      showLoadFailure(failure)
      return false
    }
    preloadImages((campaign.stories ?? []).filter(({ isVideo }) => !isVideo).map(({ url }) => url))
    this.set({ campaign, owner })
    return true
  }

  /** The old photos stay until the new ones are there. */
  reload = async () => {
    const failure = (await this.load()) && (await this.state.photos.reload())
    if (failure) showLoadFailure(failure)
  }

  /** Begins anew, without anything to see. */
  restart = (tab = this.state.tab) => {
    this.stop()
    this.set(this.nothing(tab))
    this.load()
  }

  replaceBy(id: number) {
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

  /** What was asked for one campaign may be answered while the scene shows the next one already. */
  shows = (id: number) => this.state.campaign?.id === id

  /** Lays fields over the campaign of this id until it is loaded again. */
  change(id: number, fields: Partial<CampaignRecord>) {
    const { campaign } = this.state
    if (campaign?.id === id) this.set({ campaign: { ...campaign, ...fields } })
  }

  selectTab = (tab: CampaignTab) => this.set({ tab })

  endVotes = () => this.set({ votesAreOver: true })
}

/**
 * Of the photos those below the header, or null for none at all: while entries are voted, nobody sees who leads, and a
 * match and a second-generation challenge hide the photos as well.
 */
export function listedPhotos({ campaign, topPhotos, tab }: State, photos: PhotoItemRecord[] | null) {
  const { isMatch, isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking } = campaign ?? {}
  if (tab === TAB_INDEX_RANKING) return hasStartedRandomRanking ? null : (photos ?? [])
  if ((isMatch && hasStartedRandomRanking) || (isChallengeVersion2 && !hasStartedRanking)) return null
  return photos?.slice(topPhotos.length) ?? []
}
