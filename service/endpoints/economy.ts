import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type {
  CreditTransactionRecord,
  StoreHistoryItemRecord,
  StoreListRecord,
  TokenInfoRecord,
  TokenMovementsRecord,
  UpgradeInfoRecord,
  UserCreditsRecord,
  WalletInfoRecord,
} from '../../src/economy/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, refuse, reply, route } from '../routes.ts'
import { upgradesOnSale } from '../world/campaigns.ts'
import { item } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { inHours } from '../world/times.ts'

const TOKENS_PER_CREDIT = 0.02
const MIN_TRANSFER = 10

route<UserCreditsRecord>('GET', '/api/v5/getUserCredits', (request) => {
  const { credits, tokens, frozenCredits } = signedIn(request)
  return { user_money: credits, user_qvt: tokens, ...(frozenCredits && { unfreezeCreditsData: frozenCredits }) }
})

route<TokenInfoRecord>('GET', '/api/v5/getUserTokenInfo', (request) => ({
  amount: signedIn(request).tokens,
  /** Percent of the amount, which the receiver gets less. */
  fee: 1,
  min_transfer_amount: MIN_TRANSFER,
}))

/** Unlike the others, this reply has no `data`. */
route('GET', '/api/v3/restricted/getWalletInfo', (request) =>
  reply(200, { user_credits: signedIn(request).credits, change: TOKENS_PER_CREDIT } satisfies WalletInfoRecord),
)

route<Done>('POST', '/api/v5/sendTokens', (request) => {
  const account = signedIn(request)
  const amount = Number(request.query.amount)
  if (!(amount >= MIN_TRANSFER) || amount > account.tokens || !request.query.to)
    throw refuse(400, { data: ['low_tokens'] })
  account.tokens -= amount
  return {}
})

const prizes = [
  ['Coffee for two', 'Food', 'gift', 600, '#6F4E37', '#C8A27C'],
  ['Camera strap', 'Gear', 'flash', 1500, '#355C7D', '#6C5B7B'],
  ['Photo book', 'Prints', 'book', 2400, '#11998E', '#38EF7D'],
  ['Day pack', 'Outdoors', 'backpack', 4800, '#EB5757', '#F2994A'],
  ['Headphones', 'Music', 'headphones', 9000, '#4776E6', '#8E54E9'],
] as const

route<StoreListRecord>('GET', '/api/v5/getStoreList', () => ({
  entries: prizes.map(([name, category, icon, price, start_color, end_color], index) => ({
    id: index + 1,
    name,
    category,
    price,
    prices: [
      { name: 'Standard', price, award_id: index * 10 + 1 },
      { name: 'Large', price: price * 2, award_id: index * 10 + 2 },
    ],
    description: {
      type: 'doc',
      content: [{ type: 'paragraph', content: [{ type: 'text', text: `${name}: sent to you within ten days.` }] }],
    },
    header_image: item(icon),
    card_color: { start_color, end_color, icon_color: '', text_color: '' },
    icon_image: item(icon),
    badge_image: item(icon),
    pattern_image: null,
    redeem_url: 'api/v5/redeem',
    available: index !== 3,
    totalQuantity: index === 3 ? 0 : 12 - index,
    type: '',
  })),
  filters: [],
}))

route<UpgradeInfoRecord[]>('GET', '/api/v5/getUpgrades', () =>
  upgradesOnSale().map(({ name, description, picture }) => ({ name, description, picture })),
)

const history = Array.from({ length: 24 }, (_, index) => {
  const [name, category, icon, price] = prizes[index % prizes.length] ?? prizes[0]
  return { id: 300 - index, name, category, badge_image: item(icon), price, hoursAgo: 30 + index * 200 }
})

route<PaginatedPage<StoreHistoryItemRecord>>('GET', '/api/v5/getStoreHistory', (request) => {
  const { id } = signedIn(request)
  const page = pageOf(id === 1 ? history : [], request)
  return { ...page, data: page.data.map(({ hoursAgo, ...bought }) => ({ ...bought, created_at: inHours(-hoursAgo) })) }
})

const reasons = ['Photo approved', 'Top 10 of a campaign', 'Daily visit', 'Friend invited', 'Prize redeemed'] as const

route<PaginatedPage<CreditTransactionRecord>>('GET', '/api/v5/getUserTransactions', (request) => {
  const { credits } = signedIn(request)
  const movements = Array.from({ length: credits ? 45 : 0 }, (_, index) => ({
    id: 900 - index,
    reason: reasons[index % reasons.length] ?? reasons[0],
    type: index % reasons.length,
    amount: index % reasons.length === 4 ? -600 : 20 + (index % 7) * 5,
    credits_after: credits + index * 3,
    created_at: inHours(-5 - index * 21),
  }))
  return pageOf(movements, request, 20)
})

route<TokenMovementsRecord>('GET', '/api/v3/restricted/getMovementsReact', (request) => {
  const { tokens } = signedIn(request)
  const movements = Array.from({ length: tokens ? 25 : 0 }, (_, index) => ({
    id: 700 - index,
    ...(index % 3 === 0 && { upgrade_id: 2, upgrade_name: 'Reserved place' }),
    ...(index % 3 === 1 && { to: '0x51f0000000000000000000000000000000007a2c' }),
    amount: index % 3 === 2 ? 12 : -5,
    current_amount: tokens + index,
    created_at: inHours(-9 - index * 40),
  }))
  return { movements: pageOf(movements, request, 20) }
})
