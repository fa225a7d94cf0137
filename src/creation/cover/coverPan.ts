import { largestFrame, moveFrame, type Size, toPixels } from '@/components/cropFrame'
import { WIZARD_IMAGE_RATIO } from '@/theme/sizes'

/**
 * Calculates how a photo can be moved behind the cover's frame, which is `frameWidth` points wide. In one direction the
 * photo exactly fits the frame. In the other it can be moved, by an offset in points from the centre.
 */
export function coverPan(photo: Size, frameWidth: number) {
  const frame = largestFrame(photo, 1 / WIZARD_IMAGE_RATIO)
  const scale = frameWidth / frame.width
  const isVertical = frame.y > 0
  const limit = (isVertical ? frame.y : frame.x) * scale
  return {
    isVertical,
    /** The photo's size in points. */
    size: { width: photo.width * scale, height: photo.height * scale },
    within: (offset: number) => Math.min(limit, Math.max(-limit, offset)),
    /** The part of the photo inside the frame, in pixels. */
    areaAt(offset: number) {
      const moved = -offset / scale
      return toPixels(moveFrame(frame, photo, isVertical ? 0 : moved, isVertical ? moved : 0), photo)
    },
  }
}
