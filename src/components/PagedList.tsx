import { PureComponent, type ReactElement, type Ref } from 'react'
import { FlatList, type FlatListProps, type LayoutChangeEvent, Text, View } from 'react-native'
import type { PagedItems, PagedState } from '@/api/PagedItems'
import { Strings } from '@/core/Strings'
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
  /** Told why a further page or a reload has failed, mostly `showFailure`. The list offers to try again in any case. */
  onFailure?: (failure: unknown) => void
  /** `onFailure` is told of the first page, too. */
  tellsFirstFailure?: boolean
  listRef?: Ref<FlatList<Item>>
}

interface State<Item> {
  paged: PagedState<Item>
  /** Changes with the rows, and the foot's height with it. */
  isHigher: boolean
}

/**
 * A list that loads itself page by page. A screen gives it a paginator and a row:
 *
 *     class Likers extends PureComponent<{ photoId: number } & SceneProps> {
 *       private likers = new PagedItems(PhotoService.buildLikesPaginator(this.props.photoId))
 *
 *       render() {
 *         return <PagedList items={this.likers} renderItem={renderLiker} />
 *       }
 *     }
 *
 * All other properties are the FlatList's. Under a header that scrolls away it is the "pagedList" of
 * `RetractableHeaderScrollable`.
 */
export class PagedList<Item> extends PureComponent<PagedListProps<Item>, State<Item>> {
  // Of the items that are to be drawn now: other ones may have rows of another kind.
  static getDerivedStateFromProps<Item>(
    { items: { state: paged } }: PagedListProps<Item>,
    { paged: before, isHigher }: State<Item>,
  ): State<Item> {
    return { paged, isHigher: paged.items === before.items ? isHigher : !isHigher }
  }

  state: State<Item> = { paged: this.props.items.state, isHigher: false }
  private unfollow?: () => void
  private windowHeight = 0

  componentDidMount() {
    this.follow()
  }

  componentDidUpdate(before: PagedListProps<Item>) {
    if (before.items !== this.props.items) this.follow()
  }

  componentWillUnmount() {
    this.unfollow?.()
    this.unfollow = undefined
  }

  private follow() {
    const { items } = this.props
    this.unfollow?.()
    this.unfollow = items.subscribe(this.show)
    this.show()
    if (!items.state.items) this.loadMore()
  }

  private show = () => this.setState({})

  private loadMore = () => this.tellFailure(this.props.items.loadMore())

  private reload = () => this.tellFailure(this.props.items.reload())

  private async tellFailure(request: Promise<unknown>) {
    const failure = await request
    const { items, tellsFirstFailure, onFailure } = this.props
    if (failure && this.unfollow && (items.state.items || tellsFirstFailure)) onFailure?.(failure)
  }

  // What stands in place of the rows has an end too.
  private endReached = () => {
    if (this.state.paged.items?.length && this.props.rows !== null) this.loadMore()
  }

  private measureWindow = (event: LayoutChangeEvent) => {
    this.windowHeight = event.nativeEvent.layout.height
    this.props.onLayout?.(event)
  }

  /** FlatList, which draws its rows a little later, tells nothing of the end of first ones that don't fill the window. */
  private contentChanged = (width: number, height: number) => {
    if (height < this.windowHeight) this.endReached()
    this.props.onContentSizeChange?.(width, height)
  }

  private keyOf = (item: Item, index: number) => String(this.props.items.keyOf(item) ?? index)

  private renderEmpty() {
    const { hasMore, failure } = this.state.paged
    const { placeholder = spinner, empty, rows } = this.props
    if (!hasMore || rows === null)
      return typeof empty === 'string' ? <Placeholder text={empty} contentStyle={styles.clear} /> : empty
    if (!failure) return placeholder
    return (
      <Placeholder
        iconName="warning"
        text={Strings.message_error_try_again}
        hasButton
        buttonText={Strings.message_retry}
        buttonCallback={this.loadMore}
        contentStyle={styles.clear}
      />
    )
  }

  /**
   * FlatList tells of its end once for each height. So the foot stays as high after a failed page, which would be asked
   * for again at once, and changes a little after a good one, which needn't have made the list any longer.
   */
  private renderFooter() {
    const { items, hasMore, failure } = this.state.paged
    if (!hasMore || this.props.rows === null) return this.props.end
    if (!items?.length) return
    return (
      <View style={[styles.foot, this.state.isHigher && styles.higher]}>
        {failure ? (
          <TouchableOpacityDebounced hitSlop={15} onPress={this.loadMore}>
            <Text style={[FontStyle.text_medium_14, styles.retry]}>{Strings.message_retry}</Text>
          </TouchableOpacityDebounced>
        ) : (
          spinner
        )}
      </View>
    )
  }

  render() {
    const { items, failure } = this.state.paged
    const {
      items: _,
      rows = items,
      placeholder,
      empty,
      end,
      onRefresh = this.reload,
      onFailure,
      tellsFirstFailure,
      listRef,
      ...list
    } = this.props
    return (
      <FlatList
        key={list.numColumns} // it can't take on others
        initialNumToRender={4}
        maxToRenderPerBatch={4}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
        {...list}
        ref={listRef}
        data={rows ?? none}
        keyExtractor={this.keyOf}
        onLayout={this.measureWindow}
        onContentSizeChange={this.contentChanged}
        onEndReached={this.endReached}
        // A page that has failed ahead of time is asked for again where the list really ends.
        onEndReachedThreshold={failure ? 0.1 : (list.onEndReachedThreshold ?? 1)}
        // Content that fills the window anyway would hide how high it is.
        contentContainerStyle={[list.contentContainerStyle, rows?.length ? styles.rows : styles.noRows]}
        ListEmptyComponent={this.renderEmpty()}
        ListFooterComponent={this.renderFooter()}
      />
    )
  }
}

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
