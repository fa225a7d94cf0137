import * as SecureStore from 'expo-secure-store'
import { storage } from '@/platform/storage'
import { UserDataStorage } from './UserDataStorage'

const stored = async () => JSON.parse((await storage.getItem('userData')) ?? 'null')
const user = { user_id: 7, internal_token: 'secret', notShowHomeTour: true }

beforeEach(() => UserDataStorage.setData(null))

test('the token is back after a restart, though it is stored separately', async () => {
  await UserDataStorage.setData({ ...user })
  expect(await stored()).toEqual({ user_id: 7, notShowHomeTour: true })
  expect(await UserDataStorage.hidrate()).toEqual(user)
})

test('a token that is still in the record is used, and moved at the next write', async () => {
  await storage.setItem('userData', JSON.stringify(user))
  expect(await UserDataStorage.hidrate()).toEqual(user)
  await UserDataStorage.updateData({ notShowHomeTour: false })
  expect(await stored()).toEqual({ user_id: 7, notShowHomeTour: false })
  expect(await UserDataStorage.hidrate()).toEqual({ ...user, notShowHomeTour: false })
})

test('a failing keychain loses neither the record nor its own token', async () => {
  await UserDataStorage.setData({ ...user })
  jest.mocked(SecureStore.getItemAsync).mockRejectedValueOnce(new Error('locked'))
  expect(await UserDataStorage.hidrate()).toEqual({ user_id: 7, notShowHomeTour: true })
  await UserDataStorage.updateData({ user_level: 2 })
  expect(await UserDataStorage.hidrate()).toEqual({ ...user, user_level: 2 })

  jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('full'))
  await expect(UserDataStorage.setData({ user_id: 8, internal_token: 'other' })).rejects.toThrow('full')
  expect(await stored()).toEqual({ user_id: 8 })
})

test('after a sign-out the device holds no token', async () => {
  await UserDataStorage.setData({ ...user })
  await UserDataStorage.setData({ notShowHomeTour: true })
  expect(await SecureStore.getItemAsync('internal_token')).toBeNull()
})

test('a stored text that is no record is ignored', async () => {
  for (const text of ['{oops', '5', 'null']) {
    await storage.setItem('userData', text)
    expect(await UserDataStorage.hidrate()).toBeNull()
  }
})
