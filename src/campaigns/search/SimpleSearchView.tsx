import { type ReactElement, useState } from 'react'
import { FlatList, Text, View } from 'react-native'
import type { ApiResponse } from '@/api/Api'
import { recordsOf, textOf } from '@/api/read'
import { LoadFailed } from '@/components/LoadFailed'
import { Placeholder } from '@/components/Placeholder'
import { useInstance } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { TypedSearch } from '@/core/TypedSearch'
import { useLoaded } from '@/core/useLoaded'
import { showError, showRefusal, whileHere } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { KeyboardAvoiding } from '@/platform/KeyboardAvoiding'
import type { SearchKind } from '@/session/storedLists'
import { Colors } from '@/theme/Colors'
import { FontStyle } from '@/theme/FontStyle'
import { ScaledSheet, scale } from '@/theme/scale'
import { readHints } from './readHints'
import { SearchHeader } from './SearchHeader'
import { SearchListItem } from './SearchListItem'

/** The fields that the default rows show. */
export interface SearchEntry {
  picture?: string | null
  picture_profile?: string | null
  title?: string
  name?: string
}

export interface SimpleSearchViewParams<Entry extends SearchEntry = SearchEntry> {
  /** Requests the entries that match the text: a page, or only its rows. */
  searchCallback: (text: string) => Promise<ApiResponse<{ data: Entry[] | { per_page: number; data: Entry[] } }>>
  onPressItem?: (entry: Entry) => void
  /** Replaces the default rows. */
  renderItem?: (entry: Entry) => ReactElement | null
  inputPlaceholder?: string
  /** The recent searches, shown while there are no results. The screen that opens this one adds entries to them. */
  hintsKey: SearchKind
  /** Above the results. */
  headerText?: string
}

const TYPING_PAUSE = 500

const Gap = () => <View style={styles.gap} />
const entriesOf = (value: unknown) =>
  recordsOf<SearchEntry>(value, { picture: textOf, picture_profile: textOf, title: textOf, name: textOf })

const keyOf = (_: SearchEntry, index: number) => String(index)

/** A search field above one list. The screen that opens it passes the search function. */
export function SimpleSearchView(props: SimpleSearchViewParams & SceneProps) {
  const { searchCallback, onPressItem, renderItem, inputPlaceholder, hintsKey, headerText, scene } = props
  const [text, setText] = useState('')
  const [isLoading, setLoading] = useState(false)
  /** The search for the text has failed. */
  const [hasFailed, setFailed] = useState(false)
  const [found, setFound] = useState<SearchEntry[]>([])
  const { value: hints } = useLoaded(() => readHints(hintsKey, entriesOf))
  const typed = useInstance(() => new TypedSearch())

  const rows = found.length ? found : (hints ?? [])
  // Without rows, the page itself says that the search has failed.
  const reporter = () => whileHere(rows.length ? () => showError() : showRefusal)

  const search = async (text: string, report = reporter()) => {
    const isNewest = typed.begin()
    setLoading(true)
    setFailed(false)
    try {
      const { data } = await searchCallback(text)
      if (!isNewest()) return
      const sent = data?.data
      setFound(text ? entriesOf(Array.isArray(sent) ? sent : sent?.data) : [])
    } catch (failure) {
      if (!isNewest()) return
      setFailed(!!text) // without a text, nothing was to be found
      report(failure)
    }
    setLoading(false)
  }
  const changeText = (text: string) => {
    setText(text)
    setLoading(true)
    setFailed(false)
    const report = reporter() // not after the pause: another scene may be open then
    typed.beginAfter(TYPING_PAUSE, () => search(text, report))
  }

  return (
    <KeyboardAvoiding style={styles.screen}>
      <SearchHeader
        placeholder={inputPlaceholder}
        text={text}
        loading={isLoading}
        onChangeText={changeText}
        onBack={scene.leave}
      />
      <FlatList
        contentContainerStyle={styles.content}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) =>
          renderItem ? (
            renderItem(item)
          ) : (
            <SearchListItem
              picture={item.picture || item.picture_profile}
              text={item.title || item.name}
              extraData={item}
              onPress={onPressItem}
            />
          )
        }
        ItemSeparatorComponent={Gap}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          rows.length ? (
            <Text accessibilityRole="header" style={[FontStyle.text_book_14_l18, styles.title]}>
              {found.length ? headerText : Strings.label_recent_search}
            </Text>
          ) : undefined
        }
        ListEmptyComponent={
          hasFailed ? (
            <LoadFailed onRetry={() => search(text)} />
          ) : (
            <Placeholder
              iconSize={scale(25)}
              text={
                text && !isLoading
                  ? Strings.placeholder_search_bar_no_results
                  : Strings.placeholder_search_view_start_searching
              }
              contentStyle={styles.placeholder}
            />
          )
        }
      />
    </KeyboardAvoiding>
  )
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flexGrow: 1 },
  title: { marginLeft: '16@s', marginVertical: '8@s', color: Colors.gray3 },
  gap: { height: '10@s' },
  placeholder: { backgroundColor: Colors.white },
})
