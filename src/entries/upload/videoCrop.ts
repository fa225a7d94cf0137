import type { Area } from '@/platform/pictures.types'

/** Of any video but one in 4K, no more is kept. */
const LONG_SIDE = 1920

/** Width by height of a campaign's format, "9:16" or "1.91:1"; null for any other text. */
export function ratioOf(format: string | undefined) {
  const [, width, height] = /^(\d+(?:\.\d+)?):(\d+(?:\.\d+)?)$/.exec(format ?? '') ?? []
  const ratio = Number(width) / Number(height)
  return ratio > 0 && Number.isFinite(ratio) ? ratio : null
}

/** The middle of a video that has the given ratio. */
export function cropToRatio(width: number, height: number, ratio: number): Area {
  const shrink = Math.min(1, LONG_SIDE / Math.max(width, height))
  const frame = { width: width * shrink, height: height * shrink }
  const crop =
    ratio < width / height
      ? { width: frame.height * ratio, height: frame.height }
      : { width: frame.width, height: frame.width / ratio }
  // Some videos have one side of 4K only.
  if (is4KVideo(width, height) && crop.width * 2 <= width && crop.height * 2 <= height) {
    crop.width *= 2
    crop.height *= 2
  }
  return { ...crop, x: (width - crop.width) / 2, y: (height - crop.height) / 2 }
}

export const is4KVideo = (width: number, height: number) => width === 2160 || height === 2160
