import { coverPan } from './coverPan'

// The frame is 376 by 250 points.
test.each([
  [
    'upright',
    752,
    1128,
    { isVertical: true, limit: 157, shown: [376, 564] },
    { x: 0, y: 314, width: 752, height: 500 },
  ],
  ['wide', 1024, 500, { isVertical: false, limit: 68, shown: [512, 250] }, { x: 136, y: 0, width: 752, height: 500 }],
  ['square', 800, 800, { isVertical: true, limit: 63, shown: [376, 376] }, { x: 0, y: 134, width: 800, height: 532 }],
  [
    'like the frame',
    376,
    250,
    { isVertical: false, limit: 0, shown: [376, 250] },
    { x: 0, y: 0, width: 376, height: 250 },
  ],
])(
  'a photo can be moved while it still covers the frame: %s',
  (_, width, height, { isVertical, limit, shown }, middle) => {
    const pan = coverPan({ width, height }, 376)
    expect(pan.within(9999)).toBeCloseTo(limit, 3)
    expect(pan.within(-9999)).toBeCloseTo(-limit, 3)
    expect([pan.size.width, pan.size.height]).toEqual(shown)
    expect(pan.areaAt(0)).toEqual(middle)
    const side = isVertical ? 'y' : 'x'
    expect(pan.areaAt(limit)).toEqual({ ...middle, [side]: 0 })
    expect(pan.areaAt(-limit)).toEqual({ ...middle, [side]: 2 * middle[side] })
  },
)
