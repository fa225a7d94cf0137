import type { ReactElement, Ref } from 'react'
import type { FlatList } from 'react-native'
import { datedPages } from '@/api/Paginator'
import nothing from '@/assets/Zurozudoderuv.webp'
import { Placeholder } from '@/components/Placeholder'
import { useInstance, useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showFailure, whileHere } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { canRenderFeedItem } from '../cardHeights'
import { FeedService } from '../FeedService'
import { PhotoList } from '../PhotoList'
import { pagedPhotos } from '../pagedPhotos'
import type { PhotoItemRecord } from '../records'
import { FeedPlaceholder } from './FeedPlaceholder'

interface Source {
  /** Lists the photos of this campaign. */
  campaignId?: number
  /** Lists the photos from this URL instead. */
  apiUrl?: string
}

interface Props extends Source, SceneProps {
  header?: ReactElement
  /** Called on pull to refresh and on "Try again", to reload the header as well. */
  onRefresh?: () => void
  listRef?: Ref<FlatList<PhotoItemRecord>>
}

function photosOf({ campaignId, apiUrl }: Source) {
  const pages = datedPages(() => FeedService.buildFeedPaginator(campaignId, apiUrl))
  // Returns only the items, without `hasNext`: an empty page is the end of this list.
  return pagedPhotos(async (page) => (await pages.requestPage(page)).items)
}

/** Photos in an anonymous vote are hidden here, so a list with photos may still look empty. */
const isShown = ({ photo, campaign }: PhotoItemRecord) => canRenderFeedItem(photo, !!campaign.hasStartedRandomRanking)

/** Photo cards, the newest first. */
export const FeedList = (props: Props) => <Photos key={props.campaignId} {...props} />

function Photos({ scene, header, onRefresh, listRef, ...source }: Props) {
  const photos = useInstance(() => photosOf(source))
  const { items, hasMore, failure } = useStateOf(photos)
  const isEmpty = !hasMore && !items?.some(isShown)
  // The user may have followed somebody or published a first photo since the last visit.
  useSceneEvent(scene, 'onEnter', () => {
    if (isEmpty || (failure && !items)) photos.reload()
  })

  const refresh = async () => {
    onRefresh?.()
    const report = whileHere(showFailure)
    const failure = await photos.reload()
    if (failure && photos.state.items) report(failure)
  }

  return (
    <PhotoList
      testID="feed"
      listRef={listRef}
      items={photos}
      rows={isEmpty ? [] : undefined}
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
      onRefresh={refresh}
      onRetry={onRefresh}
      onFailure={showFailure}
      initialNumToRender={2}
      removeClippedSubviews={device.os !== 'ios'}
      style={styles.list}
    />
  )
}

const styles = ScaledSheet.create({
  list: { flex: 1, backgroundColor: Colors.white },
  empty: { paddingHorizontal: '50@s', backgroundColor: Colors.white },
})
