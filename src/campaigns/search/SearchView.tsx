import { PureComponent } from 'react'
import { ScrollView, SectionList, View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { recordOf } from '@/api/read'
import searchPicture from '@/assets/search.webp'
import { PagedList } from '@/components/PagedList'
import { Placeholder } from '@/components/Placeholder'
import { RefreshControl } from '@/components/RefreshControl'
import { type TabValue, TabView } from '@/components/TabView'
import {
  SEARCH_ACCOUNTS_FILTER,
  SEARCH_ACCOUNTS_HINTS_KEY,
  SEARCH_CAMPAIGNS_FILTER,
  SEARCH_CAMPAIGNS_HINTS_KEY,
  SEARCH_MIXED_FILTER,
  SEARCH_TAGS_FILTER,
  SEARCH_TAGS_HINTS_KEY,
} from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, WindowWidth } from '@/theme/scale'
import { FilterHeight } from '@/theme/sizes'
import { readFound } from './readFound'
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

/** What a text has found. */
interface Results {
  text: string
  lists: Record<Kind, PagedItems<Found>>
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
  results: Results | null
  /** What was opened from earlier searches. */
  hints: Partial<Record<Kind, Found[]>>
  loading: boolean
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

async function request(text: string, page: number, filter: Kind | null = null) {
  const paginator = SearchPaginatorFactory.buildSearchPaginator({ filter })
  const { data } = await paginator.requestNextPage({ searched_key: text, page })
  return recordOf<Record<Kind, Found[]>>(data, readFound)
}

/** The rows found together with those of the other kinds are the first page. */
const listOf = (kind: Kind, text: string, found: Record<Kind, Found[]>) =>
  new PagedItems<Found>(async (page) => (await request(text, page, kind))[kind], {
    keyOf: (item) => ('label' in item ? item.label : item.id),
    firstPage: found[kind],
  })

const keyOf = (_: Found, index: number) => String(index)

function renderItem({ item }: { item: Found }) {
  if ('label' in item) return <SearchTagItem item={item} />
  return 'title' in item ? <SearchCampaignItem item={item} /> : <SearchUserItem item={item} />
}

/** Finds users, campaigns and tags by one text. */
export class SearchView extends PureComponent<SearchViewParams & SceneProps, State> {
  state: State = {
    text: '',
    results: null,
    hints: {},
    loading: false,
    selectedIndex: this.props.selectedIndex || SEARCH_MIXED_FILTER,
  }
  private typed = new TypedSearch()

  componentDidMount() {
    for (const { kind, hintsKey } of kinds) {
      readHints<Found>(hintsKey, readFound[kind]).then((rows) =>
        this.setState(({ hints }) => ({ hints: { ...hints, [kind]: rows } })),
      )
    }
  }

  componentWillUnmount() {
    this.typed.stop()
  }

  private changeText = (text: string) => {
    this.setState({ text, loading: !!text })
    if (text) return this.typed.beginAfter(TYPING_PAUSE, () => this.search(text))
    this.typed.stop()
    this.setState({ results: null })
  }

  /** Looks for all kinds at once. */
  private async search(text: string) {
    const isNewest = this.typed.begin()
    try {
      const found = await request(text, 1)
      if (!isNewest()) return
      const lists = {
        users: listOf('users', text, found),
        campaigns: listOf('campaigns', text, found),
        tags: listOf('tags', text, found),
      }
      this.setState({ results: { text, lists }, loading: false })
    } catch (failure) {
      if (!isNewest()) return
      this.setState({ loading: false })
      showFailure(failure)
    }
  }

  private reload = () => {
    const { text, loading } = this.state
    if (text && !loading) this.search(text)
  }

  private changeTab = (tab: TabValue) => this.setState({ selectedIndex: tab as Filter })

  private get sections(): Section[] {
    const { text, results, hints, selectedIndex } = this.state
    const isMixed = selectedIndex === SEARCH_MIXED_FILTER
    const shown = kinds
      .filter(({ kind }) => isMixed || kind === selectedIndex)
      .map((section) => ({
        ...section,
        rows: (text ? results?.lists[section.kind].state.items : hints[section.kind]) ?? [],
      }))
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

  private renderList() {
    const { text, results, loading, selectedIndex } = this.state
    const key = `${selectedIndex} ${results?.text}` // another tab or search starts at its top
    const list = {
      testID: 'results',
      style: styles.list,
      renderItem,
      initialNumToRender: 15,
      windowSize: 5,
      keyboardShouldPersistTaps: 'handled',
    } as const
    const empty = (
      <Placeholder
        imageSource={searchPicture}
        text={
          text && !loading ? Strings.placeholder_search_bar_no_results : Strings.placeholder_search_view_start_searching
        }
        contentStyle={styles.placeholder}
      />
    )
    if (text && results && selectedIndex !== SEARCH_MIXED_FILTER)
      return (
        <PagedList
          key={key}
          {...list}
          items={results.lists[selectedIndex]}
          empty={empty}
          onRefresh={results.text === text ? undefined : this.reload} // after a failed search the rows are older
          onFailure={showFailure}
          contentContainerStyle={styles.withoutHeaders}
        />
      )
    return (
      <SectionList
        key={key}
        {...list}
        contentContainerStyle={styles.content}
        sections={this.sections}
        keyExtractor={keyOf}
        renderSectionHeader={this.renderSectionHeader}
        stickySectionHeadersEnabled={false}
        refreshControl={<RefreshControl refreshing={false} onRefresh={this.reload} />}
        ListEmptyComponent={empty}
      />
    )
  }

  render() {
    const { text, loading, selectedIndex } = this.state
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
        {this.renderList()}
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
})
