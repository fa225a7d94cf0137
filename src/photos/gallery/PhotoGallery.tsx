import { PureComponent } from 'react'
import { type ListRenderItemInfo, View } from 'react-native'
import { PagedList } from '@/components/PagedList'
import { SceneHeader } from '@/components/SceneHeader'
import { GLOBAL_SCROLLING_ENABLED, withGlobal } from '@/core/GlobalState'
import { addHeightAndOffsetImageDTO } from '@/core/imageSizes'
import type { GalleryParams } from '@/core/openers'
import { Strings } from '@/core/Strings'
import type { SceneProps } from '@/navigation/SceneRoute'
import { Colors } from '@/theme/Colors'
import { ScaledSheet } from '@/theme/scale'
import { PhotoRow } from '../PhotoRow'
import type { PhotoItemRecord } from '../records'
import { galleryItems } from './galleryItems'

interface Props extends GalleryParams, SceneProps {
  /** False while the user zooms a photo. */
  scrollEnabled: boolean
}

interface State {
  title?: string | null
  /** Where the list opens; gone once it has. */
  startsAt?: number
  /** Changes with the height of a card. */
  resizes: number
}

/** Photo cards that fill the scene: a list from one of its photos on, or a single photo. */
class Gallery extends PureComponent<Props, State> {
  state: State = { title: this.props.title, startsAt: this.props.selectedIndex, resizes: 0 }
  private items = galleryItems(this.props, (title) => this.setState({ title }))
  /** The list whose heights are known. */
  private reckoned: ArrayLike<PhotoItemRecord> | null = null

  componentWillUnmount() {
    if (this.items !== this.props.paginator) this.items.stop()
  }

  // So the list can open in its middle without drawing what is above.
  private placeOf = (items: ArrayLike<PhotoItemRecord> | null | undefined, index: number) => {
    const { campaign, isDetailCampaign, photoId } = this.props
    if (items && items !== this.reckoned) {
      const showsAnonymous = isDetailCampaign || photoId !== undefined
      addHeightAndOffsetImageDTO(Array.from(items), null, campaign?.hasStartedRandomRanking, showsAnonymous)
      this.reckoned = items
    }
    const { itemHeight: length = 0, itemOffset: offset = 0 } = items?.[index]?.photo ?? {}
    return { length, offset, index }
  }

  // For as long as a FlatList has a place to open at, a jump to its very top shows nothing.
  private forgetStart = () => this.setState({ startsAt: undefined })

  private resize = () => {
    this.reckoned = null
    this.setState(({ resizes }) => ({ resizes: resizes + 1 }))
  }

  private renderPhoto = ({ item }: ListRenderItemInfo<PhotoItemRecord>) => (
    <PhotoRow
      item={item}
      campaign={this.props.campaign}
      isDetailCampaign={this.props.isDetailCampaign}
      isSinglePhoto={this.props.photoId !== undefined}
      showBoost
      onResize={this.resize}
    />
  )

  render() {
    const { campaign, scrollEnabled, scene } = this.props
    const { title, startsAt, resizes } = this.state
    return (
      <View style={styles.scene}>
        <SceneHeader
          title={campaign?.hasStartedRandomRanking ? Strings.title_ranking_random : title}
          onBack={scene.leave}
          hasShadow
        />
        <PagedList
          testID="gallery"
          items={this.items}
          renderItem={this.renderPhoto}
          getItemLayout={this.placeOf}
          initialScrollIndex={startsAt}
          onScroll={startsAt ? this.forgetStart : undefined}
          extraData={resizes}
          refreshControl={undefined}
          scrollEnabled={scrollEnabled}
          scrollEventThrottle={16}
          initialNumToRender={3}
          maxToRenderPerBatch={3}
          style={styles.list}
        />
      </View>
    )
  }
}

export const PhotoGallery = withGlobal((get) => ({ scrollEnabled: get(GLOBAL_SCROLLING_ENABLED) }))(Gallery)

const styles = ScaledSheet.create({
  scene: { flex: 1, backgroundColor: Colors.white },
  list: { flex: 1 },
})
