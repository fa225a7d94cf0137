import { PureComponent } from 'react'
import type { ListRenderItemInfo } from 'react-native'
import type { CampaignRecord } from '@/campaigns/records'
import { PagedList, type PagedListProps } from '@/components/PagedList'
import { GLOBAL_SCROLLING_ENABLED, withGlobal } from '@/core/GlobalState'
import { addHeightAndOffsetImageDTO } from '@/photos/cardHeights'
import { PhotoRow } from './PhotoRow'
import type { PhotoItemRecord } from './records'

interface Props extends Omit<PagedListProps<PhotoItemRecord>, 'renderItem'> {
  /** In place of each photo's own. */
  campaign?: CampaignRecord
  /** Inside a campaign's detail, which also shows photos without an author. */
  isDetailCampaign?: boolean
  isSinglePhoto?: boolean
  showBoost?: boolean
  /** False while the user zooms a photo. */
  scrollEnabled: boolean
}

interface State {
  /** Where the list opens; gone once it has. */
  startsAt?: number
  /** Changes with the height of a card. */
  resizes: number
}

/** Photo cards below each other. Their heights are known beforehand, so that the list can open in its middle. */
class List extends PureComponent<Props, State> {
  state: State = { startsAt: this.props.initialScrollIndex ?? undefined, resizes: 0 }
  /** The photos whose places are known. */
  private reckoned: ArrayLike<PhotoItemRecord> | null = null

  private placeOf = (photos: ArrayLike<PhotoItemRecord> | null | undefined, index: number) => {
    if (photos && photos !== this.reckoned) {
      const { campaign, isDetailCampaign, isSinglePhoto } = this.props
      const showsAnonymous = isDetailCampaign || isSinglePhoto
      addHeightAndOffsetImageDTO(Array.from(photos), null, campaign?.hasStartedRandomRanking, showsAnonymous)
      this.reckoned = photos
    }
    const { itemHeight: length = 0, itemOffset: offset = 0 } = photos?.[index]?.photo ?? {}
    return { length, offset, index }
  }

  private resize = () => {
    this.reckoned = null
    this.setState(({ resizes }) => ({ resizes: resizes + 1 }))
  }

  // For as long as a FlatList has a place to open at, a jump to its very top shows nothing.
  private forgetStart = () => this.setState({ startsAt: undefined })

  // Photos that aren't shown have no height, and those at the end are drawn only when nothing else happens: the last one
  // with a height counts as the list's end as well.
  private noteEnd = (item: PhotoItemRecord) => {
    const { items } = this.props
    const listed = items.state.items
    if (item === listed?.at(-1) || item === listed?.findLast(({ photo }) => photo.itemHeight)) items.loadMore()
  }

  private renderPhoto = ({ item }: ListRenderItemInfo<PhotoItemRecord>) => {
    const { campaign, isDetailCampaign, isSinglePhoto, showBoost } = this.props
    return (
      <PhotoRow
        item={item}
        campaign={campaign}
        isDetailCampaign={isDetailCampaign}
        isSinglePhoto={isSinglePhoto}
        showBoost={showBoost}
        onResize={this.resize}
        onMount={this.noteEnd}
      />
    )
  }

  render() {
    const { startsAt, resizes } = this.state
    return (
      <PagedList
        maxToRenderPerBatch={1}
        scrollEventThrottle={50}
        {...this.props}
        renderItem={this.renderPhoto}
        getItemLayout={this.placeOf}
        initialScrollIndex={startsAt}
        onScroll={startsAt ? this.forgetStart : undefined}
        extraData={resizes}
      />
    )
  }
}

export const PhotoList = withGlobal((get) => ({ scrollEnabled: get(GLOBAL_SCROLLING_ENABLED) }))(List)
