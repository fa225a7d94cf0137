import { type Answer, network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { logout } from '@/session/session'
import { UserDataStorage } from '@/session/UserDataStorage'
import { photoPermission } from '@/session/unsavedSettings'
import { saveLostSettings, setSocialInfo, updateSettings } from '@/store/ActionCreators'
import { store } from '@/store/store'
import type { SettingsRecord } from './records'
import { SettingsForm } from './SettingsForm'

const LOAD = 'api/v5/getSettings'
const SAVE = 'api/v5/saveSettings'
const answered = () => act(async () => void (await new Promise(setImmediate)))
const saved = () => network.sent.filter(({ path }) => path === SAVE).map(({ query }) => Object.fromEntries(query))

const scenes = recordScenes()
let shown: SettingsRecord
let change: (changes: SettingsRecord) => void

async function open() {
  const section = await render(
    <Provider store={store}>
      <SettingsForm>
        {(settings, changeShown) => {
          shown = settings
          change = changeShown
          return null
        }}
      </SettingsForm>
    </Provider>,
  )
  await answered()
  return async () => {
    await section.unmount()
    await answered()
  }
}

beforeEach(() => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  UserDataStorage.setData({ user_id: 1 })
  network.plan({ [LOAD]: { body: { data: { public_profile: 1, quelvor_photo_permission: true, likes: 'all' } } } })
})

// The next test's saves would wait for these.
afterEach(async () => {
  network.plan({ [SAVE]: { body: { data: {} } } })
  for (const { answer } of network.sent) answer('timeout')
  await answered()
})

test('a save sends all loaded settings with the changes, except those of other screens', async () => {
  const others = {
    socialAccounts: { tiktok: { isLinked: true } },
    enabled_testing_branches: [{ label: 'Beta', url: '' }],
  }
  const data = { public_profile: 1, quelvor_photo_permission: true, likes: 'all', ...others }
  network.plan({ [LOAD]: { body: { data } } })
  const leave = await open()
  await act(() => change({ quelvor_photo_permission: false }))
  expect(photoPermission()).toBe(false)
  expect(saved()).toEqual([])
  await leave()
  expect(saved()).toEqual([{ public_profile: '1', quelvor_photo_permission: 'false', likes: 'all' }])
})

test('a permission is restored if saving it fails', async () => {
  network.plan({ [SAVE]: { status: 500 } })
  const leave = await open()
  await act(() => change({ quelvor_photo_permission: false }))
  await leave()
  expect(photoPermission()).toBe(true)
})

test('a permission is restored if its save gets no answer, and is refused when it is sent again', async () => {
  await loseSave()
  expect(photoPermission()).toBe(false)
  network.plan({ [SAVE]: { status: 500 } })
  await Api.get('any')
  await answered()
  expect(photoPermission()).toBe(true)
})

test.each<[string, Answer]>([
  ['no answer', 'offline'],
  ['an answer without settings', { body: { data: null } }],
  ['a list', { body: { data: [] } }],
])('after %s nothing is saved, also if the user leaves while it loads again', async (_case, answer) => {
  network.plan({ [LOAD]: answer })
  await (await open())()
  const leave = await open()
  network.plan({ [LOAD]: 'hold' })
  await fireEvent.press(screen.getByText('Try again'))
  expect(screen.queryByText('Try again')).toBeNull()
  await leave()
  expect(saved()).toEqual([])
})

test('a change whose save got no answer outlives a failed load, and is then sent alone', async () => {
  await loseSave()
  const count = saved().length
  network.plan({ [LOAD]: 'offline' })
  await (await open())()
  expect(saved()).toHaveLength(count)
  expect(photoPermission()).toBe(false)
  await Api.get('any')
  await answered()
  expect(saved().slice(count)).toEqual([{ public_profile: 'true', quelvor_photo_permission: 'false' }])
})

test('if the settings can’t be loaded again after a network was linked, a save doesn’t unlink it', async () => {
  await store.dispatch(setSocialInfo({ facebook_logged: false }))
  network.plan({ [LOAD]: { body: { data: { public_profile: false, facebook_logged: false } } } })
  const leave = await open()
  network.plan({ [LOAD]: 'offline' })
  await act(() => store.dispatch(setSocialInfo({ facebook_logged: true })))
  await answered()
  await act(() => change({ public_profile: true }))
  expect(shown.public_profile).toBe(true)
  await leave()
  expect(saved()).toEqual([{ public_profile: 'true' }])
})

test.each([
  ['are loaded again only after the save', 1, 2],
  ['are not loaded after a sign-out', null, 1],
])('the settings %s', async (_case, userId, expected) => {
  network.plan({ [SAVE]: 'hold' })
  const leave = await open()
  await leave()
  network.plan({ [SAVE]: { body: { data: {} } } })
  const loads = () => network.sent.filter(({ path }) => path === LOAD).length
  await open()
  expect(loads()).toBe(1)
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  network.sent.find(({ path }) => path === SAVE)?.answer({ body: { data: {} } })
  await answered()
  expect(loads()).toBe(expected)
})

test('a lost save delays the next screen for a few seconds only', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask'] })
  network.plan({ [SAVE]: 'hold' })
  const leave = await open()
  await leave()
  await open()
  const loads = () => network.sent.filter(({ path }) => path === LOAD).length
  expect(loads()).toBe(1)
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(loads()).toBe(2)
  jest.useRealTimers()
})

const OLD = { public_profile: false, quelvor_photo_permission: true }

