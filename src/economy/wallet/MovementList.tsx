import { type ReactElement, useRef } from 'react'
import { FlatList } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { RefreshControl } from '@/components/RefreshControl'
import { useStateOf } from '@/core/Model'
import { Colors } from '@/theme/Colors'
import { WalletStyle } from '@/theme/sheets/WalletStyle'
import type { Movement } from './movements'
import { TransactionItem } from './TransactionItem'

/** The next page is loaded at this distance from the end of the list. */
const NEAR = 200

const colors = [Colors.accentGradientEnd, Colors.orange]

const renderItem = ({ item }: { item: Movement }) => <TransactionItem item={item} />

const toCome = (
  <>
    <PlaceholderAnimated style={WalletStyle.placeholderTransaction} />
    <PlaceholderAnimated style={WalletStyle.placeholderTransaction} />
    <PlaceholderAnimated style={WalletStyle.placeholderTransaction} />
  </>
)

const none = new PagedItems<Movement>(async () => [], { firstPage: [] })

interface Props {
  /** Part of the rows' keys: rows of another list in the same place must not keep this list's state. */
  name: string
  /** Null until the first page is loaded. */
  movements: PagedItems<Movement> | null
  /** The first page couldn't be loaded, as `head` says. */
  hasFailed: boolean
  /** Scrolls with the rows. */
  head: ReactElement
  onRefresh: () => void
}

export function MovementList({ name, movements, hasFailed, head, onRefresh }: Props) {
  const list = movements ?? none
  const { items, isLoading, failure } = useStateOf(list)
  const seen = useRef({ offset: 0, height: 0, length: 0 })

  const see = (change: Partial<typeof seen.current>) => {
    const { offset, height, length } = Object.assign(seen.current, change)
    // After a failed page, more is loaded only when the user has refreshed the list.
    if (height && offset + height >= length - NEAR && !failure) list.loadMore()
  }

  return (
    <FlatList
      testID="movements"
      data={items ?? undefined}
      renderItem={renderItem}
      keyExtractor={(_, position) => `${name} ${position}`}
      ListHeaderComponent={head}
      ListFooterComponent={(movements ? isLoading : !hasFailed) ? toCome : undefined}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} colors={colors} />}
      onScroll={({ nativeEvent }) => see({ offset: nativeEvent.contentOffset.y })}
      onLayout={({ nativeEvent }) => see({ height: nativeEvent.layout.height })}
      onContentSizeChange={(_, length) => see({ length })}
      scrollEventThrottle={16}
      initialNumToRender={6}
      maxToRenderPerBatch={6}
      windowSize={5}
      showsVerticalScrollIndicator={false}
    />
  )
}
