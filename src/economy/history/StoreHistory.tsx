import { PureComponent } from 'react'
import { FlatList, Image, Text, View } from 'react-native'
import type { ConnectedProps } from 'react-redux'
import { countOf, textOrEmpty } from '@/api/read'
import credits from '@/assets/credits-color.webp'
import { ImagePH } from '@/components/ImagePH'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { dateFormatLocale } from '@/core/dateTexts'
import { Strings } from '@/core/Strings'
import { showReloadError } from '@/navigation/message'
import { loadStoreHistory, updateStoreHistory } from '@/store/ActionCreators'
import { connect } from '@/store/connect'
import { store } from '@/store/store'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { Spinner } from '@/theme/Spinner'
import { scale } from '@/theme/scale'
import { StoreStyle } from '@/theme/sheets/StoreStyle'
import type { StoreHistoryItemRecord } from '../records'

class Purchase extends PureComponent<{ item: StoreHistoryItemRecord }> {
  render() {
    const { name, category, badge_image, created_at, price } = this.props.item
    return (
      <View style={StoreStyle.historyEntryContainer}>
        <View style={StoreStyle.historyBadgeContainer}>
          <ImagePH source={{ uri: badge_image }} resizeMode="contain" style={StoreStyle.historyBadgeImage} />
        </View>
        <View style={StoreStyle.historyInfoContainer}>
          <Text style={[FontStyle.text_medium_14, StoreStyle.historyInfoNameContainer]}>
            {`${textOrEmpty(name)} ${textOrEmpty(category)}`}
          </Text>
          <Text style={[FontStyle.text_book_12, StoreStyle.historyInfoDateText]}>
            {dateFormatLocale(textOrEmpty(created_at))}
          </Text>
        </View>
        <View style={StoreStyle.historyPriceContainer}>
          <Text style={FontStyle.text_medium_14}>{countOf(price)}</Text>
          <Image source={credits} style={StoreStyle.iconCredits} />
        </View>
      </View>
    )
  }
}

const renderItem = ({ item }: { item: StoreHistoryItemRecord }) => <Purchase item={item} />
const keyOf = ({ id }: StoreHistoryItemRecord, position: number) => String(id ?? position)
const Separator = () => <View style={StoreStyle.historySeparator} />

const empty = (
  <Placeholder
    iconName="shop-line-2"
    iconSize={scale(30)}
    text={Strings.placeholder_store_empty_history}
    contentStyle={{ backgroundColor: Colors.white }}
  />
)

const bound = connect(
  ({ store: { history, loadingHistory, errorHistory } }) => ({ history, loadingHistory, errorHistory }),
  { loadStoreHistory, updateStoreHistory },
)

/** The prizes that the user has redeemed. */
class Purchases extends PureComponent<ConnectedProps<typeof bound>> {
  /** The page asked for last: one that has failed isn't asked for again before the list begins anew. */
  private currentPage = 1
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    this.props.loadStoreHistory()
  }

  componentDidUpdate(before: ConnectedProps<typeof bound>) {
    const { history, errorHistory } = this.props
    if (errorHistory && !before.errorHistory && history) showReloadError()
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  private refreshList = () => {
    clearTimeout(this.timer)
    this.currentPage = 1
    this.props.loadStoreHistory()
  }

  private updateList = () => {
    const { history, updatingHistory } = store.getState().store
    if (updatingHistory || !history || history.currentPage >= history.lastPage) return
    const page = history.currentPage + 1
    if (page === this.currentPage) return
    this.currentPage = page
    this.timer = setTimeout(() => this.props.updateStoreHistory({ page }), 500)
  }

  render() {
    const { history, loadingHistory } = this.props
    if (!history) return <Spinner />
    return (
      <FlatList
        testID="purchases"
        data={history.list}
        renderItem={renderItem}
        keyExtractor={keyOf}
        ItemSeparatorComponent={Separator}
        ListFooterComponent={history.list.length ? Separator : undefined}
        ListEmptyComponent={empty}
        contentContainerStyle={!history.list.length && StoreStyle.contentMainScoll}
        refreshControl={<RefreshControl refreshing={loadingHistory} onRefresh={this.refreshList} />}
        onEndReached={this.updateList}
        onEndReachedThreshold={1}
        initialNumToRender={7}
        maxToRenderPerBatch={5}
        windowSize={5}
        showsVerticalScrollIndicator={false}
      />
    )
  }
}

export const StoreHistory = bound(Purchases)
