import type { ReactElement } from 'react'
import { FlatList, type FlatListProps, View } from 'react-native'
import { LoadFailedPage } from '@/components/LoadFailedPage'
import { Placeholder } from '@/components/Placeholder'
import { PlaceholderAnimated } from '@/components/PlaceholderAnimated'
import { Strings } from '@/core/Strings'
import { useOnMount } from '@/core/useOnMount'
import { useReloadError } from '@/navigation/useReloadError'
import type { RefreshControlProps } from '@/platform/RefreshControl.types'
import { loadStore } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { useAppState } from '@/store/useAppState'
import { scale } from '@/theme/scale'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import type { StoreEntryRecord } from '../records'
import { StoreEntry } from './StoreEntry'

interface Props {
  refreshControl: ReactElement<RefreshControlProps>
  onScroll: FlatListProps<StoreEntryRecord>['onScroll']
}

const renderPrize = ({ item }: { item: StoreEntryRecord }) => <StoreEntry prize={item} />
/** Not the id: a favourite prize is listed twice. */
const keyOf = (_: StoreEntryRecord, position: number) => String(position)
const Separator = () => <View style={StoreStyle.entrySeparator} />

const empty = (
  <Placeholder iconName="gift-card-wallet" iconSize={scale(30)} text={Strings.placeholder_store_no_awards} />
)

const load = () => store.dispatch(loadStore())

export function StoreList({ refreshControl, onScroll }: Props) {
  const prizes = useAppState((state) => state.store.storeList?.data.entries)
  const isLoading = useAppState((state) => state.store.loading)
  const hasFailed = useAppState((state) => state.store.error)

  useOnMount(load)
  useReloadError(isLoading, hasFailed && !!prizes)

  if (!prizes) {
    if (hasFailed)
      return (
        <View style={StoreStyle.failedContainer}>
          <LoadFailedPage onRetry={load} refreshControl={refreshControl} />
        </View>
      )
    return (
      <View style={StoreStyle.mainContainerPlaceholder}>
        {[1, 2, 3, 4].map((key) => (
          <PlaceholderAnimated key={key} style={StoreStyle.entryContentPlaceholder} />
        ))}
      </View>
    )
  }
  return (
    <FlatList
      data={prizes}
      renderItem={renderPrize}
      keyExtractor={keyOf}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={empty}
      contentContainerStyle={prizes.length ? StoreStyle.entries : StoreStyle.contentMainScoll}
      refreshControl={refreshControl}
      onScroll={onScroll}
      scrollEventThrottle={16}
      initialNumToRender={8}
      windowSize={5}
      showsVerticalScrollIndicator={false}
    />
  )
}
