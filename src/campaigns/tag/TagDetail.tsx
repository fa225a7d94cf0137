import { PureComponent } from 'react'
import { type FlatListProps, Image, type ListRenderItemInfo, Text, View } from 'react-native'
import nothing from '@/assets/Zurozudoderuv.webp'
import { CampaignDetailsPhoto, type PhotoPress } from '@/campaign-detail/CampaignDetailsPhoto'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { PhotoEntrySize } from '@/core/AppConstants'
import { GlobalState } from '@/core/GlobalState'
import { addHeightAndOffsetImageDTO } from '@/core/imageSizes'
import { showMessage } from '@/core/message'
import { showGallery } from '@/core/openers'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent } from '@/core/statusBar'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { PhotoItemRecord } from '@/photos/records'
import { device } from '@/platform/device'
import { forMembers } from '@/session/forMembers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { CampaignCardLarge } from '../CampaignCardLarge'
import { openCampaign } from '../openCampaign'
import type { CampaignRecord } from '../records'
import { FollowTagButton } from './FollowTagButton'
import {
  HEADER_HEIGHT,
  TAB_INDEX_CAMPAIGNS,
  TAB_INDEX_PHOTOS,
  TagHeader,
  type TagTab,
  TagTabs,
  TagTitle,
} from './TagHeader'
import { type TagInfo, TagService } from './TagService'

export interface TagParams {
  label: string
}

interface State {
  info: TagInfo | null
  /** Null until a page has arrived. */
  photosList: PhotoItemRecord[] | null
  campaignsList: CampaignRecord[]
  /** The tabs whose last page is there. */
  listEndReached: Partial<Record<TagTab, true>>
  selectedTab: TagTab
  /** The big header is out of sight. */
  renderHeaderTitle: boolean
  /** Nothing is drawn. */
  loading: boolean
}

const emptyState: State = {
  info: null,
  photosList: null,
  campaignsList: [],
  listEndReached: {},
  selectedTab: TAB_INDEX_PHOTOS,
  renderHeaderTitle: false,
  loading: true,
}

/** What is asked of the service for one tag: it changes with the label, so that late replies can be told. */
const listsOf = (label: string) => ({
  photos: TagService.buildPhotosPaginator(label),
  campaigns: TagService.buildCampaignsPaginator(label),
  isPaginatingPhotos: false,
  isPaginatingCampaigns: false,
  hasNoInfo: false,
})

const photoKey = ({ photo }: PhotoItemRecord) => String(photo.id)
const campaignKey = ({ id }: CampaignRecord) => String(id)

/** The items that aren't listed yet: pages shift while new ones are published, and the gallery hands its own in. */
function notListed<Item>(items: Item[], listed: Item[], keyOf: (item: Item) => string) {
  const keys = new Set(listed.map(keyOf))
  return items.filter((item) => !keys.has(keyOf(item)) && keys.add(keyOf(item)))
}

/** A tag's photos and campaigns. */
export class TagDetail extends PureComponent<TagParams & SceneProps, State> {
  state = emptyState
  private lists: ReturnType<typeof listsOf> | null = null

  componentDidMount() {
    setDarkStatusBarBackTransparent()
    this.start()
  }

  componentDidUpdate(before: TagParams) {
    if (before.label === this.props.label) return
    this.setState({ ...emptyState, loading: false }, this.start)
  }

  componentWillUnmount() {
    this.lists = null
  }

  private start = () => {
    this.lists = null
    try {
      this.lists = listsOf(this.props.label)
    } catch {
      return this.showFailure() // tags are users' texts, and no address can hold an empty one or "."
    }
    this.requestInfo()
    this.requestPhotos()
  }

  private async requestInfo() {
    const { lists } = this
    const info = await TagService.requestInfo(this.props.label).catch(() => null)
    if (lists !== this.lists) return
    if (info) return this.setState({ info, loading: false })
    if (lists) lists.hasNoInfo = true
    this.showFailure()
  }

