import { render } from '@testing-library/react-native'
import { DeviceEventEmitter, type ScrollViewInstance, TextInput } from 'react-native'
import { showFocusedField } from './showFocusedField'

// React Native's own list, which calculates the scroll position. In tests, `ScrollView` is a mock.
const { default: ScrollView } = jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView')
const { default: commands } = jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollViewCommands')

test.each([0, 110])('below a header of %d points, the focused field ends 20 points above the keyboard', async (top) => {
  const scrollTo = jest.spyOn(commands, 'scrollTo').mockImplementation(() => {})
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({
    measureLayout: (_: unknown, onMeasured: (x: number, y: number, width: number, height: number) => void) =>
      onMeasured(0, 900, 300, 50),
  } as never)
  const list = { current: null as ScrollViewInstance | null }
  await render(<ScrollView ref={list} />)
  Object.assign(list.current ?? {}, { getBoundingClientRect: () => ({ top }) })

  DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } })
  showFocusedField(list.current)
  const [, , offset = 0] = scrollTo.mock.lastCall as number[]
  expect(top + 900 + 50 - offset).toBe(500 - 20)
})
