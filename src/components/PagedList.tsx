import { type ReactElement, type Ref, useEffect, useEffectEvent, useRef, useState } from 'react'
import { FlatList, type FlatListProps, type LayoutChangeEvent, Text, View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import { useStateOf } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showRefusal, whileHere } from '@/navigation/message'
import { device } from '@/platform/device'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { LoadFailed } from './LoadFailed'
import { Placeholder } from './Placeholder'
import { RefreshControl } from './RefreshControl'
import { TouchableOpacityDebounced } from './TouchableOpacityDebounced'

type ManagedProp = 'data' | 'keyExtractor' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent' | 'onRefresh'

export interface PagedListProps<Item> extends Omit<FlatListProps<Item>, ManagedProp> {
  items: PagedItems<Item>
  /** The items to show, if not all. Null shows no items and stops loading. */
  rows?: Item[] | null
  /** Shown until the first page has loaded. Default: a spinner. */
  placeholder?: ReactElement
  /** Shown when the list has no items. */
  empty?: string | ReactElement
  /** Shown below the last row when all pages have loaded. */
  end?: ReactElement
  /** Replaces reloading the items on pull to refresh, for screens that also reload other things. */
  onRefresh?: () => void
  /** Also called when the user tries to load the first page again, for screens that also load other things. */
  onRetry?: () => void
  /**
   * Called with the reason when a further page or a reload has failed, unless another scene has opened since or the
   * failure needs no message. Usually `showFailure`. The list itself always offers to try again.
   */
  onFailure?: (failure: unknown) => void
  /** When the first page fails, also shows the service's own message, if there is one. */
  reportsFirstFailure?: boolean
  listRef?: Ref<FlatList<Item>>
}

/** Returns a flag that flips each time `rows` changes. */
function useFlip(rows: unknown) {
  const [last, setLast] = useState({ rows, isOdd: false })
  if (last.rows === rows) return last.isOdd
  setLast({ rows, isOdd: !last.isOdd })
  return !last.isOdd
}

/**
 * A list that loads page by page. A screen passes a paginator and a function that renders a row:
 *
 *     function Likers({ photoId }: { photoId: number } & SceneProps) {
 *       const likers = useInstance(() => new PagedItems(PhotoService.buildLikesPaginator(photoId)))
 *       return <PagedList items={likers} renderItem={renderLiker} />
 *     }
 *
 * All other props go to the FlatList. For a big header that scrolls away, use `RetractableHeaderScrollable` with the
 * type "pagedList".
 */
export function PagedList<Item>({
  items,
  rows: shownItems,
  placeholder = spinner,
  empty,
  end,
  onRefresh,
  onRetry,
  onFailure,
  reportsFirstFailure,
  listRef,
  ...list
}: PagedListProps<Item>) {
  const { items: loadedItems, hasMore, failure } = useStateOf(items)
  const rows = shownItems === undefined ? loadedItems : shownItems
  const windowHeight = useRef(0)
  const contentHeight = useRef<number>(undefined)
  /** The items of the mounted list; null after unmounting. */
  const mountedItems = useRef<PagedItems<Item>>(null)

  async function reportFailure(request: Promise<unknown>) {
    const report = whileHere((reason) => {
      if (items.state.items) onFailure?.(reason)
      else if (reportsFirstFailure) showRefusal(reason)
    })
    const reason = await request
    if (reason && mountedItems.current === items) report(reason)
  }
  const loadMore = () => reportFailure(items.loadMore())
  const reload = () => {
    if (!items.state.items) onRetry?.()
    reportFailure(items.reload())
  }

  const begin = useEffectEvent(loadMore)
  useEffect(() => {
    mountedItems.current = items
    if (!items.state.items) begin()
    return () => {
      mountedItems.current = null
    }
  }, [items])

  const isShort = () => (contentHeight.current ?? 0) < windowHeight.current

  const endReached = () => {
    // In the browser, a list has no height while another scene covers it. It continues when it is visible again.
    if (contentHeight.current === 0) return
    // A list that doesn't fill its window is always at its end. After a failed page only the button tries again, or the
    // list would never stop trying.
    if (items.state.failure && isShort()) return
    // FlatList also reports the end of what is shown instead of rows.
    if (loadedItems?.length && shownItems !== null) loadMore()
  }

  const measureWindow = (event: LayoutChangeEvent) => {
    windowHeight.current = event.nativeEvent.layout.height || windowHeight.current
    list.onLayout?.(event)
  }

  /** FlatList renders its rows a little later, and doesn't report its end if the first ones don't fill the window. */
  const contentChanged = (width: number, height: number) => {
    contentHeight.current = height
    if (isShort()) endReached()
    list.onContentSizeChange?.(width, height)
  }

  const isTaller = useFlip(loadedItems)

  return (
    <FlatList
      key={list.numColumns} // FlatList can't change its number of columns
      initialNumToRender={4}
      maxToRenderPerBatch={4}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh ?? reload} />}
      {...list}
      ref={listRef}
      data={rows ?? none}
      keyExtractor={(item, index) => String(items.keyOf(item) ?? index)}
      onLayout={measureWindow}
      onContentSizeChange={contentChanged}
      onEndReached={endReached}
      // Pages load before the user reaches the end. After a failure, try again only at the real end.
      onEndReachedThreshold={failure ? 0.1 : (list.onEndReachedThreshold ?? 1)}
      // Rows must not stretch to the window's height: `onContentSizeChange` would not report their real height.
      contentContainerStyle={[list.contentContainerStyle, rows?.length ? styles.rows : styles.noRows]}
      ListEmptyComponent={
        !hasMore || shownItems === null ? (
          typeof empty === 'string' ? (
            <Placeholder text={empty} contentStyle={styles.transparent} />
          ) : (
            empty
          )
        ) : failure ? (
          <LoadFailed
            onRetry={() => {
              onRetry?.()
              loadMore()
            }}
          />
        ) : (
          placeholder
        )
      }
      ListFooterComponent={
        !hasMore || shownItems === null ? (
          end
        ) : loadedItems?.length ? (
          <LoadingFooter isTaller={isTaller} onRetry={failure ? loadMore : undefined} />
        ) : undefined
      }
    />
  )
}

/**
 * FlatList reports its end once per content height: keep the footer's height after a failed page, or it retries at
 * once; change it after a loaded one, which may have added no rows, or it never asks again.
 */
const LoadingFooter = ({ isTaller, onRetry }: { isTaller: boolean; onRetry?: () => void }) => (
  <View style={[styles.footer, isTaller && styles.taller]}>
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
  footer: { height: '85@s', alignItems: 'center', justifyContent: 'center' },
  taller: { marginTop: 1 },
  transparent: { paddingVertical: '20@s', backgroundColor: 'transparent' },
  retry: { color: Colors.blue },
})

const none: never[] = []
const spinner = <Spinner size={device.os === 'ios' ? 'small' : 'large'} />
