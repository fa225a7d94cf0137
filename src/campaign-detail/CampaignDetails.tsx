import { createRef, PureComponent } from 'react'
import type { FlatList, ListRenderItemInfo, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { View } from 'react-native'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { SceneHeader } from '@/components/SceneHeader'
import { ShadowHeader } from '@/components/ShadowHeader'
import { GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { setDarkStatusBar } from '@/core/statusBar'
import { takeChange, whenChanged } from '@/navigation/changes'
import { isToldAlready, showMessage } from '@/navigation/message'
import { showGallery } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { PhotoItemRecord } from '@/photos/records'
import { preloadImages } from '@/platform/RemoteImage'
import { UserDataStorage } from '@/session/UserDataStorage'
import { ScaledSheet } from '@/theme/scale'
import { CampaignDetailsStyle as looks } from '@/theme/sheets/CampaignDetailsStyle'
import { PhotoEntrySize } from '@/theme/sizes'
import { CampaignDetailService } from './CampaignDetailService'
import { CampaignDetailsPhoto } from './CampaignDetailsPhoto'
import { type CampaignTab, CampaignTabs, TAB_INDEX_PHOTOS, TAB_INDEX_RANKING } from './CampaignTabs'
import { campaignPhotos } from './campaignPhotos'
import { HeaderLayout } from './HeaderLayout'
import { CampaignDetailsHeader } from './header/CampaignDetailsHeader'
import { NoPhotos } from './NoPhotos'
import { openFrozenRankingModalDetail, openFrozenRankingModalList } from './notices'
import { isBeingVoted } from './phases'
import { RankingCircleItem } from './RankingCircleItem'
import type { CampaignDetailReply } from './records'
import { StickyButton, type StickyButtonHandle } from './StickyButton'
import { StickyTimerButton } from './StickyTimerButton'

export interface CampaignDetailsParams {
  id: number
  /** Opened from an administrator's list of drafts. */
  isWizard?: boolean
}

interface Props extends CampaignDetailsParams, SceneProps {}

interface State {
  /** Both null until the campaign is there. */
  campaign: CampaignRecord | null
  owner: CampaignOwnerRecord | null
  topPhotos: PhotoItemRecord[]
  hotPhotos: PhotoItemRecord[]
  /** The top ones, then the others; null until the first page is there. */
  photos: PhotoItemRecord[] | null
  noMorePhotos: boolean
  selectedTab: CampaignTab
  /** The votes have ended under the user's eyes. */
  votesAreOver: boolean
  /** On an iPhone the list can be pulled beyond its top, but not beyond its end. */
  bounces: boolean
}

const nothing = {
  campaign: null,
  owner: null,
  topPhotos: [],
  hotPhotos: [],
  photos: null,
  noMorePhotos: false,
  votesAreOver: false,
  bounces: true,
}

const columns = ['first', 'middle', 'last'] as const

function tellFailure(failure?: unknown) {
  if (!isToldAlready(failure)) showMessage({ title: Strings.label_error, message: Strings.label_request_error })
}

/** One campaign from the inside: what it asks, how it stands, and who takes part. */
export class CampaignDetails extends PureComponent<Props, State> {
  state: State = { ...nothing, selectedTab: TAB_INDEX_PHOTOS }
  private items = this.photosOf(this.props.id)
  private unfollow?: () => void
  private turn = 0
  /** Only of the campaign that the scene was opened with: the router keeps the parameter for the next one. */
  private isWizard = this.props.isWizard
  private list = createRef<FlatList<PhotoItemRecord>>()
  private sticky = createRef<StickyButtonHandle>()
  private isStickyShown = false
  private offset = 0
  private layout = new HeaderLayout(() => this.forceUpdate())

  componentDidMount() {
    setDarkStatusBar()
    this.props.scene.onEnter(this.enter)
    this.start()
  }

  componentDidUpdate(before: Props) {
    if (before.id !== this.props.id) {
      this.isWizard = false
      this.restart(TAB_INDEX_PHOTOS)
    }
  }

  componentWillUnmount() {
    this.leaveCampaign()
  }

  private enter = () => {
    setDarkStatusBar()
    if (takeChange('campaignDetails')) this.restart()
  }

  private photosOf(id: number) {
    return campaignPhotos(id, ({ top, hot }) => {
      this.setState({ topPhotos: top, hotPhotos: hot })
      if (this.state.campaign) openFrozenRankingModalDetail(this.state.campaign)
    })
  }

  private showPhotos = () => {
    const { items, hasMore } = this.items.state
    this.setState({ photos: items, noMorePhotos: !hasMore })
  }

  private start() {
    const subscriptions = [
      this.items.subscribe(this.showPhotos),
      whenChanged(`campaignDetails/${this.props.id}`, this.reload),
    ]
    this.unfollow = () => {
      for (const unsubscribe of subscriptions) unsubscribe()
    }
    this.loadCampaignDetail()
  }

  private restart(selectedTab = this.state.selectedTab) {
    this.leaveCampaign()
    this.isStickyShown = false
    this.items = this.photosOf(this.props.id)
    this.setState({ ...nothing, selectedTab })
    this.start()
  }

  private leaveCampaign() {
    this.turn++
    this.unfollow?.()
    this.items.stop()
    if (this.state.campaign) GlobalState.deleteCampaignSocialInfo(this.state.campaign.id)
  }

  private async loadCampaignDetail() {
    const turn = ++this.turn
    const reply: Partial<CampaignDetailReply> & { failure?: unknown } = await CampaignDetailService.requestCampaign(
      this.props.id,
      this.isWizard,
    ).catch((failure: unknown) => ({ failure }))
    if (turn !== this.turn) return false
    const { campaign, owner, failure } = reply
    if (!campaign || !owner) {
      tellFailure(failure)
      return false
    }
    preloadImages((campaign.stories ?? []).filter(({ isVideo }) => !isVideo).map(({ url }) => url))
    this.setState({ campaign, owner })
    return true
  }

  // The old photos stay until the new ones are there.
  private reload = async () => {
    const failure = (await this.loadCampaignDetail()) && (await this.items.reload())
    if (failure) tellFailure(failure)
  }

  // What was asked for one campaign may be answered while the scene shows the next one already.
  private changeCampaign = (id: number, fields: Partial<CampaignRecord>) =>
    this.setState(({ campaign }) => (campaign?.id === id ? { campaign: { ...campaign, ...fields } } : null))

  private closeHidden = (id: number) => {
    if (this.state.campaign?.id === id) this.props.scene.leave()
  }

  private endVotes = () => this.setState({ votesAreOver: true })

  private openTag = (label: string) => Router.jump('tag', { label })

  private goToVoting = () => {
    const { campaign } = this.state
    if (!campaign) return
    if (campaign.isMatch) {
      Router.push(UserDataStorage.getData()?.notShowMatchTour ? 'matchVoting' : 'matchVotingTour', { campaign })
    } else showGallery({ campaign }, campaign.mediaType, true)
  }

  private openPhoto = (index: number) => {
    const { campaign } = this.state
    if (!campaign) return
    const isVoted = !!campaign.isChallengeVersion2 && !campaign.hasStartedRanking
    showGallery(
      {
        title: Strings.title_ranking,
        selectedIndex: index,
        paginator: this.items,
        campaign,
        isDetailCampaign: true,
      },
      campaign.mediaType,
      isVoted,
    )
    openFrozenRankingModalList(campaign)
  }

  // While entries are voted, nobody sees who leads; a match and a second-generation challenge hide the photos as well.
  private get hasGrid() {
    const { campaign, selectedTab } = this.state
    if (!campaign) return false
    const { isMatch, isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking } = campaign
    if (selectedTab === TAB_INDEX_RANKING) return !hasStartedRandomRanking
    return !(isMatch && hasStartedRandomRanking) && !(isChallengeVersion2 && !hasStartedRanking)
  }

  private get rows() {
    const { photos, topPhotos, selectedTab } = this.state
    if (!this.hasGrid) return null
    return (selectedTab === TAB_INDEX_RANKING ? photos : photos?.slice(topPhotos.length)) ?? []
  }

  // From far below, the other list would open somewhere in its middle.
  private selectTab = (selectedTab: CampaignTab) =>
    this.setState({ selectedTab }, () => {
      const offset = this.layout.pinnedFrom
      if (this.offset > offset) this.list.current?.scrollToOffset({ offset, animated: false })
    })

  private renderTabs = () => {
    const { campaign, photos, selectedTab } = this.state
    if (!campaign?.hasStartedRanking && !campaign?.hasStartedRandomRanking) return null
    if (!photos?.length && !campaign.isChallengeVersion2) return null
    return <CampaignTabs mediaType={campaign.mediaType} selected={selectedTab} onSelect={this.selectTab} />
  }

  private renderPinnedTabs = () => (
    <>
      {this.renderTabs()}
      {this.state.campaign?.hasStartedRanking && <ShadowHeader style={styles.shadow} />}
    </>
  )

  private renderTabsInPlace = () => <View onLayout={this.layout.takeTabs}>{this.renderTabs()}</View>

  private handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    const isDown = y > this.offset
    // The browser repeats the last position when the scroll ends.
    if (y === this.offset) return
    this.offset = y
    const bounces = y < 10 || (y <= 50 && this.state.bounces)
    if (bounces !== this.state.bounces) this.setState({ bounces })
    if (isDown && y > this.layout.stickyFrom && !this.isStickyShown && this.state.selectedTab === TAB_INDEX_RANKING) {
      this.isStickyShown = true
      this.sticky.current?.show()
    } else if (!isDown && this.isStickyShown) {
      this.isStickyShown = false
      this.sticky.current?.hide()
    }
  }

  private renderItem = ({ item, index }: ListRenderItemInfo<PhotoItemRecord>) => {
    const { campaign, topPhotos, selectedTab } = this.state
    if (!campaign) return null
    if (selectedTab === TAB_INDEX_PHOTOS) {
      return (
        <CampaignDetailsPhoto
          item={item}
          campaign={campaign}
          size={PhotoEntrySize}
          isLastItem={index % 3 === 2}
          index={index + topPhotos.length}
          onPress={this.openPhoto}
        />
      )
    }
    const { photo, user } = item
    if (!user) return null
    return (
      <RankingCircleItem
        id={user.id}
        picture={user.picture}
        name={user.name}
        full_name={`${user.firstname ?? ''} ${user.lastname ?? ''}`.trim()}
        challengeRanking={photo.challengeRanking}
        challengeStars={photo.challengeStars}
        isChallenge={campaign.isChallenge}
        type={columns[index % 3] ?? 'last'}
        isFirstRow={index < 3}
      />
    )
  }

  private renderBottom(campaign: CampaignRecord) {
    if (!campaign.isChallengeVersion2) {
      return <StickyButton ref={this.sticky} campaign={campaign} onPressVote={this.goToVoting} />
    }
    if (!isBeingVoted(campaign)) return null
    return <StickyTimerButton timer={campaign.enableRankingAt} text={Strings.label_vote} onPress={this.goToVoting} />
  }

  render() {
    const { campaign, owner, topPhotos, hotPhotos, noMorePhotos, selectedTab, votesAreOver, bounces } = this.state
    if (!campaign || !owner) {
      return (
        <View style={looks.mainContainer}>
          <PlaceholderAnimated style={looks.placeholderHeader} />
          <PlaceholderAnimated style={looks.placeholderMainContainerInfo} />
          <SceneHeader overPicture onBack={this.props.scene.leave} />
        </View>
      )
    }
    const { rows } = this
    return (
      <View style={looks.mainContainer}>
        <RetractableHeaderScrollable
          scrollableType={RetractableHeaderScrollable.TYPE_PAGEDLIST}
          listRef={this.list}
          navHeaderHeight={0}
          headerHeight={this.layout.pinnedFrom}
          stickyHeaderComponent={this.renderPinnedTabs}
          maintainStickyHeaderOnTabChange
          onScroll={this.handleScroll}
          headerComponent={
            <View onLayout={this.layout.takeHeader}>
              <CampaignDetailsHeader
                campaign={campaign}
                owner={owner}
                hasPhotos={!!rows?.length}
                noMorePhotos={noMorePhotos}
                topPhotos={topPhotos}
                hotPhotos={hotPhotos}
                onPressTopItem={this.openPhoto}
                onTagPress={this.openTag}
                onPressVote={this.goToVoting}
                reloadCallback={this.reload}
                renderFlatListHeader={this.renderTabsInPlace}
                hasFlatListHeader={selectedTab === TAB_INDEX_PHOTOS}
                onLayoutCustomButtonHeight={this.layout.takeButtons}
                onLayoutCampaignDetailsHeaderHeight={this.layout.takeSections}
                hideEmptyComponent={this.endVotes}
                changeCampaign={this.changeCampaign}
                leave={this.props.scene.leave}
                onHidden={this.closeHidden}
              />
            </View>
          }
          scrollableProps={{
            testID: 'campaign-photos',
            items: this.items,
            rows,
            numColumns: 3,
            renderItem: this.renderItem,
            extraData: campaign,
            initialNumToRender: 6,
            maxToRenderPerBatch: 15,
            scrollEventThrottle: 16,
            bounces,
            onRefresh: this.reload,
            onFailure: tellFailure,
            tellsFirstFailure: true,
            end: <View style={styles.end} />,
            empty: (
              <NoPhotos
                campaign={campaign}
                isRanking={selectedTab === TAB_INDEX_RANKING}
                votesAreOver={votesAreOver}
                onPressVote={this.goToVoting}
              />
            ),
          }}
        />
        {this.renderBottom(campaign)}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  shadow: { top: '100%' },
  end: { height: '20@s' },
})
