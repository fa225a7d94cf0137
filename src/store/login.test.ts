import { type Answer, network } from '@testing/network'
import { BranchEvent } from 'react-native-branch'
import { AccessToken, LoginManager } from 'react-native-fbsdk-next'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { type Navigator, Router } from '@/navigation/Router'
import { storage } from '@/platform/storage'
import { JsonStorage } from '@/session/PersistedStorage'
import { branchCampaigns } from '@/session/storedLists'
import { UserDataStorage } from '@/session/UserDataStorage'
import { doRegister, type LoginResponse, reduceUserData, startSession, userLogin } from './login'
import { createAppStore } from './store'

const SIGN_IN = 'api/v5/authenticationV2'
const credentials = { email: 'ann@example.com', password: 'Secret1!' }

const navigator = {
  currentScene: 'modalauthentication',
  currentOpening: 'modalauthentication-1',
  push: jest.fn(),
  jump: jest.fn(),
  replace: jest.fn(),
  reset: jest.fn(),
  refresh: jest.fn(),
  pop: jest.fn(),
  popTo: jest.fn(),
  popToTop: jest.fn(),
  isOpen: jest.fn<boolean, [string]>(),
  whenScreensUnmounted: jest.fn(),
  dropQuickTap: jest.fn(),
} satisfies Navigator

let store: ReturnType<typeof createAppStore>
const slice = () => store.getState().login
const untilSignedIn = async () => {
  while (!slice().userData) await new Promise(setImmediate)
}
const queryOf = (path: string) => Object.fromEntries(network.sent.find((sent) => sent.path === path)?.query ?? [])

beforeEach(async () => {
  jest.clearAllMocks()
  navigator.isOpen.mockImplementation((key) => key === 'modalauthentication')
  store = createAppStore()
  Router.setNavigator(navigator)
  Api.API_TOKEN = null
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  await UserDataStorage.setData(null)
  await storage.removeItem('branchCampaign')
})

const aUser = (fields: Partial<LoginResponse> = {}): LoginResponse => ({
  internal_token: 'token',
  user_id: 7,
  registration_completed: true,
  isActive: true,
  ...fields,
})

test('signing in by e-mail stores the answer as the session and keeps the app’s own notes', async () => {
  await UserDataStorage.setData({ notShowHomeTour: true, user_name: 'Old' })
  await JsonStorage.setData('branchCampaign', { branchNew: [{ campaign: 'x' }] })
  network.plan({ [SIGN_IN]: { body: { data: aUser({ user_name: 'Ann' }) } } })

  await expect(store.dispatch(userLogin('email', 1, credentials))).resolves.toMatchObject({ internal_token: 'token' })
  await untilSignedIn()

  expect(queryOf(SIGN_IN)).toMatchObject({
    ...credentials,
    method: 'email',
    device_token: 'push-token',
    branchCampaigns: '[{"campaign":"x"}]',
  })
  expect(Api.API_TOKEN).toBe('token')
  expect(GlobalState.get(GLOBAL_USER_ID)).toBe(7)
  expect(UserDataStorage.getData()).toMatchObject({ notShowHomeTour: true, user_name: 'Ann', user_id: 7 })
  expect(slice()).toMatchObject({ loading: false, wasNotLogged: true })
  expect(await branchCampaigns()).toEqual([])
})

test.each<[string, Partial<LoginResponse>, 'reset' | 'replace' | null, string | null]>([
  ['a complete account goes to the main scene', {}, 'reset', 'main'],
  ['a new account stays in its wizard', { isNewUser: true }, null, null],
  ['an unfinished registration is asked for', { registration_completed: false }, 'replace', 'registrationPrompt'],
  ['the Instagram page asks for it itself', { registration_completed: false, method: 'ig' }, null, null],
  ['an inactive account is not asked', { registration_completed: false, isActive: false }, 'reset', 'main'],
])('after a sign-in %s', async (_case, fields, operation, scene) => {
  network.plan({ [SIGN_IN]: { body: { data: aUser(fields) } } })
  await store.dispatch(userLogin('email', 1, credentials))
  await untilSignedIn()
  const opened = [...navigator.reset.mock.calls, ...navigator.replace.mock.calls].map(([key]) => key)
  expect(opened).toEqual(scene ? [scene] : [])
  if (operation) expect(navigator[operation]).toHaveBeenCalledTimes(1)
})

