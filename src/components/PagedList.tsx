import { type ReactElement, type Ref, useEffect, useEffectEvent, useRef, useState } from 'react'
import { FlatList, type FlatListProps, type LayoutChangeEvent, Text, View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { Placeholder } from './Placeholder'
import { RefreshControl } from './RefreshControl'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

type Own = 'data' | 'keyExtractor' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onRefresh'

export interface PagedListProps<Item> extends Omit<FlatListProps<Item>, Own> {
  items: PagedItems<Item>
  /** Those of the items that are shown. Null: none for now, so that no more are asked for. */
  rows?: Item[] | null
  /** In place of the rows until the first page is there; a spinner when absent. */
  placeholder?: ReactElement
  /** What a list without items shows, or just says. */
  empty?: string | ReactElement
  /** Below the last row, once all are there. */
  end?: ReactElement
  /** In place of reloading the items, for a screen that has more to reload. */
  onRefresh?: () => void
  /**
   * Called with the reason when a further page or a reload has failed, mostly `showFailure`; not over another scene. The
   * list offers to try again in any case.
   */
  onFailure?: (failure: unknown) => void
  /** `onFailure` is told of the first page, too. */
  tellsFirstFailure?: boolean
  listRef?: Ref<FlatList<Item>>
}

/** Changes with the rows. */
function useTurns(rows: unknown) {
  const [last, setLast] = useState({ rows, isOdd: false })
  if (last.rows === rows) return last.isOdd
  setLast({ rows, isOdd: !last.isOdd })
  return !last.isOdd
}

/**
 * A list that loads itself page by page. A screen gives it a paginator and a row:
 *
 *     function Likers({ photoId }: { photoId: number } & SceneProps) {
 *       const likers = useInstance(() => new PagedItems(PhotoService.buildLikesPaginator(photoId)))
 *       return <PagedList items={likers} renderItem={renderLiker} />
 *     }
 *
 * All other properties are the FlatList's. Under a header that scrolls away it is the "pagedList" of
 * `RetractableHeaderScrollable`.
 */
export function PagedList<Item>({
  items,
  rows: shownItems,
  placeholder = spinner,
  empty,
  end,
  onRefresh,
  onFailure,
  tellsFirstFailure,
  listRef,
  ...list
}: PagedListProps<Item>) {
  const { items: loadedItems, hasMore, failure } = useStateOf(items)
  const rows = shownItems === undefined ? loadedItems : shownItems
  const windowHeight = useRef(0)
  const contentHeight = useRef<number>(undefined)
  /** Null once the list has gone. */
  const drawnItems = useRef<PagedItems<Item>>(null)

  async function tellFailure(request: Promise<unknown>) {
    const opening = Router.currentOpening
    const reason = await request
    if (!reason || drawnItems.current !== items || Router.currentOpening !== opening) return
    if (items.state.items || tellsFirstFailure) onFailure?.(reason)
  }
  const loadMore = () => tellFailure(items.loadMore())

  const begin = useEffectEvent(loadMore)
  useEffect(() => {
    drawnItems.current = items
    if (!items.state.items) begin()
    return () => {
      drawnItems.current = null
    }
  }, [items])

  const isLow = () => (contentHeight.current ?? 0) < windowHeight.current

  const endReached = () => {
    // In a browser, a list has no height while another scene covers it. It goes on when it is back.
    if (contentHeight.current === 0) return
    // A list that doesn't fill the window is always at its end: a page that has failed there is asked for by a press.
    if (items.state.failure && isLow()) return
    // What stands in place of the rows has an end too.
    if (loadedItems?.length && shownItems !== null) loadMore()
  }

  const measureWindow = (event: LayoutChangeEvent) => {
    windowHeight.current = event.nativeEvent.layout.height || windowHeight.current
    list.onLayout?.(event)
  }

  /** FlatList, which draws its rows a little later, tells nothing of the end of first ones that don't fill the window. */
  const contentChanged = (width: number, height: number) => {
    contentHeight.current = height
    if (isLow()) endReached()
    list.onContentSizeChange?.(width, height)
  }

  const isHigher = useTurns(loadedItems)

  return (
    <FlatList
      key={list.numColumns} // it can't take on others
      initialNumToRender={4}
      maxToRenderPerBatch={4}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl refreshing={false} onRefresh={onRefresh ?? (() => tellFailure(items.reload()))} />
      }
      {...list}
      ref={listRef}
      data={rows ?? none}
      keyExtractor={(item, index) => String(items.keyOf(item) ?? index)}
      onLayout={measureWindow}
      onContentSizeChange={contentChanged}
      onEndReached={endReached}
      // A page that has failed ahead of time is asked for again where the list really ends.
      onEndReachedThreshold={failure ? 0.1 : (list.onEndReachedThreshold ?? 1)}
      // Content that fills the window anyway would hide how high it is.
      contentContainerStyle={[list.contentContainerStyle, rows?.length ? styles.rows : styles.noRows]}
      ListEmptyComponent={
        !hasMore || shownItems === null ? (
          typeof empty === 'string' ? (
            <Placeholder text={empty} contentStyle={styles.clear} />
          ) : (
            empty
          )
        ) : failure ? (
          <Placeholder
            iconName="warning"
            text={Strings.message_error_try_again}
            hasButton
            buttonText={Strings.message_retry}
            buttonCallback={loadMore}
            contentStyle={styles.clear}
          />
        ) : (
          placeholder
        )
      }
      ListFooterComponent={
        !hasMore || shownItems === null ? (
          end
        ) : loadedItems?.length ? (
          <MoreToCome isHigher={isHigher} onRetry={failure ? loadMore : undefined} />
        ) : undefined
      }
    />
  )
}

/**
 * FlatList tells of its end once for each height. So the foot stays as high after a failed page, which would be asked for
 * again at once, and changes a little after a good one, which needn't have made the list any longer.
 */
const MoreToCome = ({ isHigher, onRetry }: { isHigher: boolean; onRetry?: () => void }) => (
  <View style={[styles.foot, isHigher && styles.higher]}>
    {onRetry ? (
      <TouchableOpacityDebounced hitSlop={15} onPress={onRetry}>
        <Text style={[FontStyle.text_medium_14, styles.retry]}>{Strings.message_retry}</Text>
      </TouchableOpacityDebounced>
    ) : (
      spinner
    )}
  </View>
)

const styles = ScaledSheet.create({
  rows: { flexGrow: 0 },
  noRows: { flexGrow: 1 },
  foot: { height: '85@s', alignItems: 'center', justifyContent: 'center' },
  higher: { marginTop: 1 },
  clear: { paddingVertical: '20@s', backgroundColor: 'transparent' },
  retry: { color: Colors.blue },
})

const none: never[] = []
const spinner = <Spinner size={device.os === 'ios' ? 'small' : 'large'} />
