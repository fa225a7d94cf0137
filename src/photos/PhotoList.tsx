import { useCallback, useRef, useState } from 'react'
import type { CampaignRecord } from '@/campaigns/records'
import { PagedList, type PagedListProps } from '@/components/PagedList'
import { GLOBAL_SCROLLING_ENABLED, useGlobals } from '@/core/GlobalState'
import { addHeightAndOffsetImageDTO } from '@/photos/cardHeights'
import { PhotoRow } from './PhotoRow'
import type { PhotoItemRecord } from './records'

interface Props extends Omit<PagedListProps<PhotoItemRecord>, 'renderItem' | 'scrollEnabled'> {
  /** In place of each photo's own. */
  campaign?: CampaignRecord
  /** Inside a campaign's detail, which also shows photos without an author. */
  isDetailCampaign?: boolean
  isSinglePhoto?: boolean
  showBoost?: boolean
}

/** Photo cards below each other. Their heights are known beforehand, so that the list can open in its middle. */
export function PhotoList({ campaign, isDetailCampaign, isSinglePhoto, showBoost, ...list }: Props) {
  const { items } = list
  const scrollEnabled = useGlobals((get) => get(GLOBAL_SCROLLING_ENABLED))
  /** Where the list opens; gone once it has. */
  const [startsAt, setStartsAt] = useState(list.initialScrollIndex ?? undefined)
  /** Changes with the height of a card. */
  const [resizes, setResizes] = useState(0)
  /** The photos whose places are known. */
  const reckoned = useRef<ArrayLike<PhotoItemRecord>>(null)

  const placeOf = (photos: ArrayLike<PhotoItemRecord> | null | undefined, index: number) => {
    if (photos && photos !== reckoned.current) {
      const showsAnonymous = isDetailCampaign || isSinglePhoto
      addHeightAndOffsetImageDTO(Array.from(photos), null, campaign?.hasStartedRandomRanking, showsAnonymous)
      reckoned.current = photos
    }
    const { itemHeight: length = 0, itemOffset: offset = 0 } = photos?.[index]?.photo ?? {}
    return { length, offset, index }
  }

  const resize = useCallback(() => {
    reckoned.current = null
    setResizes((count) => count + 1)
  }, [])

  // Photos that aren't shown have no height, and those at the end are drawn only when nothing else happens: the last one
  // with a height counts as the list's end as well.
  const noteEnd = useCallback(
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
          onMount={noteEnd}
        />
      )}
      getItemLayout={placeOf}
      initialScrollIndex={startsAt}
      // For as long as a FlatList has a place to open at, a jump to its very top shows nothing.
      onScroll={startsAt ? () => setStartsAt(undefined) : undefined}
      extraData={resizes}
    />
  )
}