test.each([
  ['a sign-in', () => userLogin('email', 1, credentials)],
  ['a registration', () => doRegister('email', credentials)],
])('%s that brings no session has failed', async (_case, attempt) => {
  const answer = { body: { data: aUser({ internal_token: undefined }) } }
  network.plan({ [SIGN_IN]: answer, 'api/v5/register': answer })
  await expect(store.dispatch<Promise<unknown>>(attempt())).rejects.toThrow('no session')
  expect(UserDataStorage.getData()).toBeNull()
  expect(navigator.reset).not.toHaveBeenCalled()
})

test.each([
  ['sign-in', SIGN_IN, () => userLogin('email', 1, credentials)],
  ['registration', 'api/v5/register', () => doRegister('email', credentials)],
])('a %s that is answered after somebody else has signed in changes nothing for them', async (_case, path, attempt) => {
  network.plan({ [path]: 'hold' })
  const given = store.dispatch<Promise<unknown>>(attempt())
  const outcome = expect(given).rejects.toBeUndefined()
  while (!network.sent.length) await new Promise(setImmediate)
  await startSession(aUser({ user_id: 8, internal_token: 'theirs' }))
  network.sent[0]?.answer({ body: { data: aUser() } })
  await outcome
  expect([Api.API_TOKEN, GlobalState.get(GLOBAL_USER_ID)]).toEqual(['theirs', 8])
  expect(slice().error).toBeNull()
})

const UNLINK = 'api/v5/removeAssociatedUserDevice'
const sentTo = (path: string) => network.sent.filter((sent) => sent.path === path)
const untilSent = async (path: string, count = 1) => {
  while (sentTo(path).length < count) await new Promise(setImmediate)
}

test.each([
  ['first', [0, 1], 8],
  ['last', [1, 0], 8],
  ['first, for the same user', [0, 1], 7],
])('of two sign-ins the one begun last counts; the other is answered %s', async (_case, order, secondUser) => {
  network.plan({ [SIGN_IN]: 'hold' })
  const givenUp = expect(store.dispatch(userLogin('email', 1, credentials))).rejects.toBeUndefined()
  await untilSent(SIGN_IN)
  const wanted = store.dispatch(userLogin('email', 1, { ...credentials, email: 'bob@example.com' }))
  await untilSent(SIGN_IN, 2)
  const answers = [aUser({ internal_token: 'given up' }), aUser({ user_id: secondUser, internal_token: 'wanted' })]
  for (const at of order) {
    sentTo(SIGN_IN)[at]?.answer({ body: { data: answers[at] } })
    await new Promise(setImmediate)
  }
  await Promise.all([givenUp, wanted])
  expect([Api.API_TOKEN, GlobalState.get(GLOBAL_USER_ID)]).toEqual(['wanted', secondUser])

  // The service has begun a session for the other one, too: it would send that user's messages to this phone.
  await Api.get('api/any')
  await new Promise((resolve) => setTimeout(resolve))
  const ended = sentTo(UNLINK).map(({ headers }) => headers.Authorization)
  expect(ended.includes('Bearer given up')).toBe(secondUser !== 7)
  expect(ended).not.toContain('Bearer wanted')
})

test('the right password is accepted while an earlier registration is open below the sheet', async () => {
  navigator.isOpen.mockImplementation((key) => ['registration', 'modalauthentication'].includes(key))
  network.plan({ [SIGN_IN]: { body: { data: aUser() } } })
  await store.dispatch(userLogin('email', 1, credentials))
  expect(Api.API_TOKEN).toBe('token')
})

