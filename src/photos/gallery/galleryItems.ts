import { PagedItems } from '@/api/PagedItems'
import { GlobalState, isLoggedInUser } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import type { GalleryParams } from '@/navigation/openers'
import { canRenderFeedItem } from '@/photos/cardHeights'
import { PhotoService } from '../PhotoService'
import { photoItemsOf } from '../photoItemsOf'
import type { PhotoItemRecord } from '../records'

/** The photos of a gallery. For another user's single photo it also sets a title with their name. */
export function galleryItems({ paginator, photos, photoId }: GalleryParams, setTitle: (title: string) => void) {
  if (paginator) return paginator
  if (photoId === undefined) return new PagedItems(async () => [], { firstPage: photos ?? [], keyOf: () => null })

  const requestPage = async () => {
    const items = photoItemsOf([await PhotoService.requestPhoto(photoId)]).filter(({ photo }) =>
      canRenderFeedItem(photo),
    )
    return { items, data: items, hasNext: false }
  }
  const source = { requestPage }
  return new PagedItems<PhotoItemRecord>(source, {
    keyOf: ({ photo }) => photo.id,
    onPage({ items }) {
      GlobalState.updatePhotoFooters(items)
      const user = items[0]?.user
      if (user && !isLoggedInUser(user.id)) setTitle(Strings.formatString(Strings.label_other_user_photo, user.name))
    },
  })
}
