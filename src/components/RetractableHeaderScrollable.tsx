import { type ComponentProps, type ReactElement, type ReactNode, useState } from 'react'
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
import { useChange } from '@/core/useChange'
import { useStableCallback } from '@/core/useStableCallback'
import { wheelThrough } from '@/platform/wheelThrough'
import { elevation } from '@/theme/elevation'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'
import { PagedList, type PagedListProps } from './PagedList'
import { RetractableHeaderList } from './RetractableHeaderList'
import { SceneHeader } from './SceneHeader'

/** "back" shows a button that calls `onBack`. */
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
  /** The big header. Pass the same function on every render: a new one mounts the header again. */
  headerComponent: (() => ReactNode) | ReactElement
  /** Height of the big header. Decides at which scroll offsets the headers change. */
  headerHeight?: number
  /** Pinned below the navigation header while the big header is out of sight. */
  stickyHeaderComponent?: () => ReactNode
  /** 0 hides the navigation header. */
  navHeaderHeight?: number
  headerLeftComponent?: Slot
  onBack?: () => void
  headerCenterComponent?: Slot
  headerRightComponent?: Slot
  /** Gives the navigation header a shadow while the sticky header is visible. */
  addShadow?: boolean
  /** Called at every scroll event while at least half of the big header is out of sight. */
  onHeaderDisappear?: () => void
  /** Called at every other scroll event, and when the tab changes. */
  onHeaderAppear?: () => void
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  /** Keeps the sticky header when the list's first item changes, as it does with another tab. */
  maintainStickyHeaderOnTabChange?: boolean
  /** Content of the "scrollView" type. */
  children?: ReactNode
}

const NAV_HEADER_HEIGHT = scale(50) + PaddingFromTop
const TYPES = ['flatList', 'pagedList', 'scrollView', 'sectionList']

/** Returns a value that changes when the screen shows another tab's list. */
function firstItem<Item>({ scrollableType, scrollableProps }: Props<Item>) {
  if (scrollableType === 'pagedList') return scrollableProps.items
  return scrollableType === 'flatList' ? scrollableProps?.data?.[0] : undefined
}

const renderSlot = (slot: Slot = null) => (typeof slot === 'function' ? slot() : slot)

/** The layout of a screen whose big header scrolls away with its list. */
export function RetractableHeaderScrollable<Item>(props: Props<Item>) {
  const { headerComponent, headerHeight = Number.NaN, stickyHeaderComponent, navHeaderHeight, addShadow } = props
  const [isStickyShown, setIsStickyShown] = useState(false)
  if (!TYPES.includes(props.scrollableType)) {
    throw new Error('scrollableType MUST be either `flatList` or `scrollView`')
  }
  if (!headerComponent) throw new Error('headerComponent MUST be set')

  useChange(firstItem(props), () => {
    if (props.maintainStickyHeaderOnTabChange) return
    setIsStickyShown(false)
    props.onHeaderAppear?.()
  })

  // `RetractableHeaderList` may skip rerenders and keep an old `onScroll`, which must still use the current props.
  const onScroll = useStableCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = event.nativeEvent.contentOffset
    if (y >= headerHeight / 2) props.onHeaderDisappear?.()
    if (y < headerHeight / 2) props.onHeaderAppear?.()
    if (stickyHeaderComponent) setIsStickyShown(y > headerHeight)
    props.onScroll?.(event)
  })

  return (
    <View style={styles.fill}>
      {navHeaderHeight !== 0 && (
        <SceneHeader
          onBack={props.onBack}
          left={props.headerLeftComponent === 'back' ? undefined : renderSlot(props.headerLeftComponent)}
          title={renderSlot(props.headerCenterComponent)}
          style={[styles.navHeader, addShadow && isStickyShown && elevation(5)]}
        >
          {renderSlot(props.headerRightComponent)}
        </SceneHeader>
      )}
      {stickyHeaderComponent && isStickyShown && (
        <View {...wheelThrough} style={[styles.stickyHeader, { top: navHeaderHeight ?? NAV_HEADER_HEIGHT }]}>
          {stickyHeaderComponent()}
        </View>
      )}
      {props.scrollableType === 'scrollView' && (
        <ScrollView ref={props.listRef} scrollEventThrottle={16} onScroll={onScroll} {...props.scrollableProps}>
          {props.children}
        </ScrollView>
      )}
      {props.scrollableType === 'pagedList' && (
        <PagedList
          onScroll={onScroll}
          ListHeaderComponent={headerComponent}
          listRef={props.listRef}
          {...props.scrollableProps}
        />
      )}
      {(props.scrollableType === 'flatList' || props.scrollableType === 'sectionList') && (
        <RetractableHeaderList
          onScroll={onScroll}
          ListHeaderComponent={headerComponent}
          notRenderKeyNames={['renderHeaderTitle']}
          {...props.scrollableProps}
          listRef={props.listRef}
          listType={props.scrollableType}
        />
      )}
    </View>
  )
}

RetractableHeaderScrollable.TYPE_FLATLIST = 'flatList' as const
RetractableHeaderScrollable.TYPE_PAGEDLIST = 'pagedList' as const
RetractableHeaderScrollable.TYPE_SCROLLVIEW = 'scrollView' as const
RetractableHeaderScrollable.TYPE_SECTIONLIST = 'sectionList' as const
RetractableHeaderScrollable.NAV_HEADER_HEIGHT = NAV_HEADER_HEIGHT

const styles = ScaledSheet.create({
  fill: { flex: 1 },
  navHeader: { height: NAV_HEADER_HEIGHT },
  stickyHeader: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
})
