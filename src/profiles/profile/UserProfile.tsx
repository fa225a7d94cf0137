import { createRef, PureComponent } from 'react'
import {
  type FlatList,
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  View,
} from 'react-native'
import type { ConnectedProps } from 'react-redux'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { CustomToggleButtonGroup } from '@/components/CustomToggleButtonGroup'
import { GlyphButton } from '@/components/GlyphButton'
import { type GlyphTab, GlyphTabs } from '@/components/GlyphTabs'
import type { PagedListProps } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { SceneHeader } from '@/components/SceneHeader'
import {
  GLOBAL_REFRESH_USER_PROFILE_PHOTOS,
  GLOBAL_REFRESH_USER_PROFILE_VIDEOS,
  GLOBAL_USER_ID,
  GLOBAL_USER_PROFILE,
  GLOBAL_USER_PROFILE_SELECTED_TAB,
  GlobalState,
  withGlobal,
} from '@/core/GlobalState'
import { showGallery } from '@/core/openers'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import { takeRefresh } from '@/navigation/refreshWishes'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { PhotoItemRecord } from '@/photos/records'
import { AccountService } from '@/session/AccountService'
import { updateFollowingStatus } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { CommonStyle } from '@/theme/CommonStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { FollowButton } from '../FollowButton'
import { ProfileService } from '../ProfileService'
import type { FollowStatusRecord, UserProfileRecord } from '../records'
import { CreatedCampaign } from './CreatedCampaign'
import { openDraftMenu } from './draftMenu'
import { listsOf, type ProfileTab } from './listsOf'
import { type CampaignsFilter, NothingToShow } from './NothingToShow'
import { PhotoEntry } from './PhotoEntry'
import { ProfileHeader } from './ProfileHeader'
import { ProfilePlaceholder } from './ProfilePlaceholder'

const bound = connect(null, { updateFollowingStatus })

interface Props extends SceneProps, ConnectedProps<typeof bound> {
  /** Absent for the own profile. */
  id?: number
  /** Which of the own campaigns are to be shown now. */
  selectedCampaigns: CampaignsFilter | null
  shouldReload: boolean
  shouldReloadPhotos: boolean
  shouldReloadVideos: boolean
}

interface State {
  profile: UserProfileRecord | null
  /** As it came with the profile; null for the own one. */
  followData: FollowStatusRecord | null
  hasFailed: boolean
  tab: ProfileTab
  campaignsFilter: CampaignsFilter
  published: CampaignRecord[]
  drafts: CampaignRecord[]
  /** The name stands in the bar: most of the header is out of sight. */
  renderHeaderTitle: boolean
  headerHeight: number
}

const tabs: GlyphTab<ProfileTab>[] = [
  { value: 'photos', active: 'foto_active', inactive: 'foto_noactive', label: Strings.label_photos },
  { value: 'videos', active: 'video_active', inactive: 'video_notactive', label: Strings.label_videos },
  { value: 'campaigns', active: 'campagne_active', inactive: 'campagne_noactive', label: Strings.label_campaigns },
]

const filters: { text: string; value: CampaignsFilter }[] = [
  { text: Strings.label_campaigns_published, value: 'published' },
  { text: Strings.label_campaigns_drafts, value: 'drafts' },
]

/** A user with their entries and campaigns: the own profile's tab, or anybody else's. */
class Profile extends PureComponent<Props, State> {
  state: State = {
    profile: null,
    followData: null,
    hasFailed: false,
    tab: 'photos',
    campaignsFilter: 'published',
    published: [],
    drafts: [],
    renderHeaderTitle: false,
    headerHeight: Number.POSITIVE_INFINITY,
  }
  private lists = listsOf(this.props.id ?? GlobalState.get(GLOBAL_USER_ID) ?? 0)
  private list = createRef<FlatList>()
  private offset = 0
  /** The own user, as a campaign's preview shows its creator. */
  private owner?: CampaignOwnerRecord
  private turn = 0

  componentDidMount() {
    const { scene } = this.props
    this.lists.campaigns.subscribe(this.sortCampaigns)
    this.loadProfile()
    scene.onEnter(this.enter)
    setDarkStatusBar()
    this.lists.photos.loadMore()
    if (this.isOwn) {
      this.loadOwner()
      scene.setParams({ scrollToTop: () => this.list.current?.scrollToOffset({ offset: 0 }) })
      this.showSelectedCampaigns()
    }
  }

  componentDidUpdate(before: Props, { tab }: State) {
    const { shouldReload, shouldReloadPhotos, shouldReloadVideos } = this.props
    if (shouldReloadPhotos && !before.shouldReloadPhotos) {
      this.lists.photos.reload()
      GlobalState.setRefreshUserProfilePhotos(false)
    }
    if (shouldReloadVideos && !before.shouldReloadVideos) {
      this.lists.videos.reload()
      GlobalState.setRefreshUserProfileVideos(false)
    }
    this.showSelectedCampaigns()
    if (shouldReload && !before.shouldReload) {
      this.loadProfile()
      GlobalState.setRefreshKey(false, GLOBAL_USER_PROFILE)
    }
    // The next tab begins where this one stands pinned, not in the middle of its list.
    if (tab !== this.state.tab && this.offset > this.state.headerHeight)
      this.list.current?.scrollToOffset({ offset: this.state.headerHeight, animated: false })
  }

