import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { DoubleTapTouchable } from './DoubleTapTouchable'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * Touches as [down, up] in milliseconds, and what the touchable has told by when. A third value: the touch has moved, and
 * a list has taken it for its scroll, or nothing could.
 */
test.each<[string, [down: number, up: number, moved?: 'scroll' | 'swipe'][], string[]]>([
  ['a tap', [[0, 50]], ['550 tap']],
  [
    'a double tap',
    [
      [0, 50],
      [250, 300],
    ],
    ['300 double'],
  ],
  [
    'two slow taps',
    [
      [0, 50],
      [350, 400],
    ],
    ['550 tap', '900 tap'],
  ],
  [
    'a third quick tap',
    [
      [0, 50],
      [100, 150],
      [300, 350],
    ],
    ['150 double'],
  ],
  ['a held touch', [[0, 400]], ['300 in', '400 out']],
  [
    'two quick swipes through a list',
    [
      [0, 100, 'scroll'],
      [200, 290, 'scroll'],
    ],
    [],
  ],
  [
    'two quick swipes where nothing can scroll',
    [
      [0, 100, 'swipe'],
      [200, 290, 'swipe'],
    ],
    [],
  ],
  [
    'a tap after a swipe',
    [
      [0, 50, 'swipe'],
      [200, 250],
    ],
    ['750 tap'],
  ],
  [
    'a swipe after a tap',
    [
      [0, 50],
      [200, 250, 'swipe'],
    ],
    [],
  ],
  [
    'a swipe a little later',
    [
      [0, 50],
      [350, 400, 'scroll'],
    ],
    [],
  ],
])('%s is told as what it is', async (_, touches, expected) => {
  const told: string[] = []
  const start = Date.now()
  const tell = (what: string) => () => told.push(`${Date.now() - start} ${what}`)
  await render(
    <DoubleTapTouchable
      onDoubleTap={tell('double')}
      oneTapCallback={tell('tap')}
      onPressIn={tell('in')}
      onPressOut={tell('out')}
    >
      <Text>picture</Text>
    </DoubleTapTouchable>,
  )
  const until = (time: number) => jest.advanceTimersByTime(start + time - Date.now())
  for (const [down, up, moved] of touches) {
    until(down)
    const picture = screen.getByText('picture')
    await fireEvent(picture, 'responderGrant', { nativeEvent: { pageX: 100, pageY: 100 } })
    until(up)
    const event = { nativeEvent: { pageX: 100, pageY: moved ? 90 : 91 } }
    if (moved === 'scroll') await fireEvent(picture, 'responderMove', event)
    await fireEvent(picture, moved === 'scroll' ? 'responderTerminate' : 'responderRelease', event)
  }
  until(2000)
  expect(told).toEqual(expected)
})

test('a touch that stays where it is isn’t lost to a list that still glides', async () => {
  await render(<DoubleTapTouchable onDoubleTap={jest.fn()} testID="picture" />)
  const { onResponderGrant, onResponderMove, onResponderTerminationRequest } = screen.getByTestId('picture').props
  const at = (pageX: number, pageY: number, touches = [{}]) => ({ nativeEvent: { pageX, pageY, touches } })
  onResponderGrant(at(100, 100))
  onResponderMove(at(102, 99))
  expect(onResponderTerminationRequest(at(102, 99))).toBe(false)
  expect(onResponderTerminationRequest(at(102, 99, [{}, {}]))).toBe(true)
  onResponderMove(at(102, 90))
  expect(onResponderTerminationRequest(at(102, 90))).toBe(true)
})
