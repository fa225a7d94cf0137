import type { Area } from '@/platform/pictures.types'

export type Size = Pick<Area, 'width' | 'height'>

/** Returns the largest frame with the given ratio that fits into the picture, in its centre. */
export function largestFrame(picture: Size, ratio: number): Area {
  const width = Math.min(picture.width, picture.height * ratio)
  const height = width / ratio
  return { width, height, x: (picture.width - width) / 2, y: (picture.height - height) / 2 }
}

const within = (value: number, max: number) => Math.min(Math.max(0, value), max)

/** Moves the frame, but not beyond the picture's edges. */
export const moveFrame = (frame: Area, picture: Size, dx: number, dy: number): Area => ({
  ...frame,
  x: within(frame.x + dx, picture.width - frame.width),
  y: within(frame.y + dy, picture.height - frame.height),
})

/** Rounds the frame to whole pixels, all inside the picture. */
export function toPixels(frame: Area, picture: Size): Area {
  const width = Math.min(Math.round(frame.width), picture.width)
  const height = Math.min(Math.round(frame.height), picture.height)
  return {
    width,
    height,
    x: within(Math.round(frame.x), picture.width - width),
    y: within(Math.round(frame.y), picture.height - height),
  }
}
