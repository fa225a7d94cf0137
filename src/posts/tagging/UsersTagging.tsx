import { useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { readFound } from '@/campaigns/search/readFound'
import { type FoundUser, SearchPaginatorFactory } from '@/campaigns/search/SearchPaginatorFactory'
import { SearchUserItem } from '@/campaigns/search/SearchUserItem'
import { PagedList } from '@/components/PagedList'
import { SEARCH_ACCOUNTS_FILTER } from '@/core/AppConstants'
import { Colors } from '@/theme/Colors'
import { Spinner } from '@/theme/Spinner'
import { ScaledSheet } from '@/theme/scale'
import { mentionAtEnd, type TaggedUsers } from './TaggedUsers'

interface Props {
  text: string
  taggedUsers: TaggedUsers
  /** Called with the text, completed with the chosen user's name. */
  onComplete: (text: string) => void
  /** Must contain `top` or `bottom`. */
  style: StyleProp<ViewStyle>
}

const TYPING_PAUSE = 300

function findUsers(name: string, excludedIds: () => number[]) {
  const paginator = SearchPaginatorFactory.buildSearchPaginator({ filter: SEARCH_ACCOUNTS_FILTER })
  return new PagedItems<FoundUser>(async (page) => {
    const { data } = await paginator.requestPage(page, { searched_key: name, userIdsToExclude: excludedIds() })
    return readFound.users(data.data?.users)
  })
}

/** Suggests users while the text ends with the beginning of a mention. Shown on top of the content. */
export function UsersTagging({ text, taggedUsers, onComplete, style }: Props) {
  const [isOpen, setOpen] = useState(false)
  /** Null while the text changes. */
  const [users, setUsers] = useState<PagedItems<FoundUser> | null>(null)

  useEffect(() => {
    const name = mentionAtEnd(text)
    const found = name === null ? null : findUsers(name, () => taggedUsers.idsIn(text))
    found?.subscribe(() => {
      const { items, hasMore } = found.state
      if (!items?.length && !hasMore) setOpen(false)
    })
    setUsers(null)
    const pause = setTimeout(() => {
      setUsers(found)
      setOpen(!!found)
    }, TYPING_PAUSE)
    return () => {
      clearTimeout(pause)
      found?.stop()
    }
  }, [text, taggedUsers])

  if (!isOpen) return null
  const choose = (name: string, id: number) => onComplete(taggedUsers.complete(text, name, id))
  return (
    <View testID="tagging" style={[styles.list, style]}>
      {users ? (
        <PagedList
          items={users}
          renderItem={({ item }) => (
            <SearchUserItem
              item={item}
              callback={choose}
              callbackValues={{ name: item.name, id: item.id, type: 'tag' }}
            />
          )}
          onEndReachedThreshold={0.5}
          keyboardShouldPersistTaps="handled"
          refreshControl={undefined}
        />
      ) : (
        <Spinner size="small" />
      )}
    </View>
  )
}

const styles = ScaledSheet.create({
  list: {
    position: 'absolute',
    zIndex: 20,
    left: '16@s',
    right: '16@s',
    height: '210@s',
    borderWidth: '1@s',
    borderColor: Colors.gray6,
    borderRadius: '2@s',
    backgroundColor: Colors.white,
  },
})
