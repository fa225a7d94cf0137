import { fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { usePanHandlers } from './usePanHandlers'

function Area({ onMove }: { onMove: (dx: number) => void }) {
  const panHandlers = usePanHandlers({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dx }) => onMove(dx),
  })
  return <View testID="area" {...panHandlers} />
}

const finger = (from: number, to: number, time: number) => ({
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
    touchBank: [
      {
        touchActive: true,
        currentTimeStamp: time,
        currentPageX: to,
        currentPageY: 0,
        previousPageX: from,
        previousPageY: 0,
      },
    ],
  },
})

test('a finger that has set out is followed by the newest callback, from where it began', async () => {
  const [before, after] = [jest.fn(), jest.fn()]
  const { rerender } = await render(<Area onMove={before} />)
  const tell = (event: string, touch: object) => fireEvent(screen.getByTestId('area'), event, touch)
  await tell('responderGrant', finger(10, 10, 1))
  await tell('responderMove', finger(10, 15, 2))
  await rerender(<Area onMove={after} />)
  await tell('responderMove', finger(15, 22, 3))
  expect([before.mock.calls, after.mock.calls]).toEqual([[[5]], [[12]]])
})
