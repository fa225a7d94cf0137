import { createRef, PureComponent } from 'react'
import { type FlatList, type LayoutChangeEvent, type ListRenderItemInfo, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { GlyphButton } from '@/components/GlyphButton'
import type { PagedListProps } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { SceneHeader } from '@/components/SceneHeader'
import { GLOBAL_USER_ID, GLOBAL_USER_PROFILE_SELECTED_TAB, GlobalState, withGlobal } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { takeChange, whenChanged } from '@/navigation/changes'
import { showGallery } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { PhotoItemRecord } from '@/photos/records'
import { AccountService } from '@/session/AccountService'
import { updateFollowingStatus } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { FollowButton } from '../FollowButton'
import { ProfileService } from '../ProfileService'
import type { FollowStatusRecord, UserProfileRecord } from '../records'
import { CreatedCampaign } from './CreatedCampaign'
import { openDraftMenu } from './draftMenu'
import { listsOf, type ProfileTab } from './listsOf'
import { MenuButton } from './MenuButton'
import { NothingToShow } from './NothingToShow'
import { PhotoEntry } from './PhotoEntry'
import { ProfileHeader } from './ProfileHeader'
import { ProfilePlaceholder } from './ProfilePlaceholder'
import { type CampaignsFilter, ProfileTabs } from './ProfileTabs'

const bound = connect(null, { updateFollowingStatus })

interface Props extends SceneProps, ConnectedProps<typeof bound> {
  /** Absent for the own profile. */
  id?: number
  /** Which of the own campaigns are to be shown now. */
  selectedCampaigns: CampaignsFilter | null
}

interface State {
  profile: UserProfileRecord | null
  /** Only accepted followers see the entries, and the viewer is none. */
  isPrivate: boolean
  hasFailed: boolean
  tab: ProfileTab
  campaignsFilter: CampaignsFilter
  /** Published ones and drafts. */
  campaigns: CampaignRecord[]
  /** The name stands in the bar: most of the header is out of sight. */
  renderHeaderTitle: boolean
  headerHeight: number
}

const galleryTitles = {
  photos: { own: Strings.label_user_profile_photos_gallery, others: Strings.label_other_user_photo },
  videos: { own: Strings.label_user_profile_videos_gallery, others: Strings.label_other_user_videos },
}

const isFollower = (status?: FollowStatusRecord | null) => !!status?.following && !status.is_waiting && !status.blocked

/** A user with their entries and campaigns: the own profile's tab, or anybody else's. */
class Profile extends PureComponent<Props, State> {
  state: State = {
    profile: null,
    isPrivate: false,
    hasFailed: false,
    tab: 'photos',
    campaignsFilter: 'published',
    campaigns: [],
    renderHeaderTitle: false,
    headerHeight: Number.POSITIVE_INFINITY,
  }
  private lists = listsOf(this.props.id ?? GlobalState.get(GLOBAL_USER_ID) ?? 0)
  private list = createRef<FlatList>()
  /** The own user, as a campaign's preview shows its creator. */
  private owner?: CampaignOwnerRecord
  private turn = 0
  private subscriptions: (() => void)[] = []

  componentDidMount() {
    const { scene } = this.props
    this.lists.campaigns.subscribe(this.showCampaigns)
    this.loadProfile()
    scene.onEnter(this.enter)
    this.lists.photos.loadMore()
    if (this.isOwn) {
      this.loadOwner()
      scene.setParams({ scrollToTop: () => this.list.current?.scrollToOffset({ offset: 0 }) })
      this.showSelectedCampaigns()
      this.subscriptions = [
        whenChanged('userInfo', this.loadProfile),
        whenChanged('userProfilePhotos', this.lists.photos.reload),
        whenChanged('userProfileVideos', this.lists.videos.reload),
      ]
    }
  }

  componentDidUpdate(_: Props, { tab, renderHeaderTitle }: State) {
    this.showSelectedCampaigns()
    // The next tab begins at its top, and not where this one was.
    if (tab !== this.state.tab && renderHeaderTitle)
      this.list.current?.scrollToOffset({ offset: this.state.headerHeight, animated: false })
  }

  componentWillUnmount() {
    this.turn++
    for (const unsubscribe of this.subscriptions) unsubscribe()
    for (const list of Object.values(this.lists)) list.stop()
  }

  private get isOwn() {
    return this.props.id === undefined
  }

  private enter = () => {
    // What has only just been asked for is new. The wishes are about the own profile.
    if (!this.isOwn || !this.state.profile) return
    if (takeChange('userProfile')) {
      this.setState({ profile: null, renderHeaderTitle: false })
      this.refresh()
      return
    }
    if (takeChange('userCampaignsList')) this.lists.campaigns.reload()
    if (takeChange('userProfilePhotos')) this.lists.photos.reload()
    if (takeChange('userProfileVideos')) this.lists.videos.reload()
  }

  private loadProfile = async () => {
    const turn = ++this.turn
    const { id } = this.props
    this.setState({ hasFailed: false })
    try {
      const [profile, status] = await Promise.all([
        ProfileService.requestProfile(id),
        id === undefined ? null : ProfileService.requestFollowingStatus(id),
      ])
      if (turn !== this.turn) return
      if (id === undefined)
        GlobalState.setUserInfo({ name: profile.name, fullname: profile.fullname, biography: profile.biography })
      else if (status) this.props.updateFollowingStatus(status, id)
      this.setState({ profile, isPrivate: profile.public_profile === false && !this.isOwn && !isFollower(status) })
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

  private showCampaigns = () => this.setState({ campaigns: this.lists.campaigns.state.items ?? [] })

  private showSelectedCampaigns() {
    const { selectedCampaigns } = this.props
    if (!selectedCampaigns) return
    this.setState({ tab: 'campaigns', campaignsFilter: selectedCampaigns })
    GlobalState.setUserProfileSelectedTab(null)
  }

  private selectTab = (tab: ProfileTab) => this.setState({ tab })

  private filterCampaigns = (campaignsFilter: CampaignsFilter) => this.setState({ campaignsFilter })

  private openEntry = (selectedIndex: number) => {
    const { tab, profile } = this.state
    if (tab === 'campaigns') return
    const { own, others } = galleryTitles[tab]
    const title = this.isOwn ? own : Strings.formatString(others, profile?.name ?? '')
    const paginator = this.lists[tab]
    showGallery({ title, selectedIndex, paginator }, paginator.state.items?.[selectedIndex]?.campaign.mediaType)
  }

  private openDraft = (draft: CampaignRecord) =>
    openDraftMenu(draft, { owner: this.owner, onDelete: this.lists.campaigns.reload })

  private showTitle = () => this.setState({ renderHeaderTitle: true })
  private hideTitle = () => this.setState({ renderHeaderTitle: false })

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
    const { profile } = this.state
    if (id === undefined) return profile && <MenuButton sectionNotifications={profile.sectionNotifications} />
    return (
      <View>
        <FollowButton id={id} template="profile" />
      </View>
    )
  }

  private renderTitle = () => (this.state.renderHeaderTitle ? this.state.profile?.name : null)

  private renderTabs = () => {
    const { profile, tab, campaignsFilter } = this.state
    return (
      profile && (
        <ProfileTabs
          profile={profile}
          tab={tab}
          campaignsFilter={campaignsFilter}
          onSelect={this.selectTab}
          onFilter={this.filterCampaigns}
        />
      )
    )
  }

  private renderList<Item>(
    profile: UserProfileRecord,
    list: Pick<PagedListProps<Item>, 'items' | 'rows' | 'numColumns' | 'renderItem'>,
  ) {
    const { tab, campaignsFilter, isPrivate, headerHeight } = this.state
    const { isOwn } = this
    return (
      <RetractableHeaderScrollable
        scrollableType={RetractableHeaderScrollable.TYPE_PAGEDLIST}
        listRef={this.list}
        headerHeight={headerHeight}
        headerComponent={
          <>
            <View style={styles.header} onLayout={this.measureHeader}>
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
        onBack={this.props.scene.leave}
        headerCenterComponent={this.renderTitle}
        headerRightComponent={this.renderRight}
        onHeaderDisappear={this.showTitle}
        onHeaderAppear={this.hideTitle}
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
    const { profile, isPrivate, hasFailed, tab, campaignsFilter, campaigns } = this.state
    const { lists } = this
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
              items: lists.campaigns,
              rows: campaigns.filter(({ isDraft = false }) => isDraft === (campaignsFilter === 'drafts')),
              renderItem: this.renderCampaign,
            })
          : this.renderList(profile, {
              items: lists[tab],
              rows: isPrivate ? null : undefined,
              numColumns: 3,
              renderItem: this.renderEntry,
            })}
      </View>
    )
  }
}

export const UserProfile = withGlobal((get, { id }: { id?: number }) => ({
  selectedCampaigns: id === undefined ? get(GLOBAL_USER_PROFILE_SELECTED_TAB) : null,
}))(bound(Profile))

const styles = ScaledSheet.create({
  scene: { flex: 1, backgroundColor: Colors.white },
  bar: { height: RetractableHeaderScrollable.NAV_HEADER_HEIGHT },
  wallet: { marginLeft: '15@s' },
  header: { zIndex: 1 }, // its shadow falls on the tabs
  failure: { backgroundColor: Colors.transparent },
})
