import { largestFrame, moveFrame, toPixels } from './cropFrame'

test.each([
  ['an upright picture, square', 3000, 4000, 1, { width: 3000, height: 3000, x: 0, y: 500 }],
  ['an upright picture, narrow', 3000, 4000, 0.5, { width: 2000, height: 4000, x: 500, y: 0 }],
  ['a wide picture, upright', 4000, 3000, 0.8, { width: 2400, height: 3000, x: 800, y: 0 }],
  ['a nearly square picture, wide', 3200, 3000, 2, { width: 3200, height: 1600, x: 0, y: 700 }],
])('the frame is as large as possible: %s', (_, width, height, ratio, frame) => {
  expect(largestFrame({ width, height }, ratio)).toEqual(frame)
})

test('a frame dragged beyond an edge stays on it', () => {
  const picture = { width: 3000, height: 4000 }
  const frame = largestFrame(picture, 1)
  expect(moveFrame(frame, picture, 400, 200)).toMatchObject({ x: 0, y: 700 })
  expect(moveFrame(frame, picture, 0, 9000)).toMatchObject({ x: 0, y: 1000 })
  expect(moveFrame(frame, picture, 0, -9000)).toMatchObject({ x: 0, y: 0 })
})

test('the result consists of whole pixels inside the picture', () => {
  const picture = { width: 1001, height: 667 }
  const frame = moveFrame(largestFrame(picture, 1.5), picture, 9, 9)
  expect(frame.height).toBe(667)
  expect(toPixels(frame, picture)).toEqual({ width: 1001, height: 667, x: 0, y: 0 })
  expect(toPixels({ width: 500.5, height: 400.4, x: 500.5, y: 0.7 }, picture)).toEqual({
    width: 501,
    height: 400,
    x: 500,
    y: 1,
  })
})
