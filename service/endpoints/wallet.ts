import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type {
  CreditTransactionRecord,
  TokenInfoRecord,
  TokenMovementsRecord,
  UserCreditsRecord,
  WalletInfoRecord,
} from '../../src/economy/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, refuse, reply, route } from '../routes.ts'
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
