import { STATUS_REJECTED } from '@/core/AppConstants'
import type { PhotoItemRecord } from '@/photos/records'
import { WindowWidth } from '@/theme/scale'
import { addHeightAndOffsetImageDTO, getImageSizeNoPromise, getImageSizeWithAspectRatio } from './imageSizes'

test.each([
  [1080, 1350, 0.8],
  [1080, 1920, 0.8],
  [1000, 1000, 1],
  [1920, 1080, 1920 / 1080],
  [2000, 1000, 1.91],
])('a photo of %i by %i is drawn at the ratio %f', (width, height, ratio) =>
  expect(getImageSizeWithAspectRatio(width, height).heightImage).toBeCloseTo(WindowWidth / ratio),
)

test('every card of a feed begins where the one before it ends, over pages too', () => {
  const item = (id: number, photo = {}, campaign = {}) =>
    ({ photo: { id, approvalStatus: 1, width: 1000, height: 1000, ...photo }, campaign }) as PhotoItemRecord
  const [first, rejected, reported, unsized] = [
    item(1),
    item(2, { approvalStatus: STATUS_REJECTED[0] }),
    item(3, { reportedMessage: 'Spam?' }),
    item(4, { width: null, height: null }),
  ] as const
  const hidden = item(5, {}, { hasStartedRandomRanking: true })
  const last = item(6)
  addHeightAndOffsetImageDTO([first, rejected, reported])
  addHeightAndOffsetImageDTO([unsized, hidden, last], reported)

  const heights = [first, rejected, reported, unsized, hidden, last].map(({ photo }) => photo.itemHeight ?? Number.NaN)
  const offsets = [first, rejected, reported, unsized, hidden, last].map(({ photo }) => photo.itemOffset)
  expect(heights.map((height) => height > 0)).toEqual([true, false, true, true, false, true])
  expect(heights[2]).toBeGreaterThan(heights[0] as number)
  let offset = 0
  for (const [i, height] of heights.entries()) {
    expect(offsets[i]).toBeCloseTo(offset)
    offset += height
  }
})

test.each([
  ['https://x/photo_w1080_h1350.jpg', { width: 1080, height: 1350 }],
  ['https://x/photo_wide_high.jpg', {}],
  [null, {}],
])('the size in the address %s', (url, size) => expect(getImageSizeNoPromise(url)).toEqual(size))
