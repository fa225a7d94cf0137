import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Linking } from 'react-native'
import { AccessToken, LoginManager } from 'react-native-fbsdk-next'
import { Api } from '@/api/Api'
import { linkNetwork } from './linkNetwork'

const scenes = recordScenes()
const settled = () => new Promise(setImmediate)

test('only Instagram gets the token of the user, also when its page does not open', async () => {
  Api.API_TOKEN = 'secret&token'
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app opens https://…secret'))
  linkNetwork({ socialName: 'Instagram', socialProps: {} })
  linkNetwork({ socialName: 'Instagram' })
  expect(open).not.toHaveBeenCalled()

  linkNetwork({ socialName: 'Instagram', socialProps: { authorizeUrl: 'https://example.com/authorize?client=1' } })
  await settled()
  const address = new URL(String(open.mock.calls[0]?.[0]))
  expect(address.searchParams.get('client')).toBe('1')
  expect(JSON.parse(address.searchParams.get('state') ?? '')).toEqual({ token: 'secret&token' })
  expect(scenes.calls).toEqual([['push', 'message', expect.objectContaining({ title: 'Oops!' })]])
  expect(JSON.stringify(scenes.calls)).not.toContain('secret')
  Api.API_TOKEN = null
})

test.each([
  ['Facebook', 'api/users/permissions', 'api/v5/setFacebookToken'],
  ['Instagram Business', 'api/users/permissions/igb', 'api/v5/setFbAndIgbToken'],
  ['fbIgb', 'api/users/permissions/igb', 'api/v5/setFacebookToken'],
])('%s is linked with its own permissions, by its own call', async (socialName, permissions, path) => {
  jest.mocked(LoginManager.logInWithPermissions).mockResolvedValueOnce({ isCancelled: false })
  jest.mocked(AccessToken.getCurrentAccessToken).mockResolvedValueOnce({ accessToken: 'fb' } as AccessToken)
  linkNetwork({ socialName })
  await settled()
  expect(network.sent.map((request) => request.path)).toEqual([permissions, path])
})
