import { cropToRatio, ratioOf } from './videoCrop'

test.each([
  ['a wide one upright', [1920, 1080, '9:16'], { width: 607.5, height: 1080, x: 656.25, y: 0 }],
  ['an upright one square', [1080, 1920, '1:1'], { width: 1080, height: 1080, x: 0, y: 420 }],
  ['a few lines too many', [1920, 1088, '16:9'], { width: 1920, height: 1080, x: 0, y: 4 }],
  ['in a format with a fraction', [1910, 1200, '1.91:1'], { width: 1910, height: 1000, x: 0, y: 100 }],
  ['4K in full', [3840, 2160, '9:16'], { width: 1215, height: 2160, x: 1312.5, y: 0 }],
  ['one side of 4K', [2160, 1080, '1:1'], { width: 960, height: 960, x: 600, y: 60 }],
  ['one side of 4K, upright', [1080, 2160, '1:2'], { width: 960, height: 1920, x: 60, y: 120 }],
] as const)('the middle of a video is kept: %s', (_, [width, height, format], area) => {
  expect(cropToRatio(width, height, ratioOf(format) ?? 0)).toEqual(area)
})
