import { network } from '@testing/network'
import { getTransactionsWallet, getUserTokenInfo, getWalletInfo } from './ActionCreators'
import { createAppStore } from './store'

const store = createAppStore()

test.each([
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
])('older %s that arrive late are ignored', async (_what, path, load, bodyOf, shown) => {
  network.plan({ [path]: 'hold' })
  store.dispatch(load())
  store.dispatch(load())
  for (const [request, amount] of [
    [1, 20],
    [0, 90],
  ] as const) {
    network.sent.filter((sent) => sent.path === path)[request]?.answer({ body: bodyOf(amount) })
    await new Promise(setImmediate)
    expect(shown()).toBe(20)
  }
})
