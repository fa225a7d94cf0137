import { recordError } from '@react-native-firebase/crashlytics'
import { setBackgroundMessageHandler } from '@react-native-firebase/messaging'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { scheduleNotificationAsync } from 'expo-notifications'
import { preventAutoHideAsync } from 'expo-splash-screen'
import type { ComponentType } from 'react'
import { AppRegistry, Dimensions } from 'react-native'
import { PaddingFromTop } from '@/theme/sizes'

// The whole start of the app on Android. In this test alone each module runs when it is first used, as on a phone: see
// jest.config.js.

const events: string[] = []

beforeAll(() => {
  // The system starts the closed app for a push message: there is no window.
  const none = { width: 0, height: 0, scale: 2, fontScale: 1 }
  Dimensions.set({ window: none, screen: none })
  ErrorUtils.setGlobalHandler((error) => events.push(`The app ends: ${error.message}`))
  jest.spyOn(AppRegistry, 'registerComponent')
  require('../../index')
})

test('the splash screen is held before anything is rendered', () => {
  expect(preventAutoHideAsync).toHaveBeenCalled()
})

test('an uncaught error is reported before the app ends, each time without the query of an address', async () => {
  // The real one writes its report a moment later, too.
  jest.mocked(recordError).mockImplementationOnce((_, { message }) => queueMicrotask(() => events.push(message)))
  ErrorUtils.getGlobalHandler()(new Error('no https://x.example/in?token=secret'), true)
  await waitFor(() =>
    expect(events).toEqual(['Fatal error: no https://x.example/in', 'The app ends: no https://x.example/in']),
  )
})

test('a push message is shown without a window, and the app that is opened later fits its window', async () => {
  const handle = jest.mocked(setBackgroundMessageHandler).mock.calls[0]?.[1]
  const detail = { room_params: { category: 1 }, pushNotification: { data: { popup: { campaign: { id: 5 } } } } }
  const data = { applicazione: 'Quelvor', message: 'Approved!', data: JSON.stringify(detail) }
  await handle?.({ messageId: '1', data } as never)
  expect(scheduleNotificationAsync).toHaveBeenCalled()

  const registered = jest.mocked(AppRegistry.registerComponent).mock.calls.find(([key]) => key === 'quelvor_app')
  const App = registered?.[1]() as ComponentType
  await render(<App />)
  const frame = { x: 0, y: 0, width: 400, height: 900 }
  const insets = { top: 40, bottom: 48, left: 0, right: 0 }
  await fireEvent(screen.root as never, 'insetsChange', { nativeEvent: { frame, insets } })

  await screen.findAllByRole('tab')
  expect(screen.root).toHaveStyle({ marginBottom: 48 }) // above the navigation bar
  expect(PaddingFromTop).toBe(40) // headers begin below the status bar
})
