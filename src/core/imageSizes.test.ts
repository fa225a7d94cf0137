import { WindowWidth } from '@/theme/scale'
import { getImageSizeNoPromise, getImageSizeWithAspectRatio } from './imageSizes'

test.each([
  [1080, 1350, 0.8],
  [1080, 1920, 0.8],
  [1000, 1000, 1],
  [1920, 1080, 1920 / 1080],
  [2000, 1000, 1.91],
])('a photo of %i by %i is shown at the ratio %f', (width, height, ratio) =>
  expect(getImageSizeWithAspectRatio(width, height).heightImage).toBeCloseTo(WindowWidth / ratio),
)

test.each([
  ['https://x/photo_w1080_h1350.jpg', { width: 1080, height: 1350 }],
  ['https://x/photo_wide_high.jpg', {}],
  [null, {}],
])('the size in the address %s', (url, size) => expect(getImageSizeNoPromise(url)).toEqual(size))
