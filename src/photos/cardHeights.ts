import { STATUSES_PUBLISHED } from '@/core/AppConstants'
import { getImageSizeWithAspectRatio } from '@/core/imageSizes'
import type { PhotoItemRecord, PhotoRecord } from '@/photos/records'
import {
  PHOTOCARD_MIN_HEIGHT,
  PHOTOCARD_PH_FOOTER,
  PHOTOCARD_PH_FOOTER_COMMENT_BUTTON,
  PHOTOCARD_PH_HEADER,
  PHOTOCARD_PH_HEADER_ANONYMOUS,
  PHOTOCARD_PH_REPORTED_BANNER,
  PHOTOCARD_PH_SEPARATOR,
} from '@/theme/sizes'

/** Whether a list shows a photo. While the ranking is anonymous, only campaigns and single photos do. */
export const canRenderFeedItem = (
  photo: PhotoRecord | null | undefined,
  anonymous = false,
  fromCampaign = false,
  single = false,
) => !!photo?.id && STATUSES_PUBLISHED.includes(photo.approvalStatus) && (!anonymous || fromCampaign || single)

/** The height of a photo card, without the gap below it. */
export function getCardHeight(photo: PhotoRecord, isAnonymous: boolean) {
  const frame = isAnonymous
    ? PHOTOCARD_PH_HEADER_ANONYMOUS + PHOTOCARD_PH_FOOTER
    : PHOTOCARD_PH_HEADER + PHOTOCARD_PH_FOOTER + PHOTOCARD_PH_FOOTER_COMMENT_BUTTON
  const notice = photo.reportedMessage ? PHOTOCARD_PH_REPORTED_BANNER : 0
  const picture = getImageSizeWithAspectRatio(photo.width, photo.height).heightImage
  return Math.max(frame + notice + picture + (photo.unfolded ?? 0), PHOTOCARD_MIN_HEIGHT)
}

/**
 * Saves the height and the position of its card in each photo, so that lists can jump to it. Call it again for the
 * whole list when a card changes its height.
 */
export function addHeightAndOffsetImageDTO(
  items: PhotoItemRecord[],
  /** The last item of the previous page. */
  prevItem: PhotoItemRecord | null = null,
  anonymous = false,
  showAnonymous = false,
) {
  let itemOffset = (prevItem?.photo.itemOffset ?? 0) + (prevItem?.photo.itemHeight ?? 0)
  for (const { photo, campaign } of items) {
    const isAnonymous = anonymous || !!campaign?.hasStartedRandomRanking
    const itemHeight = canRenderFeedItem(photo, isAnonymous, showAnonymous)
      ? getCardHeight(photo, isAnonymous) + PHOTOCARD_PH_SEPARATOR
      : 0
    Object.assign(photo, { itemHeight, itemOffset })
    itemOffset += itemHeight
  }
}
