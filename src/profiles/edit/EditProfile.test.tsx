import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { GLOBAL_USER_ID, GLOBAL_USER_INFO, GlobalState } from '@/core/GlobalState'
import type { MessageOptions } from '@/navigation/message'
import { EditProfile } from './EditProfile'

const scenes = recordScenes()
const SAVE = 'api/v5/saveProfileInfo'

const open = async (info: object = {}, isOpen = () => true) => {
  const data = { username: 'noor', birthday: '1990-02-03', city: 'Bologna', ...info }
  network.plan({ 'api/v5/getProfileInfo': { body: { data } } })
  await render(<EditProfile scene={aScene({ isOpen })} />)
  return screen.findByLabelText('Description')
}
const change = async (isOpen?: () => boolean) => fireEvent.changeText(await open({}, isOpen), 'Only mountains now')
const save = () => fireEvent.press(screen.getByText('Save'))

test('an answer without a profile opens no empty form', async () => {
  network.plan({ 'api/v5/getProfileInfo': { body: { data: [] } } })
  const scene = aScene()
  await render(<EditProfile scene={scene} />)
  await act(async () => scene.see(true))
  await waitFor(() => expect(scenes.calls).toMatchObject([['push', 'message', { confirmText: 'Reload' }]]))
  expect(screen.queryByLabelText('Description')).toBeNull()
})

test('a profile that fails to load below another scene can be reloaded when that has closed', async () => {
  network.plan({ 'api/v5/getProfileInfo': 'hold' })
  const scene = aScene()
  await render(<EditProfile scene={scene} />)
  await act(async () => scene.see(true))
  await waitFor(() => expect(network.sent).toHaveLength(1))
  await act(async () => scene.see(false))
  await act(async () => network.sent[0]?.answer('offline'))
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)))
  expect(scenes.calls).toEqual([])
  await act(async () => scene.see(true))
  const [[, , popup]] = scenes.calls as [[string, string, MessageOptions]]
  await act(async () => void popup.onConfirm?.({ value: false, notShowMore: false }))
  expect(network.sent).toHaveLength(2)
  await act(async () => scene.see(true))
  expect(scenes.calls).toHaveLength(1)
})

test.each([
  ['saved', {}],
  ['refused', { status: 500 }],
])('an editor that was left before its profile is %s opens nothing afterwards', async (_, answer) => {
  await change(() => !network.sent.some(({ path }) => path === SAVE))
  network.plan({ [SAVE]: answer })
  await save()
  expect(network.sent.at(-1)?.path).toBe(SAVE)
  expect(scenes.calls).toEqual([])
})

test('a profile that is saved after the sign-out is not shown as the next user’s', async () => {
  GlobalState.forgetUser()
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  await change()
  network.plan({ [SAVE]: 'hold' })
  const saved = save()
  while (network.sent.at(-1)?.path !== SAVE) await new Promise(setImmediate)
  GlobalState.set({ [GLOBAL_USER_ID]: 2 })
  network.sent.at(-1)?.answer({})
  await saved
  expect([GlobalState.get(GLOBAL_USER_INFO), scenes.calls]).toEqual([{}, []])
})

test('a refused field is shown with its reason', async () => {
  await change()
  network.plan({ [SAVE]: { status: 400, body: { data: { birthdayError: true, birthdayErrorText: 'Too young' } } } })
  await save()
  expect(await screen.findByText('Too young')).toBeVisible()
  expect(screen.getByLabelText('Description').props.value).toBe('Only mountains now')
  expect(scenes.calls).toEqual([])
})

test('a refusal that concerns no field of the form opens a popup, and the form keeps its answers', async () => {
  await change()
  const data = { cityError: true, cityErrorText: 'Mandatory field', pets: null, interests: null }
  network.plan({ [SAVE]: { status: 400, body: { message: 'Tell us your city', data } } })
  await save()
  expect(await screen.findByLabelText('Description')).toBeVisible()
  expect(scenes.calls).toMatchObject([['push', 'message', { message: 'Tell us your city' }]])
})

test.each([
  [1, /wait another 1 days/, /Male$/],
  [0, /again only in 30 days/, /Female$/],
])('days left until the gender may change: %i', async (daysBeforeChangingGender, text, chosen) => {
  await open({ gender: 'm', daysBeforeChangingGender })
  await fireEvent.press(screen.getByText('Personal information'))
  await fireEvent.press(screen.getByText('Female'))
  const message = scenes.calls.at(-1)?.[2] as MessageOptions
  expect(message.message).toMatch(text)
  await act(async () => void message.onConfirm?.({ value: false, notShowMore: false }))
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(chosen)
})

test('the birthday can’t be changed on the last day of the wait either', async () => {
  await open({ daysBeforeChangingBirthday: 1 })
  await fireEvent.press(screen.getByText('Personal information'))
  await fireEvent.press(screen.getByText('Birth Date *'))
  expect(scenes.calls).toMatchObject([['push', 'message', { message: expect.stringContaining('wait 1 days') }]])
})
