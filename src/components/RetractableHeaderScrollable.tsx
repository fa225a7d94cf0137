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

  // A list that is held still has the first one.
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
          left={props.headerLeftComponent === 'back' ? undefined : drawSlot(props.headerLeftComponent)}
          title={drawSlot(props.headerCenterComponent)}
          style={[styles.navHeader, addShadow && isStickyShown && elevation(5)]}
        >
          {drawSlot(props.headerRightComponent)}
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
