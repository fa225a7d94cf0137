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

test('during a gesture the latest callback is called, with the distance from its start', async () => {
  const [before, after] = [jest.fn(), jest.fn()]
  const { rerender } = await render(<Area onMove={before} />)
  const touchArea = (event: string, touch: object) => fireEvent(screen.getByTestId('area'), event, touch)
  await touchArea('responderGrant', finger(10, 10, 1))
  await touchArea('responderMove', finger(10, 15, 2))
  await rerender(<Area onMove={after} />)
  await touchArea('responderMove', finger(15, 22, 3))
  expect([before.mock.calls, after.mock.calls]).toEqual([[[5]], [[12]]])
})
