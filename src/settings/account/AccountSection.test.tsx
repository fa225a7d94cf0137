import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GLOBAL_OPEN_IG_BUSINESS_MODAL, GlobalState } from '@/core/GlobalState'
import { notifyChange } from '@/navigation/changes'
import type { SettingsRecord } from '../records'
import type { SettingsScenes } from '../scenes'
import { AccountSection } from './AccountSection'

const scenes = recordScenes()
const SETTINGS = 'api/v5/getSettings'
const settle = () => act(() => new Promise<void>(setImmediate))

const plan = (settings: SettingsRecord) => network.plan({ [SETTINGS]: { body: { data: settings } } })
const open = async (settings: SettingsRecord) => {
  plan(settings)
  const scene = aScene()
  const section = (params: SettingsScenes['accountSection'] = {}) => <AccountSection {...params} scene={scene} />
  const { rerender } = await render(section())
  await settle()
  return (params: SettingsScenes['accountSection']) => rerender(section(params))
}

test.each<[name: string, settings: SettingsRecord, shown: string[]]>([
  ['nothing', {}, ['Add an email', 'Set your password', 'Add a phone number']],
  [
    'an address to be confirmed',
    { email: '', new_email: 'a@x.example' },
    ['a@x.example', 'We’ve sent an email to your address a@x.example: confirm it before joining any activity.'],
  ],
  [
    'a number that has to stay',
    { phone: '+39 333', isPossibleUpdatePhone: false, dayToUpdatePhone: 12 },
    ['+39 333', 'You can change your phone number in 12 days.'],
  ],
])('an account with %s', async (_, settings, shown) => {
  await open(settings)
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy()
  await fireEvent.press(screen.getByText(settings.phone ?? 'Add a phone number'))
  expect(scenes.calls).toEqual([])
  expect(screen.queryByText('Connect to debug')).toBeNull()
})

test('the address is updated when the email screen reports a change', async () => {
  await open({ email: 'old@x.example' })
  await fireEvent.press(screen.getByText('old@x.example'))
  const params = scenes.calls[0]?.[2] as SettingsScenes['changeEmail'] | undefined
  await act(async () => params?.onChange?.('new@x.example'))
  expect(screen.getByText(/new@x\.example/)).toBeTruthy()
  await act(async () => params?.onChange?.('old@x.example'))
  expect(screen.queryByText(/new@x\.example/)).toBeNull()
})

test('changes from other screens are loaded, also if there was one before the section opened', async () => {
  notifyChange('settings', 'now')
  await open({})
  plan({ phone: '+39 333' })
  await act(async () => notifyChange('settings', 'now'))
  await settle()
  expect(screen.getByText('+39 333')).toBeTruthy()
})

test('outdated data isn’t shown after a failed reload, which can be tried again', async () => {
  await open({ phone: '+39 333' })
  network.plan({ [SETTINGS]: { status: 500 } })
  await act(async () => notifyChange('settings', 'now'))
  await settle()
  expect(screen.queryByText('+39 333')).toBeNull()
  plan({ phone: '+39 444' })
  await fireEvent.press(screen.getByText('Try again'))
  await settle()
  expect(screen.getByText('+39 444')).toBeTruthy()
  expect(scenes.calls).toEqual([]) // another scene may lie above this one
})

test.each([
  ['stays for the social accounts below', ['socialSection'], true],
  ['is dropped where nobody can follow it', [], false],
])('the request to choose a business account %s', async (_, below, left) => {
  scenes.below = below
  GlobalState.set({ [GLOBAL_OPEN_IG_BUSINESS_MODAL]: true })
  await open({})
  expect(GlobalState.get(GLOBAL_OPEN_IG_BUSINESS_MODAL)).toBe(left)
})

test('an error from a link is shown once', async () => {
  const rerender = await open({})
  for (const igBasicErrorMessage of ['Not yours', undefined, 'Not yours', 'Expired'])
    await rerender({ igBasicErrorMessage })
  expect(scenes.calls.map(([, , params]) => (params as { message: string }).message)).toEqual(['Not yours', 'Expired'])
})
