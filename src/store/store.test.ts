import { network } from '@testing/network'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import {
  getTransactionsWallet,
  getUserInviteFriends,
  loadChat,
  loadStoreHistory,
  nextCreditsTransactions,
  nextQVTTransactions,
  sendTokens,
  shareOnFacebook,
  updateStoreHistory,
  userLogout,
} from './ActionCreators'
import type { AppAction, RootState, Thunk } from './RootState'
import { createAppStore } from './store'

let store: ReturnType<typeof createAppStore>

beforeEach(() => {
  store = createAppStore()
})

const LAST_PAGE = 3
const aPage = (page: number) => ({
  current_page: page,
  last_page: LAST_PAGE,
  next_page_url: page < LAST_PAGE ? 'next' : null,
  data: [{ message: `item ${page}` }],
})

type PagedList = {
  path: string
  wrap: (page: ReturnType<typeof aPage>) => unknown
  load: (page?: number) => Thunk<Promise<unknown>>
  held: (state: RootState) => { items?: unknown; hasNext?: boolean; busy?: boolean }
}

const lists: Record<string, PagedList> = {
  purchases: {
    path: 'api/v5/getStoreHistory',
    wrap: (page) => page,
    load: (page) => (page ? updateStoreHistory({ page }) : loadStoreHistory()),
    held: ({ store: { history, updatingHistory, loadingHistory } }) => ({
      items: history?.list,
      hasNext: history && history.currentPage < history.lastPage,
      busy: updatingHistory || loadingHistory,
    }),
  },
  notifications: {
    path: 'api/v5/getChatV2',
    wrap: (page) => page,
    load: (page) => loadChat({ category: 1, page }),
    held: ({ chat }) => ({
      items: chat.chatDataC_1?.data.map(({ message }) => ({ message })),
      hasNext: chat.chatDataC_1?.hasNextPage,
      busy: chat.loadingChatC_1,
    }),
  },
  'invited users': {
    path: 'api/v5/getUserInviteFriendsByType',
    wrap: (records) => ({ records, active_friends_count: 4 }),
    load: (page) => getUserInviteFriends({ type: 2, page }),
    held: ({ inviteCode }) => ({
      items: inviteCode.dataWaitingInvited?.list,
      hasNext: inviteCode.dataWaitingInvited?.hasNextPage,
      busy: inviteCode.loadingWaitingInvited,
    }),
  },
}

test.each(Object.entries(lists))('%s: later pages are appended, the first one replaces all', async (_name, list) => {
  const load = async (page?: number) => {
    network.plan({ [list.path]: { body: { data: list.wrap(aPage(page ?? 1)) } } })
    await store.dispatch(list.load(page))
    return list.held(store.getState())
  }
  await load()
  expect(await load(2)).toEqual({ items: [{ message: 'item 1' }, { message: 'item 2' }], hasNext: true, busy: false })

  network.plan({ [list.path]: 'offline' })
  await store.dispatch(list.load(3))
  expect(list.held(store.getState())).toEqual({
    items: [{ message: 'item 1' }, { message: 'item 2' }],
    hasNext: true,
    busy: false,
  })

  expect(await load(3)).toEqual({
    items: [{ message: 'item 1' }, { message: 'item 2' }, { message: 'item 3' }],
    hasNext: false,
    busy: false,
  })
  expect(await load()).toEqual({ items: [{ message: 'item 1' }], hasNext: true, busy: false })
  // A page that was requested before the list was reloaded would leave a gap.
  expect(await load(3)).toEqual({ items: [{ message: 'item 1' }], hasNext: true, busy: false })
})

test('the wallet keeps first pages and only the latest further one of each list', async () => {
  const CREDITS = 'api/v5/getUserTransactions'
  const TOKENS = 'api/v3/restricted/getMovementsReact'
  const tokens = (page: number) => ({ movements: aPage(page) })
  const wallet = () => store.getState().wallet
  network.plan({ [CREDITS]: { body: { data: aPage(1) } }, [TOKENS]: { body: { data: tokens(1) } } })
  await store.dispatch(getTransactionsWallet())

  network.plan({ [CREDITS]: { body: { data: aPage(2) } }, [TOKENS]: { body: { data: tokens(2) } } })
  await store.dispatch(nextCreditsTransactions(`${CREDITS}?page=2`))
  const first = { transactions: aPage(1), ethTransactions: tokens(1) }
  expect(wallet()).toMatchObject({ ...first, creditsTransactionsNext: aPage(2), QVTTransactionsNext: null })
  await store.dispatch(nextQVTTransactions(`${TOKENS}?page=2`))
  expect(wallet()).toMatchObject({ ...first, creditsTransactionsNext: aPage(2), QVTTransactionsNext: tokens(2) })

  // If one of the two lists fails, neither changes.
  network.plan({ [TOKENS]: 'offline' })
  await store.dispatch(getTransactionsWallet())
  expect(wallet()).toMatchObject({ ...first, loading: false, error: true })
})

test.each<[string, string, Thunk<Promise<unknown>>, (state: RootState) => string | null]>([
  [
    'sending tokens',
    'api/v5/sendTokens',
    sendTokens({ amount: 1, to: '0x0' }),
    (state) => state.tokenSender.errorMessage,
  ],
  ['a share', 'api/v5/shareOnFacebook', shareOnFacebook({ photo_id: 1 }), (state) => state.profile.errorMessage],
])("the service's reason against %s is kept; a broken connection has none", async (_case, path, creator, reason) => {
  network.plan({ [path]: { status: 400, body: { data: ['is_not_adult_token'] } } })
  await store.dispatch(creator)
  expect(reason(store.getState())).toBe('is_not_adult_token')
  network.plan({ [path]: 'timeout' })
  await store.dispatch(creator)
  expect(reason(store.getState())).toBeNull()
})

test('signing out empties every slice, and an unknown action changes none', async () => {
  const initial = store.getState()
  network.plan({ 'api/v5/getChatV2': { body: { data: aPage(1) } } })
  await store.dispatch(loadChat({ category: 'All' }))
  const before = store.getState()
  store.dispatch({ type: 'unknown' } as unknown as AppAction)
  expect(store.getState()).toBe(before)
  store.dispatch(userLogout())
  expect(store.getState()).toEqual(initial)
})

test.each([
  ['goes to the user who asked', 1, true],
  ['is dropped after a sign-out', null, false],
  ['is not for the next user', 2, false],
])('a late answer %s', async (_case, userId, counts) => {
  GlobalState.set({ [GLOBAL_USER_ID]: 1 })
  network.plan({ 'api/v5/getChatV2': 'hold' })
  const answered = store.dispatch(loadChat({ category: 'All' }))
  const before = store.getState()
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  network.sent[0]?.answer({ body: { data: aPage(1) } })
  await answered
  expect(store.getState() !== before).toBe(counts)
})
