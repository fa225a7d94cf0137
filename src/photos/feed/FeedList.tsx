import { PureComponent, type ReactElement, type Ref } from 'react'
import type { FlatList } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import { datedPages } from '@/api/Paginator'
import nothing from '@/assets/Zurozudoderuv.webp'
import { Placeholder } from '@/components/Placeholder'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { FeedService } from '../FeedService'
import { PhotoList } from '../PhotoList'
import { pagedPhotos } from '../pagedPhotos'
import type { PhotoItemRecord } from '../records'
import { FeedPlaceholder } from './FeedPlaceholder'

interface Source {
  /** Whose photos are listed. */
  campaignId?: number
  /** In its place, the address that lists them. */
  apiUrl?: string
}

interface Props extends Source {
  header?: ReactElement
  /** Pulled down, the list reloads; so may what its header shows. */
  onRefresh?: () => void
  listRef?: Ref<FlatList<PhotoItemRecord>>
}

interface State {
  photos: PagedItems<PhotoItemRecord>
}

function photosOf({ campaignId, apiUrl }: Source) {
  const pages = datedPages(() => FeedService.buildFeedPaginator(campaignId, apiUrl))
  // Whether a page follows is for the next one to say: only an empty one is the end.
  return pagedPhotos(async (page) => (await pages.requestPage(page)).items)
}

/** Photo cards, the newest first. */
export class FeedList extends PureComponent<Props, State> {
  state: State = { photos: photosOf(this.props) }

  componentDidUpdate({ campaignId }: Props) {
    if (campaignId === this.props.campaignId) return
    this.state.photos.stop()
    this.setState({ photos: photosOf(this.props) })
  }

  componentWillUnmount() {
    this.state.photos.stop()
  }

  private refresh = async () => {
    const { photos } = this.state
    this.props.onRefresh?.()
    const failure = await photos.reload()
    if (failure && photos.state.items) showFailure(failure)
  }

  render() {
    const { header, listRef } = this.props
    return (
      <PhotoList
        testID="feed"
        listRef={listRef}
        items={this.state.photos}
        ListHeaderComponent={header}
        placeholder={<FeedPlaceholder />}
        empty={
          <Placeholder
            imageSource={nothing}
            imageSize={scale(80)}
            text={Strings.placeholder_wall_following}
            contentStyle={styles.empty}
          />
        }
        onRefresh={this.refresh}
        onFailure={showFailure}
        initialNumToRender={2}
        removeClippedSubviews={device.os !== 'ios'}
        style={styles.list}
      />
    )
  }
}

const styles = ScaledSheet.create({
  list: { flex: 1, backgroundColor: Colors.white },
  empty: { paddingHorizontal: '50@s', backgroundColor: Colors.white },
})
