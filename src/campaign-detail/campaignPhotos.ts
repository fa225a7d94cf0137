import { PagedItems } from '@/api/PagedItems'
import { datedPages } from '@/api/Paginator'
import { GlobalState } from '@/core/GlobalState'
import { photoItemsOf } from '@/photos/photoItemsOf'
import type { PhotoItemRecord } from '@/photos/records'
import { CampaignDetailService } from './CampaignDetailService'

/** Only the first page contains these. */
type BestPhotos = Record<'top' | 'hot', PhotoItemRecord[]>

/** A campaign's photos. The top ones come first, or are left out if `hasTop` is false. */
export function campaignPhotos(id: number, onFirstPage?: (best: BestPhotos) => void, hasTop = true) {
  const pages = datedPages(() => CampaignDetailService.buildDetailPaginator(id))
  const requestPage = async (page: number) => {
    const { data, items, hasNext } = await pages.requestPage(page)
    const top = hasTop && page === 1 ? photoItemsOf(data.top) : []
    return { data: { top, hot: photoItemsOf(data.hot) }, items: [...top, ...photoItemsOf(items)], hasNext }
  }
  return new PagedItems<PhotoItemRecord, BestPhotos>(
    { requestPage },
    {
      keyOf: ({ photo }) => photo.id,
      onPage({ items, data, isFirst }) {
        GlobalState.updatePhotoFooters(isFirst ? [...items, ...data.hot] : items)
        if (isFirst) onFirstPage?.(data)
      },
    },
  )
}
