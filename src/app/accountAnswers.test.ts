import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState, isLoggedIn } from '@/core/GlobalState'
import type { MessageOptions } from '@/navigation/message'
import { links } from '@/platform/links'
import { UserDataStorage } from '@/session/UserDataStorage'
import { handleAccountAnswer } from './accountAnswers'

const scenes = recordScenes()
Api.setAnswerHandler(handleAccountAnswer)

function signIn() {
  Api.API_TOKEN = 'token'
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  UserDataStorage.setData({ user_id: 1, user_name: 'ada' })
}

beforeEach(signIn)

async function refuse(status: number, body: unknown) {
  network.plan({ 'api/x': { status, body } })
  await expect(Api.get('api/x')).rejects.toMatchObject({ status })
}

const popup = () => scenes.calls.at(-1)?.[2] as MessageOptions

test.each([
  ['maintenance', 503, { message: 'reason_server_maintenance' }, ['push', 'appMessage', { closable: false }]],
  ['an old app', 409, { message: 'new_app_required' }, ['push', 'appMessage', { closable: false }]],
  ['new terms', 409, { message: 'tec_check_required', data: { id: 3 } }, ['push', 'tec', { tec: { id: 3 } }]],
  [
    'an incomplete registration',
    409,
    { message: 'registration_required' },
    ['replace', 'registrationPrompt', { data: { user_name: 'ada' } }],
  ],
  ['a conflict', 409, { title: 'No', message: 'Taken' }, ['push', 'message', { title: 'No', message: 'Taken' }]],
  ['a bare conflict', 409, 'text', ['push', 'message', { title: 'Oops!' }]],
  ['a ban', 401, { type: 'Banned', title: 'Out' }, ['push', 'appMessage', { title: 'Out', showCancelButton: false }]],
  ['a deleted account', 401, { type: 'Delete', title: 'Gone' }, ['push', 'appMessage', { title: 'Gone' }]],
])('%s opens its scene and keeps the user signed in', async (_name, status, body, scene) => {
  await refuse(status, body)
  expect(scenes.calls).toEqual([
    scene.map((part) => (typeof part === 'object' ? expect.objectContaining(nested(part)) : part)),
  ])
  expect(isLoggedIn()).toBe(true)
})

const nested = (part: object) =>
  Object.fromEntries(
    Object.entries(part).map(([name, value]) => [
      name,
      typeof value === 'object' ? expect.objectContaining(value) : value,
    ]),
  )

test('a new price is left to the purchase, which offers it', async () => {
  await refuse(409, { message: 'The price has changed', data: { newPrice: 11 } })
  expect(scenes.calls).toEqual([])
})

test('the maintenance popup closes once the service is back', async () => {
  await refuse(503, { message: 'reason_server_maintenance' })
  const { until } = popup()
  await Api.get('api/y')
  await expect(until).resolves.toBeUndefined()
})

test.each([
  ['the registration is asked for', 'registrationPrompt', 409, 'registration_required'],
  ['the registration is open', 'registration', 409, 'registration_required'],
  ['the terms are on top', 'tec', 409, 'tec_check_required'],
  ['maintenance is already shown', 'appMessage', 503, 'reason_server_maintenance'],
  ['an update is asked for', 'appMessage', 409, 'new_app_required'],
  ['the service is merely busy', '_dashboard', 503, 'busy'],
])('nothing opens while %s, even below another page', async (_when, scene, status, message) => {
  scenes.current = 'customWebView'
  scenes.below = [scene]
  await refuse(status, { message })
  expect(scenes.calls).toEqual([])
})

test.each([
  ['expired session', { type: 'other' }, 1],
  ['ban of a guest', { type: 'Banned' }, null],
])('an %s signs out', async (_name, body, userId) => {
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  await refuse(401, body)
  expect(Api.API_TOKEN).toBeNull()
  await scenes.until('reset')
  expect(scenes.calls).toEqual([['reset', 'main']])
})

test.each([
  ['stays on a tab, whose list says so', '_campaignsList', false],
  ['leaves any other scene', 'wallet', true],
  ['goes on signing in', 'modalauthentication', false],
  ['goes on registering', 'registration', false],
])('a refused guest %s', async (_case, scene, leaves) => {
  Api.API_TOKEN = null
  scenes.current = scene
  await refuse(401, {})
  await new Promise(setImmediate)
  expect(scenes.calls).toEqual(leaves ? [['reset', 'main']] : [])
  // The stored session stays: its token may be readable at the next start.
  expect(UserDataStorage.getData()).toMatchObject({ user_id: 1 })
})

test('a banned user is led to the support, or back by the back key', async () => {
  await refuse(401, { type: 'Banned' })
  const { onBackButtonPress, onConfirm } = popup()
  expect(onBackButtonPress?.()).toBe(true)
  expect(scenes.calls.at(-1)).toEqual(['reset', 'main'])
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  onConfirm?.({ value: false, notShowMore: false })
  expect(open.mock.calls.length + scenes.calls.filter(([, key]) => key === 'customWebView').length).toBe(1)
})

describe('an account waiting to be deleted', () => {
  beforeEach(() =>
    refuse(401, {
      type: 'Pending Delete',
      title: 'Deleted soon',
      message: 'Asked for on {0}.',
      request_deleted_at: '2024-05-03 10:00:00',
    }),
  )

  test('shows when that was requested, and cancelling signs out', () => {
    expect(popup().message).toBe('Asked for on 05/03/2024.')
    popup().onCancel?.()
    expect(isLoggedIn()).toBe(false)
  })

  test.each([
    ['comes back', { data: true }, true],
    ['that the service does not give back signs out', {}, false],
  ])('%s', async (_name, body, isBack) => {
    network.plan({ 'api/v5/restorePendingDeletedUser': { body } })
    popup().onConfirm?.({ value: false, notShowMore: false })
    const waiting = popup()
    expect(waiting).toMatchObject({ closable: false })
    await waiting.until
    await Promise.resolve()
    expect(popup()).toMatchObject({ closable: true })
    popup().onClose?.()
    expect(isLoggedIn()).toBe(isBack)
    if (isBack) expect(scenes.calls.at(-1)).toEqual(['reset', 'main'])
  })
})