  componentWillUnmount() {
    this.turn++
    for (const list of Object.values(this.lists)) list.stop()
  }

  private get isOwn() {
    return this.props.id === undefined
  }

  private enter = () => {
    setDarkStatusBar()
    // What has only just been asked for is new. The wishes are about the own profile.
    if (!this.isOwn || !this.state.profile) return
    if (takeRefresh('userProfile')) {
      this.setState({ profile: null })
      this.refresh()
      return
    }
    if (takeRefresh('userCampaignsList')) this.lists.campaigns.reload()
    if (takeRefresh('userProfilePhotos')) this.lists.photos.reload()
    if (takeRefresh('userProfileVideos')) this.lists.videos.reload()
  }

  private loadProfile = async () => {
    const turn = ++this.turn
    const { id } = this.props
    this.setState({ hasFailed: false })
    try {
      const [profile, followData] = await Promise.all([
        ProfileService.requestProfile(id),
        id === undefined ? null : ProfileService.requestFollowingStatus(id),
      ])
      if (turn !== this.turn) return
      if (id !== undefined && followData) this.props.updateFollowingStatus(followData, id)
      else GlobalState.setUserInfo({ name: profile.name, fullname: profile.fullname, biography: profile.biography })
      this.setState({ profile, followData })
    } catch {
      if (turn === this.turn) this.setState({ hasFailed: true })
    }
  }

  private async loadOwner() {
    this.owner = await AccountService.requestMe().catch(() => undefined) // the preview does without
  }

  private refresh = () => {
    this.loadProfile()
    for (const list of Object.values(this.lists)) list.reload()
  }

  private sortCampaigns = () => {
    const campaigns = this.lists.campaigns.state.items ?? []
    this.setState({
      published: campaigns.filter(({ isDraft }) => !isDraft),
      drafts: campaigns.filter(({ isDraft }) => isDraft),
    })
  }

  private showSelectedCampaigns() {
    const { selectedCampaigns } = this.props
    if (!selectedCampaigns) return
    this.setState({ tab: 'campaigns', campaignsFilter: selectedCampaigns })
    GlobalState.setUserProfileSelectedTab(null)
  }

  /** Only accepted followers see the entries. */
  private get isPrivate() {
    const { profile, followData } = this.state
    const isFollower = followData?.following && !followData.is_waiting && !followData.blocked
    return !this.isOwn && profile?.public_profile === false && !isFollower
  }

  private selectTab = (tab: ProfileTab) => this.setState({ tab })

  private filterCampaigns = (campaignsFilter: CampaignsFilter) => this.setState({ campaignsFilter })

  private openEntry = (selectedIndex: number) => {
    const { tab, profile } = this.state
    const isVideos = tab === 'videos'
    const paginator = isVideos ? this.lists.videos : this.lists.photos
    const own = isVideos ? Strings.label_user_profile_videos_gallery : Strings.label_user_profile_photos_gallery
    const others = isVideos ? Strings.label_other_user_videos : Strings.label_other_user_photo
    const title = this.isOwn ? own : Strings.formatString(others, profile?.name ?? '')
    const mediaType = isVideos ? paginator.state.items?.[selectedIndex]?.campaign.mediaType : undefined
    showGallery({ title, selectedIndex, paginator }, mediaType)
  }

  private openDraft = (draft: CampaignRecord) =>
    openDraftMenu(draft, { owner: this.owner, onDelete: this.lists.campaigns.reload })

  private showTitle = () => this.setState({ renderHeaderTitle: true })
  private hideTitle = () => this.setState({ renderHeaderTitle: false })

