import { createRef, PureComponent } from 'react'
import { ScrollView, SectionList, View } from 'react-native'
import searchPicture from '@/assets/search.webp'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { type TabValue, TabView } from '@/components/TabView'
import {
  FilterHeight,
  SEARCH_ACCOUNTS_FILTER,
  SEARCH_ACCOUNTS_HINTS_KEY,
  SEARCH_CAMPAIGNS_FILTER,
  SEARCH_CAMPAIGNS_HINTS_KEY,
  SEARCH_MIXED_FILTER,
  SEARCH_TAGS_FILTER,
  SEARCH_TAGS_HINTS_KEY,
} from '@/core/AppConstants'
import { showError } from '@/core/message'
import { Strings } from '@/core/Strings'
import { setDarkStatusBarBackTransparent } from '@/core/statusBar'
import { TypedSearch } from '@/core/TypedSearch'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet, WindowWidth } from '@/theme/scale'
import { readHints } from './readHints'
import { SearchCampaignItem } from './SearchCampaignItem'
import { SearchHeader } from './SearchHeader'
import {
  type FoundCampaign,
  type FoundTag,
  type FoundUser,
  SearchPaginatorFactory,
  type SearchResultPage,
} from './SearchPaginatorFactory'
import { SearchSectionHeader } from './SearchSectionHeader'
import { SearchTagItem } from './SearchTagItem'
import { SearchUserItem } from './SearchUserItem'

type Kind = keyof SearchResultPage
type Filter = typeof SEARCH_MIXED_FILTER | Kind
type Found = FoundUser | FoundCampaign | FoundTag

export interface SearchViewParams {
  /** The tab shown first. */
  selectedIndex?: Filter
}

/** What a text has found of one kind so far. */
interface Results {
  text: string
  rows: Found[]
  /** The last page that has arrived. */
  page: number
  isComplete: boolean
}

interface Section {
  kind: Kind
  data: Found[]
  title: string
  hasSeparator: boolean
  linkText?: string
}

interface State {
  text: string
  results: Partial<Record<Kind, Results>>
  /** What was opened from earlier searches. */
  hints: Partial<Record<Kind, Found[]>>
  loading: boolean
  listLoading: boolean
  selectedIndex: Filter
}

const kinds = [
  {
    kind: SEARCH_ACCOUNTS_FILTER,
    hintsKey: SEARCH_ACCOUNTS_HINTS_KEY,
    title: Strings.label_account,
    recentTitle: Strings.label_recent_account,
    showAll: Strings.label_show_all_male,
  },
  {
    kind: SEARCH_CAMPAIGNS_FILTER,
    hintsKey: SEARCH_CAMPAIGNS_HINTS_KEY,
    title: Strings.label_campaigns,
    recentTitle: Strings.label_recent_campaigns,
    showAll: Strings.label_show_all,
  },
  {
    kind: SEARCH_TAGS_FILTER,
    hintsKey: SEARCH_TAGS_HINTS_KEY,
    title: Strings.label_tag,
    recentTitle: Strings.label_recent_tag,
    showAll: Strings.label_show_all_male,
  },
] as const

const tabs = [
  { title: Strings.label_all_notifications, customValueCallback: SEARCH_MIXED_FILTER },
  ...kinds.map(({ kind, title }) => ({ title, customValueCallback: kind })),
]

const TYPING_PAUSE = 500
const ROWS_OF_MIXED_SECTION = 5

const resultsOf = (text: string, page: number, rows: Found[] = [], earlier: Found[] = []): Results => ({
  text,
  page,
  rows: [...earlier, ...rows],
  isComplete: !rows.length,
})

async function request(text: string, page: number, filter: Kind | null = null) {
  const paginator = SearchPaginatorFactory.buildSearchPaginator({ filter })
  return (await paginator.requestNextPage({ searched_key: text, page })).data
}

const keyOf = (_: Found, index: number) => String(index)

function renderItem({ item }: { item: Found }) {
  if ('label' in item) return <SearchTagItem item={item} />
  return 'title' in item ? <SearchCampaignItem item={item} /> : <SearchUserItem item={item} />
}

/** Finds users, campaigns and tags by one text. */
export class SearchView extends PureComponent<SearchViewParams & SceneProps, State> {
  state: State = {
    text: '',
    results: {},
    hints: {},
    loading: false,
    listLoading: false,
    selectedIndex: this.props.selectedIndex || SEARCH_MIXED_FILTER,
  }
  private typed = new TypedSearch()
  private list = createRef<SectionList<Found, Section>>()
  /** The results whose next page is under way: once others have taken their place, it comes too late. */
  private continued: State['results'] = {}

  componentDidMount() {
    setDarkStatusBarBackTransparent()
    for (const { kind, hintsKey } of kinds) {
      readHints<Found>(hintsKey).then((rows) => this.setState(({ hints }) => ({ hints: { ...hints, [kind]: rows } })))
    }
  }

  componentWillUnmount() {
    this.typed.stop()
    this.continued = {}
  }

  private changeText = (text: string) => {
    this.setState({ text, loading: !!text })
    if (text) return this.typed.beginAfter(TYPING_PAUSE, () => this.search(text))
    this.typed.stop()
    this.replaceResults({})
  }

