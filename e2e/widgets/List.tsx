import { PureComponent } from 'react'
import { Text, View } from 'react-native'
import { RefreshControl } from '@/components/RefreshControl'
import { RetractableHeaderScrollable } from '@/components/RetractableHeaderScrollable'
import { TouchableOpacityDebounced } from '@/components/TouchableOpacityDebounced'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import type { PageProps } from './Widgets'

interface State {
  renderHeaderTitle: boolean
  refreshing: boolean
  /** How often the list was refreshed. */
  turn: number
}

const rows = Array.from({ length: 100 }, (_, i) => ({ id: i + 1 }))

/** A big header that scrolls away, over a list that can be pulled down. */
export class List extends PureComponent<PageProps, State> {
  state: State = { renderHeaderTitle: false, refreshing: false, turn: 0 }

  private refresh = () => {
    this.setState({ refreshing: true })
    setTimeout(() => this.setState(({ turn }) => ({ refreshing: false, turn: turn + 1 })), 1000)
  }

  private renderHeader = () => (
    <View style={styles.header}>
      <Text style={FontStyle.text_medium_23}>Big header</Text>
    </View>
  )

  private renderRow = ({ item }: { item: { id: number } }) => (
    <TouchableOpacityDebounced style={styles.row} onPress={() => this.props.tell(`row ${item.id}`)}>
      <Text style={FontStyle.text_book_16}>{`Row ${item.id}, refreshed ${this.state.turn} times`}</Text>
    </TouchableOpacityDebounced>
  )

  render() {
    const { refreshing, renderHeaderTitle } = this.state
    return (
      <RetractableHeaderScrollable
        scrollableType={RetractableHeaderScrollable.TYPE_FLATLIST}
        headerComponent={this.renderHeader}
        headerHeight={scale(200)}
        headerLeftComponent="back"
        headerCenterComponent={<Text style={FontStyle.text_medium_16}>{renderHeaderTitle && 'Small title'}</Text>}
        stickyHeaderComponent={() => <Text style={[FontStyle.text_book_16, styles.pinned]}>Pinned header</Text>}
        addShadow
        onHeaderDisappear={() => this.setState({ renderHeaderTitle: true })}
        onHeaderAppear={() => this.setState({ renderHeaderTitle: false })}
        scrollableProps={{
          testID: 'rows',
          data: rows,
          extraData: this.state,
          keyExtractor: ({ id }) => String(id),
          renderItem: this.renderRow,
          refreshControl: <RefreshControl refreshing={refreshing} onRefresh={this.refresh} />,
        }}
      />
    )
  }
}

const styles = ScaledSheet.create({
  header: { height: '200@s', alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.quelvorEnd },
  row: { padding: '15@s', borderBottomWidth: 1, borderBottomColor: Colors.gray6 },
  pinned: { padding: '10@s', backgroundColor: Colors.gray7 },
})
