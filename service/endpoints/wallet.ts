import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type {
  CreditTransactionRecord,
  TokenInfoRecord,
  TokenMovementsRecord,
  UserCreditsRecord,
  WalletInfoRecord,
} from '../../src/economy/records.ts'
import { pageOf } from '../lists.ts'
import { type Done, refuse, reply, route, type ServiceRequest } from '../routes.ts'
import { isAdult } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'
import { moveCredits, moveTokens, reasons } from '../world/wallet.ts'

const MIN_TRANSFER = 10

/** Returns the signed-in user. Refuses those whose credits are frozen. */
function spender(request: ServiceRequest) {
  const account = signedIn(request)
  if (account.frozenCredits) throw refuse(400, { message: 'frozen_credits', data: account.frozenCredits })
  return account
}

route<UserCreditsRecord>('GET', '/api/v5/getUserCredits', (request) => {
  const { credits, tokens, frozenCredits } = signedIn(request)
  return { user_money: credits, user_qvt: tokens, ...(frozenCredits && { unfreezeCreditsData: frozenCredits }) }
})

route<TokenInfoRecord>('GET', '/api/v5/getUserTokenInfo', (request) => ({
  amount: signedIn(request).tokens,
  /** In percent of the amount; the receiver gets that much less. */
  fee: 1,
  min_transfer_amount: MIN_TRANSFER,
}))

/** Unlike other answers, this one isn't wrapped in `data`. */
route('GET', '/api/v3/restricted/getWalletInfo', (request) => {
  const change = request.world.settings.tokensPerCredit
  return reply(200, { user_credits: signedIn(request).credits, change } satisfies WalletInfoRecord)
})

route<{ token: number }>('GET', '/api/v5/changeCreditsToTokens', (request) => {
  const { query, world } = request
  const account = spender(request)
  const credits = Number(query.credits)
  if (!Number.isInteger(credits) || credits < 1 || credits > account.credits)
    throw refuse(400, { data: ['low_credits'] })
  const token = Math.round(credits * world.settings.tokensPerCredit * 100) / 100
  moveCredits(world, account, -credits, reasons.conversion)
  moveTokens(world, account, token)
  return { token }
})

route<Done>('POST', '/api/v5/sendTokens', (request) => {
  const { query, world } = request
  const account = spender(request)
  const amount = Number(query.amount)
  const to = query.to ?? ''
  if (!isAdult(account)) throw refuse(400, { data: ['is_not_adult_token'] })
  if (!/^(0x)?[\da-f]{40}$/i.test(to)) throw refuse(400, { data: ['wrong_address'] })
  if (!(amount >= MIN_TRANSFER) || amount > account.tokens) throw refuse(400, { data: ['low_tokens'] })
  moveTokens(world, account, -amount, { to })
  return {}
})

route<PaginatedPage<CreditTransactionRecord>>('GET', '/api/v5/getUserTransactions', (request) => {
  const { id } = signedIn(request)
  const own = request.world.movements.credits.filter(({ accountId }) => accountId === id)
  return pageOf(own, request, 20)
})

route<TokenMovementsRecord>('GET', '/api/v3/restricted/getMovementsReact', (request) => {
  const { id } = signedIn(request)
  const own = request.world.movements.tokens.filter(({ accountId }) => accountId === id)
  return { movements: pageOf(own, request, 20) }
})
