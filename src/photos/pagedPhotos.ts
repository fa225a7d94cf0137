import { PagedItems, type PageSource } from '@/api/PagedItems'
import { GlobalState } from '@/core/GlobalState'
import { photoItemsOf } from './photoItemsOf'
import type { PhotoItemRecord } from './records'

/** A list of photos. With each page every other screen shows its photos as the service has them now. */
export const pagedPhotos = <Data>(source: PageSource<PhotoItemRecord, Data>) =>
  new PagedItems(source, {
    read: photoItemsOf,
    keyOf: ({ photo }) => photo.id,
    onPage: ({ items }) => GlobalState.updatePhotoFooters(items),
  })
