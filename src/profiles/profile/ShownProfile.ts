import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { consumeChange, whenChanged } from '@/navigation/changes'
import { showGallery } from '@/navigation/openers'
import { AccountService } from '@/session/AccountService'
import { updateFollowingStatus } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { ProfileService } from '../ProfileService'
import type { FollowStatusRecord, UserProfileRecord } from '../records'
import { openDraftMenu } from './draftMenu'
import { type CampaignsFilter, listsOf, type ProfileLists, type ProfileTab } from './listsOf'

interface State {
  profile: UserProfileRecord | null
  /** Only accepted followers see the entries, and the viewer isn't one. */
  isPrivate: boolean
  hasFailed: boolean
  tab: ProfileTab
  campaignsFilter: CampaignsFilter
}

const galleryTitles = {
  photos: { own: Strings.label_user_profile_photos_gallery, others: Strings.label_other_user_photo },
  videos: { own: Strings.label_user_profile_videos_gallery, others: Strings.label_other_user_videos },
}

const isFollower = (status?: FollowStatusRecord | null) => !!status?.following && !status.is_waiting && !status.blocked

/** The data of a user's profile, and its selected tab. */
export class ShownProfile extends Model<State> {
  state: State = { profile: null, isPrivate: false, hasFailed: false, tab: 'photos', campaignsFilter: 'published' }
  readonly lists: ProfileLists
  /** The signed-in user as a campaign's creator, for the preview of drafts. */
  private owner?: CampaignOwnerRecord
  private loads = new Latest()

  /** Without an id, it is the user's own profile. */
  constructor(readonly id?: number) {
    super()
    this.lists = listsOf(id ?? GlobalState.get(GLOBAL_USER_ID) ?? 0)
  }

  get isOwn() {
    return this.id === undefined
  }

  begin = () => {
    this.load()
    this.lists.photos.loadMore()
    if (this.isOwn) this.loadOwner()
  }

  /** Reloads parts of the user's own profile at once when they change. Returns a function that ends this. */
  listen = () => {
    if (!this.isOwn) return
    const { photos, videos } = this.lists
    const subscriptions = [
      whenChanged('userInfo', this.load),
      whenChanged('userProfilePhotos', photos.reload),
      whenChanged('userProfileVideos', videos.reload),
    ]
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe()
    }
  }

  stop() {
    this.loads.stop()
    for (const list of Object.values(this.lists)) list.stop()
  }

  load = async () => {
    const { id } = this
    const isLatest = this.loads.begin()
    this.set({ hasFailed: false })
    try {
      const [profile, status] = await Promise.all([
        ProfileService.requestProfile(id),
        id === undefined ? null : ProfileService.requestFollowingStatus(id),
      ])
      if (!isLatest()) return
      if (id === undefined)
        GlobalState.setUserInfo({ name: profile.name, fullname: profile.fullname, biography: profile.biography })
      else if (status) store.dispatch(updateFollowingStatus(status, id))
      this.set({ profile, isPrivate: profile.public_profile === false && !this.isOwn && !isFollower(status) })
    } catch {
      if (isLatest()) this.set({ hasFailed: true })
    }
  }

  private async loadOwner() {
    this.owner = await AccountService.requestMe().catch(() => undefined) // the preview works without it
  }

  reload = () => {
    this.load()
    for (const list of Object.values(this.lists)) list.reload()
  }

  /** Requests again what has failed, when there is no profile to show. */
  retry = () => {
    this.load()
    for (const list of Object.values(this.lists)) if (list.state.failure) list.reload()
  }

  /** Reloads the parts of the user's own profile that have changed since it was last entered. */
  reloadChanges = () => {
    if (!this.isOwn) return
    if (!this.state.profile) {
      // Unless it has failed, everything is still being loaded for the first time.
      if (this.state.hasFailed) this.retry()
      return
    }
    const { photos, videos, campaigns } = this.lists
    if (consumeChange('userProfile')) {
      this.set({ profile: null })
      this.reload()
      return
    }
    if (consumeChange('userCampaignsList')) campaigns.reload()
    if (consumeChange('userProfilePhotos')) photos.reload()
    if (consumeChange('userProfileVideos')) videos.reload()
  }

  selectTab = (tab: ProfileTab) => this.set({ tab })

  filterCampaigns = (campaignsFilter: CampaignsFilter) => this.set({ tab: 'campaigns', campaignsFilter })

  openEntry = (selectedIndex: number) => {
    const { tab, profile } = this.state
    if (tab === 'campaigns') return
    const { own, others } = galleryTitles[tab]
    const title = this.isOwn ? own : Strings.formatString(others, profile?.name ?? '')
    const paginator = this.lists[tab]
    showGallery({ title, selectedIndex, paginator }, paginator.state.items?.[selectedIndex]?.campaign.mediaType)
  }

  openDraft = (draft: CampaignRecord) =>
    openDraftMenu(draft, { owner: this.owner, onDelete: this.lists.campaigns.reload })
}
