import { PagedItems, type PageSource } from '@/api/PagedItems'
import { GlobalState } from '@/core/GlobalState'
import { photoItemsOf } from './photoItemsOf'
import type { PhotoItemRecord } from './records'

/** A paged list of photos. Each loaded page also updates its photos on all other screens. */
export const pagedPhotos = <Data>(source: PageSource<PhotoItemRecord, Data>) =>
  new PagedItems(source, {
    read: photoItemsOf,
    keyOf: ({ photo }) => photo.id,
    onPage: ({ items }) => GlobalState.updatePhotoFooters(items),
  })