/** Changes both settings and leaves; the save gets no answer. */
async function loseSave() {
  network.plan({ [LOAD]: { body: { data: OLD } }, [SAVE]: 'timeout' })
  const leave = await open()
  await act(() => change({ public_profile: true }))
  await act(() => change({ quelvor_photo_permission: false }))
  await leave()
  network.plan({ [SAVE]: { body: { data: {} } } })
}

test.each([
  ['when they are loaded again', async () => {}],
  ['after a restart of the app', () => UserDataStorage.hidrate()],
])('changes whose save got no answer are shown %s, and sent with the next save', async (_case, pass) => {
  await loseSave()
  await pass()
  expect(photoPermission()).toBe(false)
  const leave = await open()
  expect(shown).toMatchObject({ public_profile: true, quelvor_photo_permission: false })
  await leave()
  expect(saved().at(-1)).toEqual({ public_profile: 'true', quelvor_photo_permission: 'false' })

  // Now the service has them, and another device may change them.
  await open()
  expect(shown).toMatchObject(OLD)
  expect(photoPermission()).toBe(true)
})

test('changes whose save got no answer are sent again, once the service answers anything', async () => {
  await loseSave()
  const count = saved().length
  await Api.get('any')
  await answered()
  expect(saved().slice(count)).toEqual([{ public_profile: 'true', quelvor_photo_permission: 'false' }])
  expect(photoPermission()).toBe(false)
})

test('however many saves were lost, the changes are sent again once, and refused with one message', async () => {
  await loseSave()
  network.plan({ [SAVE]: 'timeout' })
  await (await open())()
  await store.dispatch(saveLostSettings()) // as at each return to the app
  const count = saved().length
  network.plan({ [SAVE]: { status: 500 } })
  await Api.get('any')
  await answered()
  expect(saved()).toHaveLength(count + 1)
  expect(scenes.calls.map(([, key]) => key)).toEqual(['message'])
})

test('a return to the app doesn’t repeat the save that is under way', async () => {
  network.plan({ [SAVE]: 'hold' })
  const leave = await open()
  await act(() => change({ public_profile: true }))
  await leave()
  const again = store.dispatch(saveLostSettings())
  network.sent.at(-1)?.answer({ body: { data: {} } })
  await again
  expect(saved()).toHaveLength(1)
})

test('changes without an answer are not sent for the next user', async () => {
  await loseSave()
  logout()
  GlobalState.set({ [GLOBAL_USER_ID]: 2 })
  const leave = await open()
  expect(shown).toMatchObject(OLD)
  await leave()
  expect(saved().at(-1)).toEqual({ public_profile: 'false', quelvor_photo_permission: 'true' })
})

test.each([
  ['saved', { body: { data: {} } }, true],
  ['refused', { status: 500 }, false],
])('a change that is %s late, after the old settings were loaded', async (_case, answer, isChanged) => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask'] })
  network.plan({ [LOAD]: { body: { data: OLD } }, [SAVE]: 'hold' })
  let leave = await open()
  await act(() => change({ public_profile: true }))
  await leave()
  leave = await open()
  await act(() => jest.advanceTimersByTimeAsync(5000))
  jest.useRealTimers()
  expect(shown.public_profile).toBe(true)
  await act(() => network.sent.find(({ path }) => path === SAVE)?.answer(answer))
  await answered()
  expect(shown.public_profile).toBe(isChanged)
  expect(scenes.calls.map(([, key]) => key)).toEqual(isChanged ? [] : ['message'])
  await leave()
  expect(saved().at(-1)?.public_profile).toBe(String(isChanged))
})

test('of two quick changes the last one counts, though the first is saved after it', async () => {
  network.plan({ [LOAD]: { body: { data: OLD } }, [SAVE]: 'hold' })
  let leave = await open()
  await act(() => change({ public_profile: true }))
  const saving = store.dispatch(updateSettings({}))
  await answered()
  await act(() => change({ public_profile: false }))
  await act(() => network.sent.at(-1)?.answer({ body: { data: {} } }))
  await saving
  expect(shown.public_profile).toBe(false)
  await leave()
  expect(saved().map(({ public_profile }) => public_profile)).toEqual(['true', 'false'])
  network.sent.at(-1)?.answer('timeout')
  await answered()
  network.plan({ [LOAD]: { body: { data: { public_profile: true } } } })
  leave = await open()
  expect(shown.public_profile).toBe(false)
})

test('closing the form after a sign-out saves nothing', async () => {
  const leave = await open()
  GlobalState.set({ [GLOBAL_USER_ID]: null })
  UserDataStorage.setData(null)
  await leave()
  expect(saved()).toEqual([])
  expect(UserDataStorage.getData()).toBeNull()
})

test('late answers after a sign-out don’t change the next user’s settings', async () => {
  const leave = await open()
  network.plan({ [LOAD]: 'hold', [SAVE]: 'hold' })
  await open()
  await act(() => change({ quelvor_photo_permission: true }))
  await leave()
  GlobalState.set({ [GLOBAL_USER_ID]: 2 })
  const next = { user_id: 2, quelvor_photo_permission: false }
  UserDataStorage.setData({ ...next })
  for (const { path, answer } of network.sent)
    answer(path === SAVE ? 'timeout' : { body: { data: { quelvor_photo_permission: true, facebook_logged: true } } })
  await answered()
  expect(UserDataStorage.getData()).toEqual(next)
})
