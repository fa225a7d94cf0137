import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, StyleSheet } from 'react-native'
import { Provider } from 'react-redux'
import { handleAccountAnswer } from '@/app/accountAnswers'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { Router } from '@/navigation/Router'
import { device } from '@/platform/device'
import { hostApp } from '@/platform/hostApp'
import { splash } from '@/platform/splash'
import { setFirstStackKey } from '@/session/tabHistory'
import { store } from '@/store/store'
import { RouterComponent } from './RouterComponent'

const leave = jest.spyOn(hostApp, 'exit').mockImplementation(() => {})
const settled = () => act(async () => new Promise((resolve) => setTimeout(resolve, 0)))

const backButton = () => screen.getAllByRole('button', { name: 'Back' })[0] as ReturnType<typeof screen.getByRole>

const start = async () => {
  await setFirstStackKey()
  await render(
    <Provider store={store}>
      <RouterComponent />
    </Provider>,
  )
  await settled()
}

beforeEach(async () => {
  leave.mockClear()
  // React Navigation warns about functions among the parameters.
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  await start()
})

test('a tab pressed again scrolls to its top, also after a visit to another tab', async () => {
  const scrollToTop = jest.fn()
  await act(async () => Router.refresh({ scrollToTop } as object))
  await fireEvent.press(screen.getByTestId('tab-store'))
  expect(Router.currentScene).toBe('_store')
  await fireEvent.press(screen.getByTestId('tab-campaignsList'))
  expect(scrollToTop).not.toHaveBeenCalled()
  await fireEvent.press(screen.getByTestId('tab-campaignsList'))
  await act(async () => Router.jump('store'))
  await act(async () => Router.jump('campaignsList'))
  await fireEvent.press(screen.getByTestId('tab-campaignsList'))
  expect(scrollToTop).toHaveBeenCalledTimes(2)
})

test('`jump` goes back to a scene that is already open, and changes its parameters', async () => {
  const page = (title: string) => ({ url: 'https://example.com/', title })
  await act(async () => Router.push('customWebView', page('First')))
  await act(async () => Router.push('resetPassword'))
  await act(async () => Router.jump('customWebView', page('Second')))
  expect(Router.currentScene).toBe('customWebView')
  expect(screen.getByText('Second')).toBeTruthy()

  await act(async () => Router.push('resetPassword'))
  await act(async () => Router.popTo('customWebView'))
  await act(async () => Router.refresh({ title: 'Third' }))
  expect(screen.getByText('Third')).toBeTruthy()
  await act(async () => Router.pop())
  expect(Router.currentScene).toBe('_campaignsList')
})

test('a scene that opens while the back button closes another one stays open', async () => {
  await act(async () => Router.push('resetPassword'))
  await act(async () => {
    const pressed = fireEvent.press(backButton())
    Router.push('customWebView', { url: 'https://example.com/', title: 'A late answer' })
    await pressed
  })
  await settled()
  expect(Router.currentScene).toBe('customWebView')
  await act(async () => Router.pop())
  expect(Router.currentScene).toBe('_campaignsList')
})

test('new terms open one page, even if two answers require them before the shell has mounted', async () => {
  await screen.unmount()
  const newTerms = () => handleAccountAnswer({ status: 409, body: { message: 'tec_check_required', data: { id: 3 } } })
  newTerms()
  newTerms()
  await start()
  expect(Router.currentScene).toBe('tec')
  await act(async () => Router.pop())
  expect(Router.currentScene).toBe('_campaignsList')
})

test('a tab that was requested before the shell has mounted is visible at once', async () => {
  await screen.unmount()
  const showApp = jest.spyOn(splash, 'hide')
  Router.push('store')
  await start()
  expect(Router.currentScene).toBe('_store')
  expect(showApp).toHaveBeenCalled()
})

test('a campaign that is being written survives when Android closes the window, as behind the photo picker', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  await act(async () => Router.push('campaignCreationEditor', {}))
  await fireEvent.changeText(await screen.findByLabelText('Campaign Title'), 'Mine')
  await screen.unmount()
  await start()
  expect(await screen.findByDisplayValue('Mine')).toBeTruthy()
  GlobalState.set({ [GLOBAL_USER_ID]: null })
})

const onAndroid = device.os === 'android' ? test : test.skip

onAndroid('the back key closes scenes and walks through the tabs that were pressed, no others', async () => {
  const back = async () => {
    await act(async () => DeviceEventEmitter.emit('hardwareBackPress'))
    await settled()
  }
  await fireEvent.press(screen.getByTestId('tab-store'))
  await act(async () => Router.jump('campaignsList')) // as a link does
  await act(async () => Router.push('customWebView', { url: 'https://example.com/', title: 'Page' }))
  await back()
  expect(Router.currentScene).toBe('_campaignsList')
  await back()
  expect(Router.currentScene).toBe('_campaignsList')
  expect(leave).not.toHaveBeenCalled()
  await back()
  expect(leave).toHaveBeenCalledTimes(1)
})

test("on iOS, scenes have no view controllers, which would override the app's status bar", async () => {
  await fireEvent.press(screen.getByTestId('tab-store'))
  await act(async () => Router.push('resetPassword'))
  const nativeScreens = screen.container.queryAll(({ type }) => String(type).startsWith('RNSScreen'))
  expect(nativeScreens.length > 0).toBe(device.os === 'android')
})

test('a hidden scene keeps its views: with `display: none`, iOS would delete them', async () => {
  await fireEvent.press(screen.getByTestId('tab-store'))
  await act(async () => Router.push('resetPassword'))
  await act(async () => Router.push('boarding'))
  const deleted = screen.container.queryAll(({ props }) => StyleSheet.flatten(props.style)?.display === 'none')
  expect(deleted.length).toBe(0)
})
