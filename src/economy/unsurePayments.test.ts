import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import { Strings } from '@/core/Strings'
import type { MessageOptions } from '@/navigation/message'
import { store } from '@/store/store'
import { convertCredits } from './converter/convertCredits'
import { redeem } from './store/redeem'
import { transferTokens } from './tokens/transferTokens'

const scenes = recordScenes()
const prize = { entryId: 7, nameText: 'Book', redeemUrl: 'api/v5/redeem', price: { name: '', price: 5, award_id: 71 } }
const asked = (wanted: string) => network.sent.filter(({ path }) => path === wanted)
const arrived = () => new Promise(setImmediate)

beforeEach(() => {
  Api.API_TOKEN = 'token'
})

describe.each([
  ['transfer', 'api/v5/sendTokens', () => store.dispatch(transferTokens({ amount: 25, to: '' }, () => {}))],
  ['conversion', 'api/v5/changeCreditsToTokens', () => store.dispatch(convertCredits({ credits: '9', coins: '4' }))],
  ['purchase', prize.redeemUrl, () => redeem(prize)],
])('after a %s', (_case, path, pay) => {
  test.each([
    ['without an answer', 'offline' as const, Strings.message_payment_unanswered, 1],
    ['that broke the service', { status: 502, body: '<html>' }, Strings.message_payment_failed, 1],
    ['that was refused', { status: 400, body: {} }, Strings.message_error_try_again, 0],
  ])('%s, the user is asked to check the balance if it may have changed', async (_answer, answer, message, loads) => {
    network.plan({ [path]: answer, 'api/v5/getUserCredits': 'offline' })
    await pay()
    expect(scenes.calls).toHaveLength(1)
    const popup = scenes.calls[0]?.[2] as MessageOptions
    expect(popup.message).toBe(message)
    expect(asked('api/v5/getUserCredits')).toHaveLength(loads)

    // The connection may be back when the popup closes.
    network.plan({ 'api/v5/getUserCredits': { body: { data: { user_money: 3 } } } })
    popup.onClose?.()
    expect(popup.onBackButtonPress?.()).not.toBe(true)
    await arrived()
    expect(asked('api/v5/getUserCredits')).toHaveLength(3 * loads)
    if (loads) expect(store.getState().userData.userMoney).toBe(3)
  })
})

test.each([
  ['conversion', 'api/v5/changeCreditsToTokens', () => store.dispatch(convertCredits({ credits: '9', coins: '4' }))],
  ['purchase', prize.redeemUrl, () => redeem(prize)],
])('an empty answer to a %s shows no popup, but the balance as it is now', async (_case, path, pay) => {
  network.plan({ [path]: { body: null }, 'api/v5/getUserCredits': { body: { data: { user_money: 2 } } } })
  await pay()
  await arrived()
  expect(scenes.calls).toEqual([])
  expect(store.getState().userData.userMoney).toBe(2)
})