test('a user who signs in while Facebook’s or Apple’s dialog is open stays signed in', async () => {
  Api.API_TOKEN = 'theirs'
  await expect(store.dispatch(userLogin('email', 1, credentials))).rejects.toBeUndefined()
  expect(network.sent).toEqual([])
})

test('after a user whose token could not be read, the next one gets only the app’s own notes', async () => {
  await UserDataStorage.setData({ user_id: 7, notShowHomeTour: true, gender: 'f', instagram_info: { username: 'ann' } })
  network.plan({ [SIGN_IN]: { body: { data: aUser({ user_id: 8 }) } } })
  await store.dispatch(userLogin('email', 1, credentials))
  await untilSignedIn()
  expect(UserDataStorage.getData()).toEqual({ ...aUser({ user_id: 8 }), notShowHomeTour: true })
})

test('a refused password leaves a guest', async () => {
  network.plan({ [SIGN_IN]: { status: 400, body: { message: 'wrong password' } } })
  await expect(store.dispatch(userLogin('email', 1, credentials))).rejects.toMatchObject({ status: 400 })
  expect(Api.API_TOKEN).toBeNull()
  expect(UserDataStorage.getData()).toBeNull()
})

describe('Facebook', () => {
  const signInToFacebook = () => {
    jest.mocked(LoginManager.logInWithPermissions).mockResolvedValueOnce({ isCancelled: false })
    jest
      .mocked(AccessToken.getCurrentAccessToken)
      .mockResolvedValueOnce({ accessToken: 'fb-token', userID: '5' } as unknown as AccessToken)
  }

  test.each<[string, () => void, string]>([
    ['cancelled', () => {}, 'cancelled'],
    ['failed', () => jest.mocked(LoginManager.logInWithPermissions).mockRejectedValueOnce(new Error('no')), 'fail'],
  ])('a %s sign-in fails without an error to show', async (_case, prepare, type) => {
    prepare()
    await expect(store.dispatch(userLogin('fb'))).rejects.toBeUndefined()
    expect(slice()).toMatchObject({ loading: false, error: { type } })
  })

  const unknownUser: Answer = {
    status: 404,
    body: { message: 'user not found', data: { accessToken: 'provider-token', id: 5 } },
  }

  test('an unknown user is led to the registration', async () => {
    signInToFacebook()
    network.plan({
      [SIGN_IN]: unknownUser,
      'api/v5/getFacebookUserData': { body: { data: { name: 'Ann', email: 'ann@example.com' } } },
    })
    await expect(store.dispatch(userLogin('fb'))).resolves.toBeUndefined()
    expect(queryOf('api/v5/getFacebookUserData')).toEqual({ facebook_token: 'provider-token' })
    expect(navigator.jump).toHaveBeenCalledWith(
      'registration',
      expect.objectContaining({
        hasEmail: true,
        withPassword: false,
        method: 'fb',
        profileData: expect.objectContaining({ id: 5, user_name: 'Ann', user_email: 'ann@example.com' }),
      }),
    )
  })

  test.each<[string, Answer]>([
    ['of a user', { body: { data: aUser() } }],
    ['that the user is unknown', unknownUser],
  ])('a late answer %s changes no registration that has begun since', async (_case, answer) => {
    signInToFacebook()
    network.plan({ [SIGN_IN]: answer })
    navigator.isOpen.mockImplementation((key) => key === 'registration')
    await expect(store.dispatch(userLogin('fb'))).rejects.toBeUndefined()
    expect([Api.API_TOKEN, navigator.jump.mock.calls]).toEqual([null, []])
  })

  const PERMISSIONS = 'api/users/permissions'
  const PROFILE = 'api/v5/getFacebookUserData'

  test.each([
    ['the permissions', PERMISSIONS, 0],
    ['the unknown user’s profile', PROFILE, 1],
  ])('another sign-in gives up Facebook’s, here before the answer with %s', async (_case, path, dialogs) => {
    if (dialogs) signInToFacebook()
    network.plan({ [SIGN_IN]: unknownUser, [path]: 'hold' })
    const givenUp = expect(store.dispatch(userLogin('fb'))).rejects.toBeUndefined()
    await untilSent(path)
    network.plan({ [SIGN_IN]: 'hold' })
    const wanted = store.dispatch(userLogin('email', 1, credentials))
    await untilSent(SIGN_IN, dialogs + 1)
    sentTo(path)[0]?.answer({ body: { data: { name: 'Ann' } } })
    await givenUp
    expect(LoginManager.logInWithPermissions).toHaveBeenCalledTimes(dialogs)
    expect(navigator.jump).not.toHaveBeenCalled()
    sentTo(SIGN_IN)
      .at(-1)
      ?.answer({ body: { data: aUser() } })
    await wanted
    expect(Api.API_TOKEN).toBe('token')
  })

  test('a user who has closed the sign-in sheet isn’t led to the registration', async () => {
    signInToFacebook()
    network.plan({ [SIGN_IN]: unknownUser, 'api/v5/getFacebookUserData': { body: { data: { name: 'Ann' } } } })
    navigator.isOpen.mockImplementation(() => false)
    await store.dispatch(userLogin('fb'))
    expect(navigator.jump).not.toHaveBeenCalled()
  })

  test('without the profile the sign-in has failed', async () => {
    signInToFacebook()
    network.plan({ [SIGN_IN]: unknownUser, 'api/v5/getFacebookUserData': { status: 500 } })
    await expect(store.dispatch(userLogin('fb'))).rejects.toMatchObject({ status: 500 })
    expect(slice().error).toEqual({ type: 'fail' })
    expect(navigator.jump).not.toHaveBeenCalled()
  })
})

