import { memo } from 'react'
import { SEARCH_TAGS_HINTS_KEY } from '@/core/AppConstants'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import { addToLastSearches } from '@/session/storedLists'
import { ResultRow, SquarePicture } from './ResultRow'
import type { FoundTag } from './SearchPaginatorFactory'

export const SearchTagItem = memo(function SearchTagItem({ item }: { item: FoundTag }) {
  const { label, bestPicture, photoCount } = item
  const navigateToTag = () => {
    Router.jump('tag', { label })
    addToLastSearches(SEARCH_TAGS_HINTS_KEY, item).catch(() => {}) // the recent searches stay as they were
  }
  return (
    <ResultRow
      picture={<SquarePicture uri={bestPicture} />}
      glyph="tag"
      title={label}
      subtitle={
        photoCount === 1
          ? Strings.label_one_photo
          : !!photoCount && `${photoCount} ${Strings.label_photos.toLowerCase()}`
      }
      onPress={navigateToTag}
    />
  )
})
