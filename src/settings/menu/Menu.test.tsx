import { network } from '@testing/network'
import { aScene, recordScenes } from '@testing/scenes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { notifyChange } from '@/navigation/changes'
import type { MessageOptions } from '@/navigation/message'
import { Menu } from './Menu'

const scenes = recordScenes()
const NEWS = 'api/v5/getMenuSettings'
const settle = () => act(() => new Promise<void>(setImmediate))
const dots = () => screen.queryAllByTestId('news').length

test('the dots come from the parameters until the service answers, and reload after a change', async () => {
  network.plan({ [NEWS]: 'hold' })
  await render(<Menu sectionNotifications={{ account: true, support: true, notifiche: true }} scene={aScene()} />)
  expect(dots()).toBe(2)
  await act(async () => network.sent[0]?.answer({ body: { data: { sectionNotifications: { account: true } } } }))
  expect(dots()).toBe(1)

  network.plan({ [NEWS]: { status: 500 } })
  await act(async () => notifyChange('settings', 'now'))
  await settle()
  expect([network.sent.length, dots()]).toEqual([2, 1])

  network.plan({ [NEWS]: { body: { data: { sectionNotifications: null } } } })
  await act(async () => notifyChange('settings', 'now'))
  await settle()
  expect(dots()).toBe(0)
})

test('signing out has to be confirmed', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 7 })
  await render(<Menu scene={aScene()} />)
  await fireEvent.press(screen.getByText('Exit'))
  const popup = scenes.calls[0]?.[2] as MessageOptions | undefined
  expect([popup?.closable, GlobalState.get(GLOBAL_USER_ID)]).toEqual([false, 7])

  await act(async () => popup?.onConfirm?.({ value: false, notShowMore: false }))
  expect(GlobalState.get(GLOBAL_USER_ID)).toBeNull()
  await scenes.until('reset')
})
