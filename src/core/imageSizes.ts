import { STATUSES_PUBLISHED } from '@/core/AppConstants'
import type { PhotoItemRecord, PhotoRecord } from '@/photos/records'
import { files } from '@/platform/files'
import { WindowHeight, WindowWidth } from '@/theme/scale'
import {
  maxRatio,
  minRatio,
  PHOTOCARD_MIN_HEIGHT,
  PHOTOCARD_PH_FOOTER,
  PHOTOCARD_PH_FOOTER_COMMENT_BUTTON,
  PHOTOCARD_PH_HEADER,
  PHOTOCARD_PH_HEADER_ANONYMOUS,
  PHOTOCARD_PH_REPORTED_BANNER,
  PHOTOCARD_PH_SEPARATOR,
} from '@/theme/sizes'

/** The size of a picture on a card: as wide as the window and neither too flat nor too tall. */
export function getImageSizeWithAspectRatio(width: number | null, height: number | null) {
  if (!width || !height) return { WindowWidth, heightImage: 0 }
  const ratio = width > height ? Math.min(width / height, minRatio) : Math.max(width / height, maxRatio)
  return { WindowWidth, heightImage: WindowWidth / ratio }
}

/** As wide as the window; a picture taller than this share of it is made lower by the same share. */
export function getImageSizeWithAspectRatioPerc(width: number, height: number, perc = 1) {
  const full = (height * WindowWidth) / width
  return { WindowWidth, heightImage: full > WindowHeight * perc ? full * perc : full }
}

/** As high as `maxHeight` and wider than the window, or else as wide as the window. */
export function getHorizontalImageSize(width: number, height: number, maxHeight: number) {
  const widthImage = (width * maxHeight) / height
  if (widthImage > WindowWidth) return { widthImage, maxHeight }
  return { widthImage: WindowWidth, heightImage: getImageSizeWithAspectRatioPerc(width, height).heightImage }
}

export const getImageSizeByMaxWidthRatio = (width: number, height: number, maxWidth: number) => ({
  widthImage: maxWidth,
  heightImage: (height * maxWidth) / width,
})

export function getImageSizeByMaxHeightRatio(width: number, height: number, maxHeight: number, maxWidth: number) {
  const widthImage = (width * maxHeight) / height
  return widthImage > maxWidth
    ? getImageSizeByMaxWidthRatio(width, height, maxWidth)
    : { widthImage, heightImage: maxHeight }
}

/** The size that a picture's address may name: "…_w1080_h1350.jpg". */
export function getImageSizeNoPromise(url?: string | null): { width?: number; height?: number } {
  const width = url?.match(/_w(\d+)_/)?.[1]
  const height = url?.match(/_h(\d+)/)?.[1]
  return width && height ? { width: Number(width), height: Number(height) } : {}
}

/** Width to height, as the picture's address tells; that of most photos where it doesn't. */
export function getImageRatio(url?: string | null) {
  const { width, height } = getImageSizeNoPromise(url)
  return width && height ? width / height : 0.8
}

/** Whether a feed draws a photo. While the ranking is anonymous only lists that allow it do. */
export const canRenderFeedItem = (
  photo: PhotoRecord | null | undefined,
  anonymous = false,
  fromCampaign = false,
  single = false,
) => !!photo?.id && STATUSES_PUBLISHED.includes(photo.approvalStatus) && (!anonymous || fromCampaign || single)

/** Of a photo's card, without the gap below it. */
export function getCardHeight(photo: PhotoRecord, isAnonymous: boolean) {
  const frame = isAnonymous
    ? PHOTOCARD_PH_HEADER_ANONYMOUS + PHOTOCARD_PH_FOOTER
    : PHOTOCARD_PH_HEADER + PHOTOCARD_PH_FOOTER + PHOTOCARD_PH_FOOTER_COMMENT_BUTTON
  const notice = photo.reportedMessage ? PHOTOCARD_PH_REPORTED_BANNER : 0
  const picture = getImageSizeWithAspectRatio(photo.width, photo.height).heightImage
  return Math.max(frame + notice + picture + (photo.unfolded ?? 0), PHOTOCARD_MIN_HEIGHT)
}

/**
 * Notes in each photo how high its card is and where it begins, so that lists can jump to it. To be called again for the
 * whole list when a card says that it has another height now.
 */
export function addHeightAndOffsetImageDTO(
  items: PhotoItemRecord[],
  /** The last item of the page before. */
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

/** Takes the list apart into pieces of `n`. */
export function chunkArray<T>(list: T[], n: number) {
  const pieces: T[][] = []
  while (list.length) pieces.push(list.splice(0, n))
  return pieces
}

export const is4KVideo = (width: number, height: number) => width === 2160 || height === 2160

/** Copies a remote file to the device. */
export const urlToLocalUri = (url: string) => files.download(url)

/** Never fails. */
export const deleteFile = (path: string) => files.remove(path).catch((failure: unknown) => failure)
