import { network } from '@testing/network'
import { recordScenes } from '@testing/scenes'
import { Api } from '@/api/Api'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { userLogout } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { convertCredits } from './converter/convertCredits'
import { redeem } from './store/redeem'
import { transferTokens } from './tokens/transferTokens'

const scenes = recordScenes()
const prize = { entryId: 7, nameText: 'Book', redeemUrl: 'api/v5/redeem', price: { name: '', price: 5, award_id: 71 } }
const leave = () => {}

test.each([
  ['transfer', 'api/v5/sendTokens', () => store.dispatch(transferTokens({ amount: 25, to: '' }, leave))],
  ['conversion', 'api/v5/changeCreditsToTokens', () => store.dispatch(convertCredits({ credits: '9', coins: '4' }))],
  ['purchase', prize.redeemUrl, () => redeem(prize)],
])('a %s that ends after the sign-out changes, requests and shows nothing', async (_case, path, begin) => {
  Api.API_TOKEN = 'token'
  for (const answer of [{ body: { success: true } }, 'timeout' as const]) {
    network.reset()
    network.plan({ [path]: 'hold' })
    GlobalState.set({ [GLOBAL_USER_ID]: 1 })
    const ended = begin()
    store.dispatch(userLogout())
    GlobalState.set({ [GLOBAL_USER_ID]: 2 })
    const before = store.getState()
    network.sent[0]?.answer(answer)
    await ended
    expect(store.getState()).toBe(before)
    expect(network.sent).toHaveLength(1)
    expect(scenes.calls).toEqual([])
  }
})
