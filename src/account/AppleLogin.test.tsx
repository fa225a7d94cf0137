import { aScene } from '@testing/scenes'
import { act, render, screen } from '@testing-library/react-native'
import type { ApplePage } from '@/platform/appleSignIn.types'
import { appleWebFlow } from '@/platform/appleWebFlow'
import { AppleLogin } from './AppleLogin'

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native')
    return <View testID="page" {...props} />
  },
}))

/** Shows Apple's page as the sign-in does. */
async function open() {
  let page!: ApplePage
  const settings = { clientId: 'app', redirectUri: 'https://example.com/back', nonce: 'n', state: 's' }
  const credential = appleWebFlow(settings, (opened) => {
    page = opened
  })
  credential.catch(() => {}) // the test looks at it later
  const leave = jest.fn()
  const { unmount } = await render(<AppleLogin {...page} scene={aScene({ leave })} />)
  const post = (data: string) =>
    act(async () => screen.getByTestId('page').props.onMessage({ nativeEvent: { data, url: page.url } }))
  return { credential, leave, post, unmount }
}

test('the form at the end of the page signs in and closes it', async () => {
  const { credential, leave, post, unmount } = await open()
  await post('<p>not a form</p>')
  expect(leave).not.toHaveBeenCalled()
  await post('{"code":"c","state":"s"}')
  expect(leave).toHaveBeenCalledTimes(1)
  await unmount()
  await expect(credential).resolves.toEqual({ code: 'c', state: 's', nonce: 'n' })
})

test('a user who goes back has cancelled the sign-in', async () => {
  const { credential, unmount } = await open()
  await unmount()
  await expect(credential).rejects.toThrow('cancelled')
})
