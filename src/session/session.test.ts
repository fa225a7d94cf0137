import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { LoginManager } from 'react-native-fbsdk-next'
import { Api } from '@/api/Api'
import { sceneHooks } from '@/app/sceneHooks'
import { BaseUrl, initEnvironment, setEnvironment } from '@/core/AppConstants'
import { GLOBAL_PHOTOS_LIKES, GLOBAL_USER_ID, GLOBAL_USER_INFO, GlobalState, isLoggedIn } from '@/core/GlobalState'
import { inOrder } from '@/core/inOrder'
import type { PhotoFooterRecord } from '@/photos/records'
import { storage } from '@/platform/storage'
import {
  checkAdminUser,
  getCampaignsLocales,
  logout,
  setSignOutHandler,
  switchEnvironment,
  updateNoLongerDisplayDetail,
} from './session'
import { SeenStoriesStorage, type SessionRecord, UserDataStorage } from './UserDataStorage'

const scenes = recordScenes()

async function signIn(record: SessionRecord) {
  Api.API_TOKEN = 'token'
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  await UserDataStorage.setData(record)
  await SeenStoriesStorage.setData([1, 2])
}

const storedRecords = async () => {
  await inOrder('stackKeys', async () => {}) // the tab history is written last
  const keys = (await storage.getAllKeys()).sort()
  return Object.fromEntries(await Promise.all(keys.map(async (key) => [key, await storage.getItem(key)])))
}

test('a sign-out deletes the data of the user and keeps those of the device', async () => {
  await signIn({ user_id: 1, user_name: 'ada', type: 2, locales: ['it'], onBoardingVersion: 0, notShowHomeTour: true })
  const keys = ['campaigns.generalRule', 'storeFavourites', 'uploadContents', 'failedUploads', 'branchCampaign']
  for (const key of [...keys, 'lastResearch-x']) await storage.setItem(key, '[]')
  await storage.setItem('stackKeys', '["campaignsList","chat"]')
  GlobalState.updatePhoto({ id: 5, hasLiked: true } as PhotoFooterRecord)
  GlobalState.setUserInfo({ name: 'ada' })
  // Still running when the user signs out: it must not bring the old list back.
  inOrder('lastResearch-x', async () => {
    const old = await storage.getItem('lastResearch-x')
    await new Promise((resolve) => setTimeout(resolve, 20))
    await storage.setItem('lastResearch-x', `${old}`)
  })

  logout()
  expect([Api.API_TOKEN, isLoggedIn()]).toEqual([null, false])
  expect(network.sent).toMatchObject([
    { path: 'api/v5/removeAssociatedUserDevice', headers: { Authorization: 'Bearer token' } },
  ])
  await scenes.until('reset')
  expect(scenes.calls).toEqual([['reset', 'main']])
  expect(await storedRecords()).toEqual({
    campaigns: 'null',
    'campaigns.generalRule': '[]',
    failedUploads: '[]',
    stackKeys: '["campaignsList"]',
    storeFavourites: '[]',
    uploadContents: '[]',
    userData: '{"onBoardingVersion":0,"notShowHomeTour":true}',
  })
  expect([checkAdminUser(), getCampaignsLocales()]).toEqual([false, null])
  expect([GlobalState.get(GLOBAL_PHOTOS_LIKES), GlobalState.get(GLOBAL_USER_INFO)]).toEqual([{}, {}])
  expect(LoginManager.logOut).toHaveBeenCalledTimes(1)
})

test('a record with only user data is deleted, and a guest unlinks no device', async () => {
  await signIn({ user_name: 'ada' })
  Api.API_TOKEN = ''
  logout()
  await scenes.until('reset')
  expect(UserDataStorage.getData()).toBeNull()
  expect(network.sent).toEqual([])
})

test('a sign-out goes on when the storage fails to remove a key', async () => {
  await signIn({ user_id: 1 })
  await storage.setItem('lastResearch-x', '[]')
  jest.spyOn(storage, 'removeItem').mockRejectedValueOnce(new Error('disk full'))
  logout()
  await scenes.until('reset')
  expect(LoginManager.logOut).toHaveBeenCalled()
})

test('the sign-out handler runs after the old scenes have gone', async () => {
  const forget = jest.fn()
  setSignOutHandler(forget)
  sceneHooks.mounted('wallet-1', {})
  sceneHooks.mounted('tabs-1', {})
  logout()
  await scenes.until('reset')
  sceneHooks.unmounted('tabs-1')
  sceneHooks.mounted('tabs-2', {})
  await new Promise(setImmediate)
  expect(forget).not.toHaveBeenCalled()
  sceneHooks.unmounted('wallet-1')
  await new Promise(setImmediate)
  expect(forget).toHaveBeenCalledTimes(1)
})

test('a moved account unlinks the device at the old service and stays at the new one', async () => {
  const old = BaseUrl
  await signIn({ user_id: 1 })
  switchEnvironment('http://beta.example/sub/')
  await scenes.until('reset')
  expect(network.sent[0]?.path).toBe('api/v5/removeAssociatedUserDevice')
  setEnvironment(old)
  await initEnvironment()
  expect(BaseUrl).toBe('http://beta.example/sub/')
  setEnvironment(old)
})

describe('after a sign-out without a connection', () => {
  const UNLINK = 'api/v5/removeAssociatedUserDevice'
  const unlinked = () => network.sent.filter(({ path }) => path.endsWith(UNLINK))
  const old = BaseUrl
  afterEach(() => setEnvironment(old))

  async function signOutOffline(newService?: string) {
    await signIn({ user_id: 1 })
    network.plan({ [UNLINK]: 'offline' })
    logout(newService)
    await scenes.until('reset')
    expect(unlinked()).toHaveLength(1)
  }
  async function signInAs(user: number) {
    Api.API_TOKEN = 'new token'
    GlobalState.set({ [GLOBAL_USER_ID]: user })
    await Api.get('api/any')
    await new Promise((resolve) => setTimeout(resolve))
  }

  test.each([
    ['another user', 2, undefined, 2],
    ['the same user', 1, undefined, 1],
    ['a user with the same id at another service', 1, 'http://beta.example/sub/', 2],
  ])('the device is unlinked later, unless the same user signs in: %s', async (_case, user, newService, count) => {
    const onAnswer = jest.fn()
    Api.setAnswerHandler(onAnswer)
    await signOutOffline(newService)
    network.plan({ [UNLINK]: { status: 401, body: { type: 'Banned' } } })
    await signInAs(user)
    expect(unlinked().map(({ path, headers }) => [path, headers.Authorization])).toEqual(
      Array(count).fill([UNLINK, 'Bearer token']),
    )
    expect([Api.API_TOKEN, onAnswer.mock.calls]).toEqual(['new token', []])
  })

  test('it is tried again if only another service answers', async () => {
    await signOutOffline('http://beta.example/sub/')
    await signInAs(2)
    expect(unlinked()).toHaveLength(2)
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] })
    network.plan({ [UNLINK]: {} })
    for (const count of [3, 3]) {
      await Api.get('api/any')
      await jest.advanceTimersByTimeAsync(60_000)
      expect(unlinked()).toHaveLength(count)
    }
    jest.useRealTimers()
  })
})

test('a notice is hidden for one campaign or for all', async () => {
  await UserDataStorage.setData(null)
  updateNoLongerDisplayDetail(true, 42)
  expect(UserDataStorage.getData()).toEqual({ noLongerDisplayDetailPerCampaign: { 42: true } })
  updateNoLongerDisplayDetail(true)
  expect(UserDataStorage.getData()?.noLongerDisplayDetail).toBe(true)
})