  private replaceResults(results: State['results']) {
    this.continued = {}
    this.setState({ results, loading: false, listLoading: false })
    this.list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false })
  }

  /** Looks for all kinds at once. */
  private async search(text: string) {
    const isNewest = this.typed.begin()
    this.setState({ listLoading: true })
    const found = await request(text, 1).catch(() => null)
    if (!isNewest()) return
    if (!found) {
      this.setState({ loading: false, listLoading: false })
      return showError()
    }
    this.replaceResults({
      users: resultsOf(text, 1, found.users),
      campaigns: resultsOf(text, 1, found.campaigns),
      tags: resultsOf(text, 1, found.tags),
    })
  }

  /** Asks for one kind's first page anew, or for the page after those that are there. */
  private async requestPage(kind: Kind, isReload = false) {
    const before = this.state.results[kind]
    if (!before || this.continued[kind] === before) return
    this.continued[kind] = before
    this.setState({ listLoading: true })
    const page = isReload ? 1 : before.page + 1
    const found = await request(before.text, page, kind).catch(() => null)
    if (this.continued[kind] !== before) return
    delete this.continued[kind]
    this.setState({ listLoading: false })
    if (!found) return showError()
    const next = resultsOf(before.text, page, found[kind], isReload ? [] : before.rows)
    this.setState(({ results }) => ({ results: { ...results, [kind]: next } }))
  }

  private endReached = () => {
    const { text, selectedIndex, results } = this.state
    if (!text || selectedIndex === SEARCH_MIXED_FILTER || results[selectedIndex]?.isComplete) return
    this.requestPage(selectedIndex)
  }

  private reload = () => {
    const { text, loading, selectedIndex, results } = this.state
    if (!text || loading) return
    // After a failed search the rows are still those of the text before.
    if (selectedIndex === SEARCH_MIXED_FILTER || results[selectedIndex]?.text !== text) this.search(text)
    else this.requestPage(selectedIndex, true)
  }

  private changeTab = (tab: TabValue) => this.setState({ selectedIndex: tab as Filter })

  private get sections(): Section[] {
    const { text, results, hints, selectedIndex } = this.state
    const isMixed = selectedIndex === SEARCH_MIXED_FILTER
    const shown = kinds
      .filter(({ kind }) => isMixed || kind === selectedIndex)
      .map((section) => ({ ...section, rows: (text ? results[section.kind]?.rows : hints[section.kind]) ?? [] }))
      .filter(({ rows }) => rows.length)
    return shown.map(({ kind, title, recentTitle, showAll, rows }, index) => ({
      kind,
      data: isMixed ? rows.slice(0, ROWS_OF_MIXED_SECTION) : rows,
      title: text ? title : recentTitle,
      hasSeparator: !!text && index > 0,
      linkText: text && isMixed && rows.length > ROWS_OF_MIXED_SECTION ? showAll : undefined,
    }))
  }

  private renderSectionHeader = ({ section }: { section: Section }) => (
    <SearchSectionHeader {...section} onPressLink={() => this.changeTab(section.kind)} />
  )

  render() {
    const { text, loading, listLoading, selectedIndex } = this.state
    const isKind = selectedIndex !== SEARCH_MIXED_FILTER
    const hasHeaders = !text || !isKind
    return (
      <KeyboardAvoiding style={styles.screen}>
        <SearchHeader
          placeholder={Strings.label_search}
          text={text}
          loading={loading}
          onChangeText={this.changeText}
          onBack={this.props.scene.leave}
        />
        <View style={styles.tabs}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled">
            <TabView tabs={tabs} index={selectedIndex} callback={this.changeTab} filterStyle={styles.tab} />
          </ScrollView>
        </View>
        <SectionList
          key={selectedIndex} // another tab starts at its top
          ref={this.list}
          testID="results"
          style={styles.list}
          contentContainerStyle={[styles.content, !hasHeaders && styles.withoutHeaders]}
          sections={this.sections}
          keyExtractor={keyOf}
          renderItem={renderItem}
          windowSize={5}
          renderSectionHeader={hasHeaders ? this.renderSectionHeader : undefined}
          stickySectionHeadersEnabled={false}
          keyboardShouldPersistTaps="handled"
          refreshControl={<RefreshControl refreshing={false} onRefresh={this.reload} />}
          onEndReached={this.endReached}
          onEndReachedThreshold={0.5}
          ListEmptyComponent={
            <Placeholder
              imageSource={searchPicture}
              text={
                text && !loading
                  ? Strings.placeholder_search_bar_no_results
                  : Strings.placeholder_search_view_start_searching
              }
              contentStyle={styles.placeholder}
            />
          }
          // As high without its spinner: a list that changes its height would ask for a failed page again at once.
          ListFooterComponent={
            isKind && text ? <View style={styles.footer}>{listLoading && <Spinner size="small" />}</View> : undefined
          }
        />
      </KeyboardAvoiding>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  tabs: { height: FilterHeight },
  tab: { width: WindowWidth / 4 },
  list: { flex: 1 },
  content: { flexGrow: 1 },
  withoutHeaders: { paddingTop: '8@s' },
  placeholder: { backgroundColor: Colors.white },
  footer: { height: 50, justifyContent: 'center' },
})
