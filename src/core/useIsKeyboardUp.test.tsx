import { act, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, Text } from 'react-native'
import { device } from '@/platform/device'
import { useIsKeyboardUp } from './useIsKeyboardUp'

const Keyboard = () => <Text>{useIsKeyboardUp() ? 'up' : 'down'}</Text>

test('follows the keyboard, on iOS from when it begins to move', async () => {
  const when = device.os === 'ios' ? 'Will' : 'Did'
  const emit = (event: string) =>
    act(async () => DeviceEventEmitter.emit(`keyboard${when}${event}`, { endCoordinates: { height: 300 } }))
  await render(<Keyboard />)
  expect(screen.getByText('down')).toBeOnTheScreen()
  await emit('Show')
  expect(screen.getByText('up')).toBeOnTheScreen()
  await emit('Hide')
  expect(screen.getByText('down')).toBeOnTheScreen()
})
