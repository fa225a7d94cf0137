import { useState } from 'react'
import { Text, View } from 'react-native'
import { RefreshControl } from '@/components/RefreshControl'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { useTimeouts } from '@/core/useTimeouts'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { PageProps } from './Widgets'

const rows = Array.from({ length: 100 }, (_, i) => ({ id: i + 1 }))

const renderHeader = () => (
  <View style={styles.header}>
    <Text style={FontStyle.text_medium_23}>Big header</Text>
  </View>
)

/** A big header that scrolls away, over a list that can be pulled down. */
export function List({ onEvent }: PageProps) {
  const [renderHeaderTitle, setRenderHeaderTitle] = useState(false)
  const [refreshing, setRefreshing] = useState(false)
  const [refreshCount, setRefreshCount] = useState(0)
  const after = useTimeouts()

  const refresh = () => {
    setRefreshing(true)
    after(() => {
      setRefreshing(false)
      setRefreshCount(refreshCount + 1)
    }, 1000)
  }

  return (
    <RetractableHeaderScrollable
      scrollableType={RetractableHeaderScrollable.TYPE_FLATLIST}
      headerComponent={renderHeader}
      headerHeight={scale(200)}
      headerLeftComponent="back"
      headerCenterComponent={<Text style={FontStyle.text_medium_16}>{renderHeaderTitle && 'Small title'}</Text>}
      stickyHeaderComponent={() => <Text style={[FontStyle.text_book_16, styles.pinned]}>Pinned header</Text>}
      addShadow
      onHeaderDisappear={() => setRenderHeaderTitle(true)}
      onHeaderAppear={() => setRenderHeaderTitle(false)}
      scrollableProps={{
        testID: 'rows',
        data: rows,
        extraData: { renderHeaderTitle, refreshing, refreshCount },
        keyExtractor: ({ id }) => String(id),
        renderItem: ({ item }) => (
          <TouchableOpacityDebounced style={styles.row} onPress={() => onEvent(`row ${item.id}`)}>
            <Text style={FontStyle.text_book_16}>{`Row ${item.id}, refreshed ${refreshCount} times`}</Text>
          </TouchableOpacityDebounced>
        ),
        refreshControl: <RefreshControl refreshing={refreshing} onRefresh={refresh} />,
      }}
    />
  )
}

const styles = ScaledSheet.create({
  header: { height: '200@s', alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.quelvorEnd },
  row: { padding: '15@s', borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  pinned: { padding: '10@s', backgroundColor: Colors.gray7 },
})