  // Two failures at once are the same popup, which the router opens once.
  private showFailure() {
    showMessage({ title: Strings.label_error, message: Strings.label_request_error, onClose: this.leaveEmpty })
  }

  // Nothing will be drawn any more, not even the button that goes back.
  private leaveEmpty = () => {
    if (this.state.loading && this.lists?.hasNoInfo !== false) this.props.scene.leave()
  }

  private async requestPhotos() {
    const { lists } = this
    if (!lists || lists.isPaginatingPhotos) return
    lists.isPaginatingPhotos = true
    const page = await lists.photos.requestNextPage().catch(() => null)
    lists.isPaginatingPhotos = false
    if (lists !== this.lists) return
    if (!page) return this.showFailure()
    const before = this.state.photosList?.length
    const isFirst = !(lists.photos.getCurrentPage() > 1)
    this.addPhotos(page.data, isFirst, () => {
      // The list asks for more only when it has grown.
      if (this.state.photosList?.length === before) this.loadMorePhotos()
    })
    GlobalState.updatePhotoFooters(page.data)
    if (!lists.photos.hasNext()) this.endList(TAB_INDEX_PHOTOS)
  }

  private addPhotos(items: PhotoItemRecord[], isFirst = false, onAdded?: () => void) {
    this.setState(({ photosList }) => {
      const listed = (!isFirst && photosList) || []
      // Copies, since their places in this list are noted in them.
      const added = notListed(items, listed, photoKey).map((item) => ({ ...item, photo: { ...item.photo } }))
      addHeightAndOffsetImageDTO(added, listed.at(-1))
      return { photosList: [...listed, ...added] }
    }, onAdded)
  }

  private async requestCampaigns() {
    const { lists } = this
    if (!lists || lists.isPaginatingCampaigns) return
    lists.isPaginatingCampaigns = true
    const page = await lists.campaigns.requestNextPage().catch(() => null)
    lists.isPaginatingCampaigns = false
    if (lists !== this.lists) return
    if (!page) return this.showFailure()
    const campaigns = page.data.map(({ campaign }) => campaign)
    const isFirst = !(lists.campaigns.getCurrentPage() > 1)
    this.setState(({ campaignsList }) => {
      const listed = isFirst ? [] : campaignsList
      return { campaignsList: [...listed, ...notListed(campaigns, listed, campaignKey)] }
    })
    if (!lists.campaigns.hasNext()) this.endList(TAB_INDEX_CAMPAIGNS)
  }

  private endList(tab: TagTab) {
    this.setState(({ listEndReached }) => ({ listEndReached: { ...listEndReached, [tab]: true } }))
  }

  private loadMorePhotos = () => {
    if (this.lists?.photos.hasNext()) this.requestPhotos()
  }

  private loadMoreCampaigns = () => {
    if (this.lists?.campaigns.hasNext()) this.requestCampaigns()
  }

  private selectTab = (selectedTab: TagTab) => {
    if (selectedTab === this.state.selectedTab) return
    this.setState({ selectedTab, renderHeaderTitle: false })
    if (selectedTab === TAB_INDEX_CAMPAIGNS && !this.state.campaignsList.length) this.requestCampaigns()
  }

  private toggleFollowing = () =>
    forMembers(() => {
      const { lists } = this
      if (!this.state.info) return
      const flip = () => this.setState(({ info }) => ({ info: info && { ...info, isFollowing: !info.isFollowing } }))
      flip()
      TagService.toggleFollowing(this.props.label).catch(() => {
        if (lists !== this.lists) return
        flip()
        showMessage({ title: Strings.label_error, message: Strings.message_retry })
      })
    })

  private openPhoto = ({ index }: PhotoPress) => {
    const { lists } = this
    const { label } = this.props
    const offsetKey = `labels.list.${label}.${TAB_INDEX_PHOTOS}`
    const addPage = (items: PhotoItemRecord[]) => {
      if (lists === this.lists) this.addPhotos(items)
    }
    showGallery(label, index, null, offsetKey, null, null, lists?.photos, this.state.photosList, null, addPage)
  }

