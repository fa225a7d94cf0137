import { PureComponent, type ReactElement } from 'react'
import { FlatList, Text, View } from 'react-native'
import type { ApiResponse } from '@/api/Api'
import { recordsOf, textOf } from '@/api/read'
import { Placeholder } from '@/components/Placeholder'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { showError } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import type { SearchKind } from '@/session/storedLists'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { readHints } from './readHints'
import { SearchHeader } from './SearchHeader'
import { SearchListItem } from './SearchListItem'

/** What the screen's own rows show of an entry. */
export interface SearchEntry {
  picture?: string | null
  picture_profile?: string | null
  title?: string
  name?: string
}

export interface SimpleSearchViewParams<Entry extends SearchEntry = SearchEntry> {
  /** Asks the service for what fits the text: a page, or just its rows. */
  searchCallback: (text: string) => Promise<ApiResponse<{ data: Entry[] | { per_page: number; data: Entry[] } }>>
  onPressItem?: (entry: Entry) => void
  /** In place of the screen's own rows. */
  renderItem?: (entry: Entry) => ReactElement | null
  inputPlaceholder?: string
  /** The list that is shown while nothing has been found; its opener adds to it. */
  hintsKey: SearchKind
  /** Over what has been found. */
  headerText?: string
}

interface State {
  text: string
  data: SearchEntry[]
  loading: boolean
  showingHints: boolean
}

const TYPING_PAUSE = 500

const Gap = () => <View style={styles.gap} />
const entriesOf = (value: unknown) =>
  recordsOf<SearchEntry>(value, { picture: textOf, picture_profile: textOf, title: textOf, name: textOf })

const keyOf = (_: SearchEntry, index: number) => String(index)

/** A field over one list, whose search comes from the screen that opens it. */
export class SimpleSearchView extends PureComponent<SimpleSearchViewParams & SceneProps, State> {
  state: State = { text: '', data: [], loading: false, showingHints: false }
  private hints: SearchEntry[] = []
  private typed = new TypedSearch()

  async componentDidMount() {
    this.hints = await readHints(this.props.hintsKey, entriesOf)
    if (!this.state.data.length) this.showHints()
  }

  componentWillUnmount() {
    this.typed.stop()
  }

  private showHints() {
    this.setState({ data: this.hints, showingHints: this.hints.length > 0 })
  }

  private changeText = (text: string) => {
    this.setState({ text, loading: true })
    this.typed.beginAfter(TYPING_PAUSE, () => this.search(text))
  }

  private async search(text: string) {
    const isNewest = this.typed.begin()
    const reply = await this.props.searchCallback(text).catch(() => null)
    if (!isNewest()) return
    this.setState({ loading: false })
    if (!reply) {
      this.setState({ showingHints: false })
      return showError()
    }
    const found = reply.data?.data
    const data = entriesOf(Array.isArray(found) ? found : found?.data)
    if (text && data.length) this.setState({ data, showingHints: false })
    else this.showHints()
  }

  private renderItem = ({ item }: { item: SearchEntry }) => {
    const { renderItem, onPressItem } = this.props
    if (renderItem) return renderItem(item)
    return (
      <SearchListItem
        picture={item.picture || item.picture_profile}
        text={item.title || item.name}
        extraData={item}
        onPress={onPressItem}
      />
    )
  }

  render() {
    const { inputPlaceholder, headerText, scene } = this.props
    const { text, data, loading, showingHints } = this.state
    return (
      <KeyboardAvoiding style={styles.screen}>
        <SearchHeader
          placeholder={inputPlaceholder}
          text={text}
          loading={loading}
          onChangeText={this.changeText}
          onBack={scene.leave}
        />
        <FlatList
          contentContainerStyle={styles.content}
          data={data}
          keyExtractor={keyOf}
          renderItem={this.renderItem}
          ItemSeparatorComponent={Gap}
          keyboardShouldPersistTaps="handled"
          ListHeaderComponent={
            data.length ? (
              <Text accessibilityRole="header" style={[FontStyle.text_book_14_l18, styles.title]}>
                {showingHints ? Strings.label_recent_search : headerText}
              </Text>
            ) : undefined
          }
          ListEmptyComponent={
            <Placeholder
              iconSize={scale(25)}
              text={
                text && !loading
                  ? Strings.placeholder_search_bar_no_results
                  : Strings.placeholder_search_view_start_searching
              }
              contentStyle={styles.placeholder}
            />
          }
        />
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flexGrow: 1 },
  title: { marginLeft: '16@s', marginVertical: '8@s', color: Colors.gray3 },
  gap: { height: '10@s' },
  placeholder: { backgroundColor: Colors.white },
})