  private handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y
  }

  private measureHeader = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ headerHeight: nativeEvent.layout.height })

  private renderEntry = ({ item, index }: ListRenderItemInfo<PhotoItemRecord>) => (
    <PhotoEntry item={item} index={index} onPress={this.openEntry} />
  )

  private renderCampaign = ({ item }: ListRenderItemInfo<CampaignRecord>) => (
    <CreatedCampaign campaign={item} onPressDraft={this.openDraft} />
  )

  private renderLeft = () => (
    <GlyphButton
      name="portafoglio"
      label={Strings.label_wallet}
      size={scale(22)}
      style={styles.wallet}
      onPress={() => Router.push('wallet', { index: 0 })}
    />
  )

  private renderRight = () => {
    const { id } = this.props
    if (id !== undefined) {
      return (
        <View>
          <FollowButton id={id} template="profile" />
        </View>
      )
    }
    const { sectionNotifications = {} } = this.state.profile ?? {}
    return (
      <View>
        <GlyphButton
          name="menu"
          label={Strings.label_settings}
          onPress={() => Router.push('menu', { sectionNotifications })}
        />
        {Object.values(sectionNotifications).includes(true) && <View style={[CommonStyle.redCircle, styles.news]} />}
      </View>
    )
  }

  private renderTitle = () => (this.state.renderHeaderTitle ? this.state.profile?.name : null)

  private renderTabs = () => {
    const { profile, tab, campaignsFilter } = this.state
    const shown = profile?.show_tab_create_campaigns ? tabs : tabs.slice(0, 2)
    return (
      <View style={styles.tabs}>
        <GlyphTabs tabs={shown} selected={tab} onSelect={this.selectTab} />
        {this.isOwn && tab === 'campaigns' && profile?.canCreateCampaigns && (
          <CustomToggleButtonGroup
            buttons={filters}
            value={campaignsFilter}
            onChange={this.filterCampaigns}
            mainStyle={styles.filters}
          />
        )}
      </View>
    )
  }

  private renderList<Item>(
    profile: UserProfileRecord,
    list: Pick<PagedListProps<Item>, 'items' | 'rows' | 'numColumns' | 'renderItem'>,
  ) {
    const { tab, campaignsFilter, headerHeight } = this.state
    const { isOwn, isPrivate } = this
    return (
      <RetractableHeaderScrollable
        scrollableType={RetractableHeaderScrollable.TYPE_PAGEDLIST}
        listRef={this.list}
        headerHeight={headerHeight}
        headerComponent={
          <>
            <View onLayout={this.measureHeader}>
              <ProfileHeader
                profile={profile}
                userId={this.props.id}
                isPrivate={isPrivate}
                loadProfile={this.loadProfile}
              />
            </View>
            {this.renderTabs()}
          </>
        }
        stickyHeaderComponent={this.renderTabs}
        addShadow
        headerLeftComponent={isOwn ? this.renderLeft : 'back'}
        headerCenterComponent={this.renderTitle}
        headerRightComponent={this.renderRight}
        onHeaderDisappear={this.showTitle}
        onHeaderAppear={this.hideTitle}
        onScroll={this.handleScroll}
        scrollableProps={{
          ...list,
          testID: 'profile',
          initialNumToRender: 4,
          maxToRenderPerBatch: 10,
          scrollEventThrottle: 16,
          onRefresh: this.refresh,
          empty: (
            <NothingToShow
              key={`${tab} ${campaignsFilter}`}
              tab={tab}
              campaignsFilter={campaignsFilter}
              items={list.items}
              name={isOwn ? undefined : profile.name}
              isPrivate={isPrivate && tab !== 'campaigns'}
            />
          ),
        }}
      />
    )
  }

  render() {
    const { profile, hasFailed, tab, campaignsFilter, published, drafts } = this.state
    const { photos, videos, campaigns } = this.lists
    if (!profile) {
      return (
        <View style={styles.scene}>
          <SceneHeader left={this.isOwn ? null : undefined} onBack={this.props.scene.leave} style={styles.bar} />
          <ProfilePlaceholder ownProfile={this.isOwn} onRefresh={this.loadProfile}>
            {hasFailed && (
              <Placeholder
                iconName="warning"
                text={Strings.message_error_try_again}
                hasButton
                buttonText={Strings.message_reload}
                buttonCallback={this.loadProfile}
                contentStyle={styles.failure}
              />
            )}
          </ProfilePlaceholder>
        </View>
      )
    }
    return (
      <View style={styles.scene}>
        {tab === 'campaigns'
          ? this.renderList(profile, {
              items: campaigns,
              rows: campaignsFilter === 'drafts' ? drafts : published,
              renderItem: this.renderCampaign,
            })
          : this.renderList(profile, {
              items: tab === 'videos' ? videos : photos,
              rows: this.isPrivate ? null : undefined,
              numColumns: 3,
              renderItem: this.renderEntry,
            })}
      </View>
    )
  }
}

export const UserProfile = withGlobal((get, { id }: { id?: number }) => ({
  selectedCampaigns: id === undefined ? get(GLOBAL_USER_PROFILE_SELECTED_TAB) : null,
  shouldReload: get(GLOBAL_USER_PROFILE),
  shouldReloadPhotos: get(GLOBAL_REFRESH_USER_PROFILE_PHOTOS),
  shouldReloadVideos: get(GLOBAL_REFRESH_USER_PROFILE_VIDEOS),
}))(bound(Profile))

const styles = ScaledSheet.create({
  scene: { flex: 1, backgroundColor: Colors.white },
  bar: { height: RetractableHeaderScrollable.NAV_HEADER_HEIGHT },
  wallet: { marginLeft: '15@s' },
  news: { position: 'absolute', top: 0, right: '-3@s', marginRight: 0, marginTop: 0, pointerEvents: 'none' },
  tabs: { backgroundColor: Colors.white },
  filters: { marginHorizontal: '20@s', marginTop: '8@s', marginBottom: '3@s' },
  failure: { backgroundColor: Colors.transparent },
})
