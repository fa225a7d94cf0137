import { Component, type ComponentProps, type ReactElement, type ReactNode } from 'react'
import {
  type FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type SectionList,
  type SectionListProps,
  View,
} from 'react-native'
import { wheelThrough } from '@/platform/wheelThrough'
import { elevation } from '@/theme/elevation'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'
import { PagedList, type PagedListProps } from './PagedList'
import { RetractableHeaderList } from './RetractableHeaderList'
import { SceneHeader } from './SceneHeader'

/** "back" is a button that calls `onBack`. */
type Slot = 'back' | (() => ReactNode) | ReactElement | null

type Scrollable<Item> =
  | {
      scrollableType: 'flatList'
      scrollableProps?: Partial<FlatListProps<Item>>
      listRef?: (list: FlatList<Item> | null) => void
    }
  | { scrollableType: 'pagedList'; scrollableProps: PagedListProps<Item>; listRef?: PagedListProps<Item>['listRef'] }
  | {
      scrollableType: 'sectionList'
      scrollableProps?: Partial<SectionListProps<Item>>
      listRef?: (list: SectionList<Item> | null) => void
    }
  | {
      scrollableType: 'scrollView'
      scrollableProps?: ScrollViewProps
      listRef?: ComponentProps<typeof ScrollView>['ref']
    }

type Props<Item> = Scrollable<Item> & {
  /** The big header. Keep the function the same from draw to draw: a new one mounts the header anew. */
  headerComponent: (() => ReactNode) | ReactElement
  /** All of the header's thresholds derive from it. */
  headerHeight?: number
  /** Pinned under the navigation header once the big header is out of sight. */
  stickyHeaderComponent?: () => ReactNode
  /** 0: there is no navigation header. */
  navHeaderHeight?: number
  headerLeftComponent?: Slot
  onBack?: () => void
  headerCenterComponent?: Slot
  headerRightComponent?: Slot
  /** The navigation header casts a shadow while the sticky header shows. */
  addShadow?: boolean
  /** Told at every scroll event with at least half of the big header out of sight … */
  onHeaderDisappear?: () => void
  /** … and at every other. */
  onHeaderAppear?: () => void
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  /** Otherwise a list that starts with another item hides the sticky header. */
  maintainStickyHeaderOnTabChange?: boolean
  /** Content of the "scrollView" type. */
  children?: ReactNode
}

const NAV_HEADER_HEIGHT = scale(50) + PaddingFromTop
const TYPES = ['flatList', 'pagedList', 'scrollView', 'sectionList']

/** What tells one tab's list from the next one's. */
function firstItem<Item>({ scrollableType, scrollableProps }: Props<Item>) {
  if (scrollableType === 'pagedList') return scrollableProps.items
  return scrollableType === 'flatList' ? scrollableProps?.data?.[0] : undefined
}

const drawSlot = (slot: Slot = null) => (typeof slot === 'function' ? slot() : slot)

/** The frame of a screen whose big header scrolls away with its list. */
export class RetractableHeaderScrollable<Item> extends Component<Props<Item>, { showStickyHeader: boolean }> {
  static TYPE_FLATLIST = 'flatList' as const
  static TYPE_PAGEDLIST = 'pagedList' as const
  static TYPE_SCROLLVIEW = 'scrollView' as const
  static TYPE_SECTIONLIST = 'sectionList' as const
  static NAV_HEADER_HEIGHT = NAV_HEADER_HEIGHT

  state = { showStickyHeader: false }

  constructor(props: Props<Item>) {
    super(props)
    if (!TYPES.includes(props.scrollableType)) {
      throw new Error('scrollableType MUST be either `flatList` or `scrollView`')
    }
    if (!props.headerComponent) throw new Error('headerComponent MUST be set')
  }

  componentDidUpdate(before: Props<Item>) {
    if (this.props.maintainStickyHeaderOnTabChange || firstItem(before) === firstItem(this.props)) return
    this.setState({ showStickyHeader: false })
    this.props.onHeaderAppear?.()
  }

  private handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { headerHeight = Number.NaN, stickyHeaderComponent, onHeaderDisappear, onHeaderAppear } = this.props
    const { y } = event.nativeEvent.contentOffset
    if (y >= headerHeight / 2) onHeaderDisappear?.()
    if (y < headerHeight / 2) onHeaderAppear?.()
    if (stickyHeaderComponent) {
      const isGone = y > headerHeight
      if (isGone !== this.state.showStickyHeader) this.setState({ showStickyHeader: isGone })
    }
    this.props.onScroll?.(event)
  }

  private renderNavHeader() {
    const { headerLeftComponent, onBack, headerCenterComponent, headerRightComponent, addShadow } = this.props
    return (
      <SceneHeader
        onBack={onBack}
        left={headerLeftComponent === 'back' ? undefined : drawSlot(headerLeftComponent)}
        title={drawSlot(headerCenterComponent)}
        style={[styles.navHeader, addShadow && this.state.showStickyHeader && elevation(5)]}
      >
        {drawSlot(headerRightComponent)}
      </SceneHeader>
    )
  }

  private renderScrollable() {
    const { props } = this
    if (props.scrollableType === 'scrollView') {
      return (
        <ScrollView
          ref={props.listRef}
          scrollEventThrottle={16}
          onScroll={this.handleScroll}
          {...props.scrollableProps}
        >
          {props.children}
        </ScrollView>
      )
    }
    if (props.scrollableType === 'pagedList') {
      return (
        <PagedList
          onScroll={this.handleScroll}
          ListHeaderComponent={props.headerComponent}
          listRef={props.listRef}
          {...props.scrollableProps}
        />
      )
    }
    return (
      <RetractableHeaderList
        onScroll={this.handleScroll}
        ListHeaderComponent={props.headerComponent}
        notRenderKeyNames={['renderHeaderTitle']}
        {...props.scrollableProps}
        listRef={props.listRef}
        listType={props.scrollableType}
      />
    )
  }

  render() {
    const { navHeaderHeight, stickyHeaderComponent } = this.props
    return (
      <View style={styles.fill}>
        {navHeaderHeight !== 0 && this.renderNavHeader()}
        {stickyHeaderComponent && this.state.showStickyHeader && (
          <View {...wheelThrough} style={[styles.stickyHeader, { top: navHeaderHeight ?? NAV_HEADER_HEIGHT }]}>
            {stickyHeaderComponent()}
          </View>
        )}
        {this.renderScrollable()}
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  fill: { flex: 1 },
  navHeader: { height: NAV_HEADER_HEIGHT },
  stickyHeader: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
})
