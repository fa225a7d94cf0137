import { WindowHeight, WindowWidth } from '@/theme/scale'
import { maxRatio, minRatio } from '@/theme/sizes'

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
