import { memo } from 'react'
import { UserLevelImage } from '@/components/UserLevelImage'
import { SEARCH_ACCOUNTS_HINTS_KEY } from '@/core/AppConstants'
import { goToOtherProfile } from '@/navigation/openers'
import { addToLastSearches } from '@/session/storedLists'
import { scale } from '@/theme/scale'
import { ResultRow } from './ResultRow'
import type { FoundUser } from './SearchPaginatorFactory'

interface Props {
  item: FoundUser
  /** Called instead of opening the profile, for example to mention the user in a text. */
  callback?: (name: string, id: number) => void
  callbackValues?: { name: string; id: number; type: string }
}

export const SearchUserItem = memo(function SearchUserItem({ item, callback, callbackValues }: Props) {
  const { id, name, picture, level, isQuelvor, firstname, lastname } = item
  const navigateToUser = () => {
    if (callback) {
      if (callbackValues?.type === 'tag') callback(callbackValues.name, callbackValues.id)
      return
    }
    goToOtherProfile(id)
    addToLastSearches(SEARCH_ACCOUNTS_HINTS_KEY, item).catch(() => {}) // the recent searches stay as they were
  }
  return (
    <ResultRow
      picture={<UserLevelImage uri={picture} size={scale(38)} level={level} />}
      title={name}
      isQuelvor={isQuelvor}
      subtitle={firstname && lastname && `${firstname} ${lastname}`}
      onPress={navigateToUser}
    />
  )
})
