import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { UserDataStorage } from '@/session/UserDataStorage'
import { AppleSignIn } from './AppleSignIn'

const scenes = recordScenes()

beforeEach(async () => {
  Api.API_TOKEN = null
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  await UserDataStorage.setData({ notShowHomeTour: true })
})

const signIn = (answer: Answer) => {
  network.plan({ 'api/v5/authenticationV2': answer })
  return AppleSignIn.loginWithApple({ user: 'apple-id', fullName: { givenName: 'Ann' } })
}

const unknown = (email: string) => ({
  status: 404,
  body: { message: 'user not found', data: { email, socialId: 'a' } },
})

test.each([
  ['a complete account', { registration_completed: true, isActive: true }, [['reset', 'main']]],
  ['an incomplete, active one', { isActive: true }, [['replace', 'registrationPrompt', expect.anything()]]],
  ['an incomplete, inactive one', {}, [['reset', 'main']]],
  ['a new user', { registration_completed: true, isNewUser: true }, []],
])('signing in with %s starts the session and opens the next scene', async (_, fields, opened) => {
  await signIn({ body: { data: { internal_token: 'token', user_id: 7, ...fields } } })
  expect(network.sent[0]?.query).toEqual(
    expect.arrayContaining([
      ['appleData[user]', 'apple-id'],
      ['appleData[fullName][givenName]', 'Ann'],
      ['method', 'apple'],
    ]),
  )
  expect(Api.API_TOKEN).toBe('token')
  expect(UserDataStorage.getData()).toMatchObject({ internal_token: 'token', notShowHomeTour: true })
  expect(scenes.calls).toEqual(opened)
})

test.each([
  ['ann@example.com', true],
  ['', false],
])('a user whom the service does not know registers, here with the address "%s"', async (email, hasEmail) => {
  scenes.current = 'modalauthentication'
  await signIn(unknown(email))
  const profileData = { email, socialId: 'a', user_email: email }
  const params = { steps: [2, 1, 3], dataRequired: [2], hasEmail, withPassword: false, method: 'apple', profileData }
  expect(scenes.calls).toEqual([['jump', 'registration', params]])
})

test('any other refusal is a failure', async () => {
  await expect(signIn({ status: 404, body: { message: 'no such page' } })).rejects.toMatchObject({ status: 404 })
  expect(scenes.calls).toEqual([])
})
