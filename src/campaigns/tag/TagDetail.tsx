import { PureComponent } from 'react'
import { Image, type ListRenderItemInfo, Text, View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import nothing from '@/assets/Zurozudoderuv.webp'
import { CampaignDetailsPhoto, type PhotoPress } from '@/campaign-detail/CampaignDetailsPhoto'
import type { PagedListProps } from '@/components/PagedList'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent } from '@/core/statusBar'
import { showMessage } from '@/navigation/message'
import { showGallery } from '@/navigation/openers'
import type { SceneProps } from '@/navigation/SceneRoute'
import { pagedPhotos } from '@/photos/pagedPhotos'
import type { PhotoItemRecord } from '@/photos/records'
import { forMembers } from '@/session/forMembers'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet } from '@/theme/scale'
import { PhotoEntrySize } from '@/theme/sizes'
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
import { type TagInfo, TagService, taggedCampaignsOf } from './TagService'

export interface TagParams {
  label: string
}

interface State {
  info: TagInfo | null
  lists: ReturnType<typeof listsOf>
  selectedTab: TagTab
  /** The big header is out of sight. */
  renderHeaderTitle: boolean
  /** Nothing is drawn. */
  loading: boolean
}

/** Null for a label that no address can hold, such as "." or an empty one: tags are users' texts. */
function listsOf(label: string) {
  try {
    return {
      photos: pagedPhotos(TagService.buildPhotosPaginator(label)),
      campaigns: new PagedItems(TagService.buildCampaignsPaginator(label), { read: taggedCampaignsOf }),
    }
  } catch {
    return null
  }
}

const startOf = (label: string): State => ({
  info: null,
  lists: listsOf(label),
  selectedTab: TAB_INDEX_PHOTOS,
  renderHeaderTitle: false,
  loading: true,
})

const showRequestError = (onClose?: () => void) =>
  showMessage({ title: Strings.label_error, message: Strings.label_request_error, onClose })

const tellFailure = () => showRequestError()

/** A tag's photos and campaigns. */
export class TagDetail extends PureComponent<TagParams & SceneProps, State> {
  state = startOf(this.props.label)
  private turn = 0

  componentDidMount() {
    setDarkStatusBarBackTransparent()
    this.start()
  }

  componentDidUpdate(before: TagParams) {
    const { label } = this.props
    if (before.label !== label) this.setState({ ...startOf(label), loading: false }, this.start)
  }

  componentWillUnmount() {
    this.turn++
  }

  private start = async () => {
    const turn = ++this.turn
    this.state.lists?.photos.loadMore()
    const info = this.state.lists && (await TagService.requestInfo(this.props.label).catch(() => null))
    if (turn !== this.turn) return
    if (info) this.setState({ info, loading: false })
    else showRequestError(this.leaveEmpty)
  }

  // Nothing will be drawn any more, not even the button that goes back.
  private leaveEmpty = () => {
    if (this.state.loading || !this.state.lists) this.props.scene.leave()
  }

  private selectTab = (selectedTab: TagTab) => {
    if (selectedTab !== this.state.selectedTab) this.setState({ selectedTab, renderHeaderTitle: false })
  }

  private toggleFollowing = () =>
    forMembers(() => {
      const { turn } = this
      if (!this.state.info) return
      const flip = () => this.setState(({ info }) => ({ info: info && { ...info, isFollowing: !info.isFollowing } }))
      flip()
      TagService.toggleFollowing(this.props.label).catch(() => {
        if (turn !== this.turn) return
        flip()
        showMessage({ title: Strings.label_error, message: Strings.message_retry })
      })
    })

  private openPhoto = ({ index }: PhotoPress) =>
    showGallery({ title: this.props.label, selectedIndex: index, paginator: this.state.lists?.photos })

  private showTitle = () => this.setState({ renderHeaderTitle: true })
  private hideTitle = () => this.setState({ renderHeaderTitle: false })

  private renderPhoto = ({ item, index }: ListRenderItemInfo<PhotoItemRecord>) => (
    <CampaignDetailsPhoto
      item={item}
      size={PhotoEntrySize}
      isSquare
      isLastItem={(index + 1) % 3 === 0}
      onPress={this.openPhoto}
      onPressProps={{ index }}
    />
  )

  private renderCampaign = ({ item: campaign, index }: ListRenderItemInfo<CampaignRecord>) => (
    <View style={[styles.card, index === 0 && styles.firstCard]}>
      <CampaignCardLarge {...campaign} campaign={campaign} widthScale={1.065} hideOwner onPressCard={openCampaign} />
    </View>
  )

  private renderTabs = () => <TagTabs selected={this.state.selectedTab} onSelect={this.selectTab} />

  private renderFrame<Item>(list: PagedListProps<Item>) {
    const { label } = this.props
    const { info, selectedTab, renderHeaderTitle } = this.state
    return (
      <RetractableHeaderScrollable
        key={selectedTab} // another number of columns needs another list
        scrollableType={RetractableHeaderScrollable.TYPE_PAGEDLIST}
        headerHeight={HEADER_HEIGHT}
        headerComponent={<TagHeader label={label} info={info} selected={selectedTab} onSelect={this.selectTab} />}
        stickyHeaderComponent={this.renderTabs}
        headerLeftComponent="back"
        onBack={this.props.scene.leave}
        headerCenterComponent={renderHeaderTitle ? <TagTitle label={label} inBar /> : null}
        headerRightComponent={<FollowTagButton isFollowing={info?.isFollowing} onPress={this.toggleFollowing} />}
        addShadow
        onHeaderDisappear={this.showTitle}
        onHeaderAppear={this.hideTitle}
        scrollableProps={{
          initialNumToRender: 3,
          maxToRenderPerBatch: 15,
          removeClippedSubviews: true,
          end,
          onFailure: tellFailure,
          ...list,
        }}
      />
    )
  }

  render() {
    const { lists, selectedTab, loading } = this.state
    if (loading || !lists) return null
    if (selectedTab === TAB_INDEX_CAMPAIGNS)
      return this.renderFrame({ items: lists.campaigns, renderItem: this.renderCampaign })
    return this.renderFrame({
      testID: 'photos',
      items: lists.photos,
      renderItem: this.renderPhoto,
      numColumns: 3,
      empty: noPhotos,
    })
  }
}

const styles = ScaledSheet.create({
  card: { alignItems: 'center', marginTop: '10@s' },
  firstCard: { marginTop: '20@s' },
  end: { height: '43@s' },
  nothing: { alignItems: 'center', paddingTop: '40@s' },
  nothingPicture: { width: '80@s', height: '80@s' },
  nothingText: { paddingHorizontal: '50@s', paddingVertical: '20@s', textAlign: 'center', color: Colors.gray10 },
})

const end = <View style={styles.end} />
const noPhotos = (
  <View style={styles.nothing}>
    <Image source={nothing} resizeMode="contain" style={styles.nothingPicture} />
    <Text style={[FontStyle.text_normal_14_ls16, styles.nothingText]}>{Strings.placeholder_no_photos_tag_details}</Text>
  </View>
)
