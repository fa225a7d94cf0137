import { largestFrame, moveFrame, type Size, toPixels } from '@/components/cropFrame'
import { WIZARD_IMAGE_RATIO } from '@/theme/sizes'

/**
 * How a photo lies behind a cover's frame that is `frameWidth` points wide: it fills the frame one way and can be moved
 * the other way, by an offset in points from the middle.
 */
export function coverPan(photo: Size, frameWidth: number) {
  const frame = largestFrame(photo, 1 / WIZARD_IMAGE_RATIO)
  const scale = frameWidth / frame.width
  const isVertical = frame.y > 0
  const limit = (isVertical ? frame.y : frame.x) * scale
  return {
    isVertical,
    /** Of the photo, in points. */
    size: { width: photo.width * scale, height: photo.height * scale },
    within: (offset: number) => Math.min(limit, Math.max(-limit, offset)),
    /** The pixels of the photo that the frame shows. */
    areaAt(offset: number) {
      const moved = -offset / scale
      return toPixels(moveFrame(frame, photo, isVertical ? 0 : moved, isVertical ? moved : 0), photo)
    },
  }
}
