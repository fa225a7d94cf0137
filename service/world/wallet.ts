import type { CreditTransactionRecord, TokenMovementRecord } from '../../src/economy/records.ts'
import type { Account } from './accounts.ts'
import { inHours } from './times.ts'
import type { World } from './world.ts'

type Kept<Movement> = Movement & { accountId: number }

/** What has moved in everybody's wallet, the latest first. */
export interface Movements {
  credits: Kept<CreditTransactionRecord>[]
  tokens: Kept<TokenMovementRecord>[]
}

/** Changes the balance, and tells why in the user's wallet. Types: 0 to 14, each with a sign of its own in the app. */
export function moveCredits(world: World, account: Account, amount: number, about: { reason: string; type: number }) {
  account.credits += amount
  const moved = { amount, credits_after: account.credits, created_at: inHours(0) }
  world.movements.credits.unshift({ accountId: account.id, ...about, ...moved })
}

/** `about` is empty for tokens that credits were converted into. */
export function moveTokens(
  world: World,
  account: Account,
  amount: number,
  about: Pick<TokenMovementRecord, 'upgrade_id' | 'upgrade_name' | 'to'> = {},
) {
  account.tokens += amount
  const moved = { amount, current_amount: account.tokens, created_at: inHours(0) }
  world.movements.tokens.unshift({ accountId: account.id, ...about, ...moved })
}

const earned = [
  { reason: 'Photo approved', type: 1, amount: 40 },
  { reason: 'Among the ten best of “Golden Hour, No Filter”', type: 4, amount: 150 },
  { reason: 'Welcome back', type: 0, amount: 5 },
  { reason: 'Friend invited', type: 6, amount: 100 },
  { reason: 'Coffee for two', type: 11, amount: -600 },
]

const spent = [
  { amount: 12 },
  { upgrade_id: 2, upgrade_name: 'Reserved place', amount: -4 },
  { to: '0x51f0000000000000000000000000000000007a2c', amount: -10 },
]

/** Back from the present balance, so that every line adds up. */
function past<Movement extends { amount: number }>(balance: number, length: number, kinds: Movement[]) {
  let after = balance
  return Array.from({ length }, (_, index) => {
    const movement = kinds[index % kinds.length] as Movement
    const line = { ...movement, after, created_at: inHours(-5 - index * 21) }
    after -= movement.amount
    return line
  })
}

export const demoMovements = (accounts: Account[]): Movements => ({
  credits: accounts.flatMap(({ id, credits }) =>
    past(credits, credits && 45, earned).map(({ after, ...line }) => ({
      accountId: id,
      credits_after: after,
      ...line,
    })),
  ),
  tokens: accounts.flatMap(({ id, tokens }) =>
    past(tokens, tokens && 25, spent).map(({ after, ...line }) => ({ accountId: id, current_amount: after, ...line })),
  ),
})
