import { getToken, registerDeviceForRemoteMessages } from '@react-native-firebase/messaging'
import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { type PermissionResponse, requestTrackingPermissionsAsync } from 'expo-tracking-transparency'
import { LoginManager } from 'react-native-fbsdk-next'
import { device } from '@/platform/device'
import { facebook } from '@/platform/facebook'
import { getAuthParam, modalauthentication, modalLoginFb } from './signIn'

const scenes = recordScenes()
const PERMISSIONS = 'api/users/permissions/igb'
const cancelled = { isCancelled: true }

test.each([
  ['a cancelled dialog', {}, () => Promise.resolve(cancelled), { success: true, data: cancelled }],
  ['a failed dialog', {}, () => Promise.reject(new Error('no app')), { success: false, showMessage: true }],
  ['no permission list', { status: 500 }, () => Promise.resolve(cancelled), { success: false, showMessage: false }],
])('Facebook sign-in with %s has its own result', async (_name, answer, dialog, result) => {
  const logIn = jest.spyOn(facebook, 'logIn').mockImplementation(dialog)
  network.plan({ [PERMISSIONS]: { body: { data: { fbPermissions: ['email'] } }, ...answer } })
  expect(await modalLoginFb(true)).toEqual(result)
  expect(logIn.mock.calls).toEqual('status' in answer ? [] : [[['email']]])
  logIn.mockRestore()
})

test.each([
  ['ios', 17, false],
  ['ios', 16, true],
  ['android', 35, true],
] as const)('on %s %i a user who refuses to be tracked comes to Facebook: %s', async (os, apiLevel, isOpened) => {
  const replaced = [jest.replaceProperty(device, 'os', os), jest.replaceProperty(device, 'apiLevel', apiLevel)]
  jest.mocked(LoginManager.logInWithPermissions).mockClear()
  const refused = { granted: false } as PermissionResponse
  const request = jest.mocked(requestTrackingPermissionsAsync).mockResolvedValue(refused)
  await modalLoginFb()
  expect(LoginManager.logInWithPermissions).toHaveBeenCalledTimes(isOpened ? 1 : 0)
  const popup = ['push', 'message', expect.objectContaining({ message: expect.stringContaining('allow it') })]
  expect(scenes.calls).toEqual(isOpened ? [] : [popup])
  request.mockResolvedValue({ ...refused, granted: true })
  for (const one of replaced) one.restore()
})

test.each([
  ['refuses', () => Promise.reject(new Error('no push messages here'))],
  ['never answers', () => new Promise<never>(() => {})],
])('a sign-in goes on without a push token when Apple %s', async (_case, answer) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] })
  jest.mocked(getToken).mockRejectedValueOnce(new Error('unregistered'))
  jest.mocked(registerDeviceForRemoteMessages).mockImplementationOnce(answer)
  const fields = getAuthParam({ method: 'email' })
  await new Promise(setImmediate)
  jest.runAllTimers()
  expect((await fields).params).toMatchObject({ method: 'email', device_token: '' })
  jest.useRealTimers()
})

test('the sign-in sheet offers what the service allows, and stays closed without an answer', async () => {
  network.plan({ 'api/users/socialToLogin': { body: { data: ['APPLE'] } } })
  modalauthentication()
  await scenes.until('push')
  network.plan({ 'api/users/socialToLogin': 'offline' })
  modalauthentication()
  await new Promise(setImmediate)
  network.plan({ 'api/users/socialToLogin': { body: { data: null } } })
  modalauthentication()
  await new Promise(setImmediate)
  expect(scenes.calls).toEqual([
    ['push', 'modalauthentication', { social: ['APPLE'] }],
    ['push', 'modalauthentication', { social: [] }],
  ])
})

test('one sheet opens, however often a guest taps while the service is slow', async () => {
  network.plan({ 'api/users/socialToLogin': 'hold' })
  modalauthentication()
  modalauthentication()
  for (const { answer } of network.sent) answer({ body: { data: ['APPLE'] } })
  await new Promise(setImmediate)
  expect(scenes.calls).toHaveLength(1)
})
