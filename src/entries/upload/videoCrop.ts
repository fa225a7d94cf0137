import type { Area } from '@/platform/pictures.types'

/** The maximum for the result's longer side, except for 4K videos. */
const LONG_SIDE = 1920

/** The width divided by the height of a format such as "9:16" or "1.91:1"; null for any other text. */
export function ratioOf(format: string | undefined) {
  const [, width, height] = /^(\d+(?:\.\d+)?):(\d+(?:\.\d+)?)$/.exec(format ?? '') ?? []
  const ratio = Number(width) / Number(height)
  return ratio > 0 && Number.isFinite(ratio) ? ratio : null
}

/** The area with the given ratio in the centre of a video. */
export function cropToRatio(width: number, height: number, ratio: number): Area {
  const shrink = Math.min(1, LONG_SIDE / Math.max(width, height))
  const frame = { width: width * shrink, height: height * shrink }
  const crop =
    ratio < width / height
      ? { width: frame.height * ratio, height: frame.height }
      : { width: frame.width, height: frame.width / ratio }
  // Some videos have only one side in 4K, and are too small for this.
  if (is4KVideo(width, height) && crop.width * 2 <= width && crop.height * 2 <= height) {
    crop.width *= 2
    crop.height *= 2
  }
  return { ...crop, x: (width - crop.width) / 2, y: (height - crop.height) / 2 }
}

export const is4KVideo = (width: number, height: number) => width === 2160 || height === 2160
