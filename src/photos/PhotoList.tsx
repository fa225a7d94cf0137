import { useCallback, useRef, useState } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { PagedList, type PagedListProps } from '@/components/PagedList'
import { GLOBAL_SCROLLING_ENABLED, useGlobals } from '@/core/GlobalState'
import { addHeightAndOffsetImageDTO } from '@/photos/cardHeights'
import { PhotoRow } from './PhotoRow'
import type { PhotoItemRecord } from './records'

interface Props extends Omit<PagedListProps<PhotoItemRecord>, 'renderItem' | 'scrollEnabled'> {
  /** Replaces each photo's own campaign. */
  campaign?: CampaignRecord
  /** Inside a campaign's details, where photos without an author are shown too. */
  isDetailCampaign?: boolean
  isSinglePhoto?: boolean
  showBoost?: boolean
}

/** A list of photo cards. Their heights are computed in advance, so that the list can open at any photo. */
export function PhotoList({ campaign, isDetailCampaign, isSinglePhoto, showBoost, ...list }: Props) {
  const { items } = list
  const scrollEnabled = useGlobals((get) => get(GLOBAL_SCROLLING_ENABLED))
  /** The index to open at, until the first scroll. */
  const [startsAt, setStartsAt] = useState(list.initialScrollIndex ?? undefined)
  /** Changes whenever a card changes its height, so that the list rerenders. */
  const [resizes, setResizes] = useState(0)
  /** The photos whose heights have been computed. */
  const measured = useRef<ArrayLike<PhotoItemRecord>>(null)

  const layoutOf = (photos: ArrayLike<PhotoItemRecord> | null | undefined, index: number) => {
    if (photos && photos !== measured.current) {
      const showsAnonymous = isDetailCampaign || isSinglePhoto
      addHeightAndOffsetImageDTO(Array.from(photos), null, campaign?.hasStartedRandomRanking, showsAnonymous)
      measured.current = photos
    }
    const { itemHeight: length = 0, itemOffset: offset = 0 } = photos?.[index]?.photo ?? {}
    return { length, offset, index }
  }

  const resize = useCallback(() => {
    measured.current = null
    setResizes((count) => count + 1)
  }, [])

  // Loads more when the last photo mounts, or the last visible one: hidden photos have no height, and FlatList renders
  // those at the end only when the app is idle.
  const loadMoreAtEnd = useCallback(
    (item: PhotoItemRecord) => {
      const listed = items.state.items
      if (item === listed?.at(-1) || item === listed?.findLast(({ photo }) => photo.itemHeight)) items.loadMore()
    },
    [items],
  )

  return (
    <PagedList
      maxToRenderPerBatch={1}
      scrollEventThrottle={50}
      {...list}
      scrollEnabled={scrollEnabled}
      renderItem={({ item }) => (
        <PhotoRow
          item={item}
          campaign={campaign}
          isDetailCampaign={isDetailCampaign}
          isSinglePhoto={isSinglePhoto}
          showBoost={showBoost}
          onResize={resize}
          onMount={loadMoreAtEnd}
        />
      )}
      getItemLayout={layoutOf}
      initialScrollIndex={startsAt}
      // While a FlatList has an `initialScrollIndex`, it is empty after a jump to its top.
      onScroll={startsAt ? () => setStartsAt(undefined) : undefined}
      extraData={resizes}
    />
  )
}
