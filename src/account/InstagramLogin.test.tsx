import { aScene, recordScenes } from '@testing/scenes'
import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { BaseUrl } from '@/core/AppConstants'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { UserDataStorage } from '@/session/UserDataStorage'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { InstagramLogin } from './InstagramLogin'

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native')
    return <View testID="page" {...props} />
  },
}))

recordScenes()

const leave = jest.fn()
const scene = aScene({ leave })

async function open(state?: Record<string, unknown>) {
  await render(
    <Provider store={store}>
      <InstagramLogin clientId="client" state={state} scene={scene} />
    </Provider>,
  )
  const page = screen.getByTestId('page')
  return {
    query: new URLSearchParams(page.props.source.uri.split('?')[1]),
    post: (data: string, url = `${BaseUrl}api/v5/authenticationV2?code=1`) =>
      act(async () => page.props.onMessage({ nativeEvent: { data, url } })),
  }
}

const answer = (json: string) => `<p>Done</p>\n<div class="quelvor-response">${json}</div>\n<p>Bye</p>`
const aSession = answer('{"success":true,"data":{"internal_token":"new","user_id":9,"user_picture":"a?b=1&amp;c=2"}}')

beforeEach(async () => {
  store.dispatch(userLogout())
  leave.mockClear()
  Api.API_TOKEN = null
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  await UserDataStorage.setData(null)
})

test("only the service's own page can start a session", async () => {
  const { post, query } = await open({ device_token: 'push' })
  expect(query.get('state')).toBe('{"version":"V7","device_token":"push"}')

  for (const url of [
    'https://evil.example/',
    `https://evil.example/?${BaseUrl}`,
    `${BaseUrl.slice(0, -1)}.evil.example/`,
  ])
    await post(aSession, url)
  await post('<p>Instagram</p>')
  await post(answer('{"success":\ntrue}'))
  expect(leave).not.toHaveBeenCalled()
  expect(Api.API_TOKEN).toBeNull()

  await post(aSession)
  expect(leave).toHaveBeenCalledTimes(1)
  expect(Api.API_TOKEN).toBe('new')
  expect(UserDataStorage.getData()?.user_picture).toBe('a?b=1&c=2')
})

test('linking an account leaves the user signed in', async () => {
  Api.API_TOKEN = 'present'
  GlobalState.set({ [GLOBAL_USER_ID]: 9 })
  const { post, query } = await open()
  expect(query.get('state')).toBe('{"token":"present","version":"V7"}')
  expect(query.get('redirect_uri')).toBe(`${BaseUrl}api/v5/setInstagramToken`)

  await post(answer('{"success":true,"data":{"facebook_logged":false,"instagram_logged":true}}'))
  expect(leave).toHaveBeenCalledTimes(1)
  expect(Api.API_TOKEN).toBe('present')
})
