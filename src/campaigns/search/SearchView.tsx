import { useState } from 'react'
import { ScrollView, SectionList, View } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { recordOf } from '@/api/read'
import searchPicture from '@/assets/search.webp'
import { LoadFailed } from '@/components/LoadFailed'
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
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { useLoaded } from '@/core/useLoaded'
import { useStableCallback } from '@/core/useStableCallback'
import { showFailure, showRefusal, whileHere } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { useSceneEvent } from '@/navigation/useSceneEvent'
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
  /** The tab that is selected at first. */
  selectedIndex?: Filter
}

/** The results for a text. */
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

/** The first page comes from the search for all kinds together. */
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

/** The results that the user opened in earlier searches. */
const requestHints = async () =>
  Object.fromEntries(
    await Promise.all(
      kinds.map(async ({ kind, hintsKey }) => [kind, await readHints<Found>(hintsKey, readFound[kind])] as const),
    ),
  )

/** One section for each kind that has rows. */
function sectionsOf(rowsOf: (kind: Kind) => Found[] | null | undefined, filter: Filter, isFound: boolean): Section[] {
  const isMixed = filter === SEARCH_MIXED_FILTER
  return kinds
    .filter(({ kind }) => isMixed || kind === filter)
    .map((section) => ({ ...section, rows: rowsOf(section.kind) ?? [] }))
    .filter(({ rows }) => rows.length)
    .map(({ kind, title, recentTitle, showAll, rows }, index) => ({
      kind,
      data: isMixed ? rows.slice(0, ROWS_OF_MIXED_SECTION) : rows,
      title: isFound ? title : recentTitle,
      hasSeparator: isFound && index > 0,
      linkText: isFound && isMixed && rows.length > ROWS_OF_MIXED_SECTION ? showAll : undefined,
    }))
}

/** Finds users, campaigns and tags by one text. */
export function SearchView({ selectedIndex, scene }: SearchViewParams & SceneProps) {
  const [text, setText] = useState('')
  const [results, setResults] = useState<Results | null>(null)
  const [isLoading, setLoading] = useState(false)
  /** The search for the text has failed. */
  const [hasFailed, setFailed] = useState(false)
  const [filter, setFilter] = useState<Filter>(selectedIndex || SEARCH_MIXED_FILTER)
  const { value: hints } = useLoaded(requestHints)
  const typed = useInstance(() => new TypedSearch())

  const foundSections = sectionsOf((kind) => results?.lists[kind].state.items, filter, true)
  // Without earlier rows in this tab, the page itself says that the search has failed.
  const showSearchFailure = useStableCallback((failure: unknown) =>
    foundSections.length ? showFailure(failure) : showRefusal(failure),
  )
  const reporter = () => whileHere(showSearchFailure)

  /** Searches for all kinds at once. */
  const search = async (text: string, report = reporter()) => {
    const isNewest = typed.begin()
    setLoading(true)
    setFailed(false)
    try {
      const found = await request(text, 1)
      if (!isNewest()) return
      const lists = {
        users: listOf('users', text, found),
        campaigns: listOf('campaigns', text, found),
        tags: listOf('tags', text, found),
      }
      setResults({ text, lists })
      setLoading(false)
    } catch (failure) {
      if (!isNewest()) return
      setLoading(false)
      setFailed(true)
      report(failure)
    }
  }
  const changeText = (text: string) => {
    setText(text)
    setLoading(!!text)
    setFailed(false)
    const report = reporter() // not after the pause: another scene may be open then
    if (text) return typed.beginAfter(TYPING_PAUSE, () => search(text, report))
    typed.stop()
    setResults(null)
  }
  const reload = () => {
    if (text && !isLoading) search(text)
  }
  // A search that failed below another scene has shown no message.
  useSceneEvent(scene, 'onEnter', () => {
    if (results?.text !== text) reload()
  })

  const key = `${filter} ${results?.text}` // another tab or search starts at the top
  const list = {
    testID: 'results',
    style: styles.list,
    renderItem,
    initialNumToRender: 15,
    windowSize: 5,
    keyboardShouldPersistTaps: 'handled',
  } as const
  const empty = hasFailed ? (
    <LoadFailed onRetry={reload} />
  ) : (
    <Placeholder
      imageSource={searchPicture}
      text={
        text && !isLoading ? Strings.placeholder_search_bar_no_results : Strings.placeholder_search_view_start_searching
      }
      contentStyle={styles.placeholder}
    />
  )
  return (
    <KeyboardAvoiding style={styles.screen}>
      <SearchHeader
        placeholder={Strings.label_search}
        text={text}
        loading={isLoading}
        onChangeText={changeText}
        onBack={scene.leave}
      />
      <View style={styles.tabs}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          <TabView
            tabs={tabs}
            index={filter}
            callback={(tab: TabValue) => setFilter(tab as Filter)}
            filterStyle={styles.tab}
          />
        </ScrollView>
      </View>
      {text && results && filter !== SEARCH_MIXED_FILTER ? (
        <PagedList
          key={key}
          {...list}
          items={results.lists[filter]}
          empty={empty}
          onRefresh={results.text === text ? undefined : reload} // after a failed search: search again
          onFailure={showFailure}
          contentContainerStyle={styles.withoutHeaders}
        />
      ) : (
        <SectionList
          key={key}
          {...list}
          contentContainerStyle={styles.content}
          sections={text ? foundSections : sectionsOf((kind) => hints?.[kind], filter, false)}
          keyExtractor={keyOf}
          renderSectionHeader={({ section }) => (
            <SearchSectionHeader {...section} onPressLink={() => setFilter(section.kind)} />
          )}
          stickySectionHeadersEnabled={false}
          refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
          ListEmptyComponent={empty}
        />
      )}
    </KeyboardAvoiding>
  )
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