describe('registration', () => {
  const REGISTER = 'api/v5/register'

  test("the wizard's answers win, and nothing of them is in the address", async () => {
    network.plan({ [REGISTER]: { body: { data: aUser({ isNewUser: true }) } } })
    const known = { username: 'old', gender: 'f' }
    const reply = await store.dispatch(doRegister('email', { ...credentials, username: 'ann' }, known))
    await untilSignedIn()
    expect(reply.data).toMatchObject({ user_id: 7 })
    const request = network.sent.find(({ path }) => path === REGISTER)
    expect(request?.query).toEqual([])
    expect(JSON.parse(String(request?.body))).toMatchObject({
      ...credentials,
      username: 'ann',
      gender: 'f',
      social: 'email',
      accepted_tc: 1,
    })
    expect(UserDataStorage.getData()).toMatchObject({ new_user: true })
  })

  test('it is counted once, and no later sign-in is', async () => {
    network.plan({
      [REGISTER]: { body: { data: aUser({ isNewUser: true }) } },
      [SIGN_IN]: { body: { data: aUser() } },
    })
    await store.dispatch(doRegister('email', credentials))
    await untilSignedIn()
    Api.API_TOKEN = null
    await store.dispatch(userLogin('email', 1, credentials))
    expect(jest.mocked(BranchEvent).mock.calls).toEqual([['COMPLETE_REGISTRATION']])
  })

  test('a refusal fails and signs nobody in', async () => {
    network.plan({ [REGISTER]: { status: 400, body: { message: 'email already exists' } } })
    await expect(store.dispatch(doRegister('email', credentials))).rejects.toMatchObject({ status: 400 })
    expect(slice()).toMatchObject({ userData: null, error: { type: 'fail' } })
    expect(Api.API_TOKEN).toBeNull()
  })
})

test('a start without a stored session leaves the store as it is', () => {
  const before = store.getState()
  store.dispatch(reduceUserData(null))
  expect(store.getState()).toBe(before)
})
