import { STATUS_REJECTED } from '@/core/AppConstants'
import { addHeightAndOffsetImageDTO } from './cardHeights'
import type { PhotoItemRecord } from './records'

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