  private showTitle = () => this.setState({ renderHeaderTitle: true })
  private hideTitle = () => this.setState({ renderHeaderTitle: false })

  private renderPhoto = ({ item, index }: ListRenderItemInfo<PhotoItemRecord>) => (
    <CampaignDetailsPhoto
      item={item}
      size={PhotoEntrySize}
      isLastItem={(index + 1) % 3 === 0}
      onPress={this.openPhoto}
      onPressProps={{ index }}
    />
  )

  private renderCampaign = ({ item, index }: ListRenderItemInfo<CampaignRecord>) => (
    <View style={[styles.card, index === 0 && styles.firstCard]}>
      <CampaignCardLarge {...item} campaign={item} widthScale={1.065} hideOwner onPressCard={openCampaign} />
    </View>
  )

  private renderTabs = () => <TagTabs selected={this.state.selectedTab} onSelect={this.selectTab} />

  private renderFrame<Item>(list: Partial<FlatListProps<Item>>) {
    const { label } = this.props
    const { info, listEndReached, selectedTab, renderHeaderTitle } = this.state
    return (
      <RetractableHeaderScrollable
        key={selectedTab} // another number of columns needs another list
        scrollableType={RetractableHeaderScrollable.TYPE_FLATLIST}
        headerHeight={HEADER_HEIGHT}
        headerComponent={<TagHeader label={label} info={info} selected={selectedTab} onSelect={this.selectTab} />}
        stickyHeaderComponent={this.renderTabs}
        headerLeftComponent="back"
        headerCenterComponent={renderHeaderTitle ? <TagTitle label={label} inBar /> : null}
        headerRightComponent={<FollowTagButton isFollowing={info?.isFollowing} onPress={this.toggleFollowing} />}
        addShadow
        onHeaderDisappear={this.showTitle}
        onHeaderAppear={this.hideTitle}
        scrollableProps={{
          initialNumToRender: 3,
          maxToRenderPerBatch: 15,
          windowSize: 5,
          removeClippedSubviews: true,
          onEndReachedThreshold: 1,
          showsVerticalScrollIndicator: false,
          ListFooterComponent: listEndReached[selectedTab] ? end : more,
          ...list,
        }}
      />
    )
  }

  render() {
    const { photosList, campaignsList, selectedTab, loading } = this.state
    if (loading) return null
    if (selectedTab === TAB_INDEX_CAMPAIGNS)
      return this.renderFrame({
        data: campaignsList,
        keyExtractor: campaignKey,
        renderItem: this.renderCampaign,
        onEndReached: this.loadMoreCampaigns,
      })
    return this.renderFrame({
      testID: 'photos',
      data: photosList ?? [],
      keyExtractor: photoKey,
      renderItem: this.renderPhoto,
      numColumns: 3,
      onEndReached: this.loadMorePhotos,
      ListEmptyComponent: photosList ? noPhotos : undefined,
    })
  }
}

const styles = ScaledSheet.create({
  card: { alignItems: 'center', marginTop: '10@s' },
  firstCard: { marginTop: '20@s' },
  spinner: { marginVertical: '25@s' },
  end: { height: '43@s' },
  nothing: { alignItems: 'center', paddingTop: '40@s' },
  nothingPicture: { width: '80@s', height: '80@s' },
  nothingText: { paddingHorizontal: '50@s', paddingVertical: '20@s', textAlign: 'center', color: Colors.gray10 },
})

const more = <Spinner size={device.os === 'ios' ? 'small' : 'large'} style={styles.spinner} />
const end = <View style={styles.end} />
const noPhotos = (
  <View style={styles.nothing}>
    <Image source={nothing} resizeMode="contain" style={styles.nothingPicture} />
    <Text style={[FontStyle.text_normal_14_ls16, styles.nothingText]}>{Strings.placeholder_no_photos_tag_details}</Text>
  </View>
)
