import { network } from '@testing/network'
import { Api } from '@/api/Api'
import { getTransactionsWallet, getUserCredits, getUserTokenInfo, getWalletInfo } from './ActionCreators'
import { createAppStore } from './store'

const store = createAppStore()
Api.API_TOKEN = 'token'

test.each([
  [
    'balances',
    'api/v5/getUserCredits',
    getUserCredits,
    (user_money: number) => ({ data: { user_money } }),
    () => store.getState().userData.userMoney,
  ],
  [
    'limits for sending tokens',
    'api/v5/getUserTokenInfo',
    getUserTokenInfo,
    (amount: number) => ({ data: { amount } }),
    () => store.getState().userData.tokenInfo?.amount,
  ],
  [
    'credits to convert',
    'api/v3/restricted/getWalletInfo',
    getWalletInfo,
    (user_credits: number) => ({ user_credits }),
    () => store.getState().creditConverter.walletInfo?.user_credits,
  ],
  [
    'movements',
    'api/v5/getUserTransactions',
    getTransactionsWallet,
    (current_page: number) => ({ data: { current_page } }),
    () => store.getState().wallet.transactions?.current_page,
  ],
])('older %s that arrive late are ignored, and so is their failure', async (_what, path, load, bodyOf, shown) => {
  network.plan({ [path]: 'hold' })
  for (const _time of [1, 2, 3]) store.dispatch(load())
  for (const [request, answer] of [
    [2, { body: bodyOf(20) }],
    [1, { body: bodyOf(90) }],
    [0, 'offline'],
  ] as const) {
    network.sent.filter((sent) => sent.path === path)[request]?.answer(answer)
    await new Promise(setImmediate)
    expect(shown()).toBe(20)
    const { wallet, creditConverter, userData } = store.getState()
    expect([wallet.error, creditConverter.error, userData.errorCredits]).toEqual([false, false, false])
  }
})
