import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { GLOBAL_REFRESH_MENU, GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import type { MessageOptions } from '@/core/message'
import { ActionTypes } from '@/store/ActionTypes'
import { createAppStore } from '@/store/store'
import { network } from '../../../scripts/jest/network'
import { recordScenes } from '../../../scripts/jest/scenes'
import { Menu } from './Menu'

const scenes = recordScenes()
const NEWS = 'api/v5/getMenuSettings'
const settle = () => act(() => new Promise<void>(setImmediate))
const dots = () => screen.queryAllByTestId('news').length

const open = async (sectionNotifications?: Record<string, boolean>, store = createAppStore()) => {
  await render(
    <Provider store={store}>
      <Menu sectionNotifications={sectionNotifications} />
    </Provider>,
  )
  return store
}

test('the dots are those of the opener until the service has told, and again when a setting has changed', async () => {
  network.plan({ [NEWS]: 'hold' })
  await open({ account: true, support: true, notifiche: true })
  expect(dots()).toBe(2)
  await act(async () => network.sent[0]?.answer({ body: { data: { sectionNotifications: { account: true } } } }))
  expect(dots()).toBe(1)

  network.plan({ [NEWS]: { status: 500 } })
  await act(async () => GlobalState.setRefreshKey(true, GLOBAL_REFRESH_MENU))
  await settle()
  expect([network.sent.length, dots(), GlobalState.get(GLOBAL_REFRESH_MENU)]).toEqual([2, 1, false])

  network.plan({ [NEWS]: { body: { data: { sectionNotifications: null } } } })
  await act(async () => GlobalState.setRefreshKey(true, GLOBAL_REFRESH_MENU))
  await settle()
  expect(dots()).toBe(0)
})

test('signing out empties the store, once it is confirmed', async () => {
  GlobalState.set({ [GLOBAL_USER_ID]: 7 })
  const store = await open()
  store.dispatch({ type: ActionTypes.GET_USER_CREDITS, data: { user_money: 50, user_qvt: 0 } })
  await fireEvent.press(screen.getByText('Exit'))
  const popup = scenes.calls[0]?.[2] as MessageOptions | undefined
  expect([popup?.closable, store.getState().userData.userMoney]).toEqual([false, 50])

  await act(async () => popup?.onConfirm?.({ value: false, notShowMore: false }))
  expect([GlobalState.get(GLOBAL_USER_ID), store.getState().userData.userMoney]).toEqual([null, undefined])
  await scenes.until('reset')
})
