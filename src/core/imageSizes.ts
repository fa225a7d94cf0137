import { WindowHeight, WindowWidth } from '@/theme/scale'
import { maxRatio, minRatio } from '@/theme/sizes'

/** The size of a picture on a card: as wide as the window, and neither too low nor too high. */
export function getImageSizeWithAspectRatio(width: number | null, height: number | null) {
  if (!width || !height) return { WindowWidth, heightImage: 0 }
  const ratio = width > height ? Math.min(width / height, minRatio) : Math.max(width / height, maxRatio)
  return { WindowWidth, heightImage: WindowWidth / ratio }
}

/**
 * As wide as the window. If that makes the picture higher than `perc` of the window, its height is multiplied by
 * `perc`.
 */
export function getImageSizeWithAspectRatioPerc(width: number, height: number, perc = 1) {
  const full = (height * WindowWidth) / width
  return { WindowWidth, heightImage: full > WindowHeight * perc ? full * perc : full }
}

/** As high as `maxHeight` if the picture is then wider than the window; otherwise as wide as the window. */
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

/** The size in a picture's address, if it has one: "…_w1080_h1350.jpg". */
export function getImageSizeNoPromise(url?: string | null): { width?: number; height?: number } {
  const width = url?.match(/_w(\d+)_/)?.[1]
  const height = url?.match(/_h(\d+)/)?.[1]
  return width && height ? { width: Number(width), height: Number(height) } : {}
}

/** Width divided by height, from the picture's address; without a size there, the ratio of most photos. */
export function getImageRatio(url?: string | null) {
  const { width, height } = getImageSizeNoPromise(url)
  return width && height ? width / height : 0.8
}
