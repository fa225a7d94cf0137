import type { Account } from './accounts.ts'
import { CREDITS_PER_FRIEND } from './invitations.ts'
import { publishedEntries } from './profiles.ts'
import { localized } from './texts.ts'
import { inHours } from './times.ts'
import { type Movements, reasons } from './wallet.ts'
import type { World } from './world.ts'

/** In hours. Users with frozen credits haven't used the app for more than three months. */
const lastVisit = ({ frozenCredits }: Account) => (frozenCredits ? -2400 : 0)

function tokensMoved(account: Account) {
  if (!account.tokens) return []
  const kinds = [
    { amount: 5 }, // from converted credits
    { amount: -5, upgrade_id: 2, upgrade_name: localized('Reserved place', 'Posto riservato', 'Plaza reservada') },
    { amount: -10, to: '0x51f0000000000000000000000000000000007a2c' },
  ] as const
  return Array.from({ length: 25 }, (_, index) => ({
    ...(kinds[index % kinds.length] ?? kinds[0]),
    created_at: inHours(lastVisit(account) - 9 - index * 60),
  }))
}

/** The credits earned and spent by photos, friends, purchases and conversions. */
function creditsMoved(world: World, account: Account) {
  const { campaigns, invitations, purchases, settings } = world
  const rewards = new Map(campaigns.map(({ id, credits }) => [id, credits ?? 0]))
  const approvals = publishedEntries(world, account).map(({ campaignId, approvalDate }) => ({
    ...reasons.approval,
    amount: rewards.get(campaignId) ?? 0,
    created_at: approvalDate,
  }))
  const friends = invitations
    .filter(({ inviterId, state }) => inviterId === account.id && state === 0)
    .map((_, index) => ({ ...reasons.friend, amount: CREDITS_PER_FRIEND, created_at: inHours(-30 - index * 80) }))
  const prizes = purchases
    .filter(({ userId }) => userId === account.id)
    .map(({ name, price, created_at }) => ({ ...reasons.prize(name), amount: -Number(price), created_at }))
  const conversions = tokensMoved(account)
    .filter(({ amount }) => amount > 0)
    .map(({ amount, created_at }) => ({
      ...reasons.conversion,
      amount: -amount / settings.tokensPerCredit,
      created_at,
    }))
  // Rewards for photos that have been deleted since.
  const earlier = Array.from({ length: 20 }, (_, index) => ({
    ...reasons.approval,
    amount: 40,
    created_at: inHours(-2500 - index * 30),
  }))
  return [...approvals, ...friends, ...prizes, ...conversions, ...earlier].filter(({ amount }) => amount)
}

/** The most movements that a wallet of the demo world has. */
const LENGTH = 45

/**
 * Returns the movements, latest first, each with the balance after it. It counts back from the current balance, so that
 * every line is correct.
 */
function withBalances<Movement extends { amount: number; created_at: string }>(balance: number, movements: Movement[]) {
  const lines: (Movement & { after: number })[] = []
  let after = balance
  for (const movement of movements.sort((a, b) => b.created_at.localeCompare(a.created_at)).slice(0, LENGTH)) {
    if (after < 0) break
    lines.push({ ...movement, after })
    after -= movement.amount
  }
  return lines
}

export const demoMovements = (world: World): Movements => ({
  credits: world.accounts.flatMap((account) =>
    withBalances(account.credits, creditsMoved(world, account)).map(({ after, ...line }) => ({
      accountId: account.id,
      credits_after: after,
      ...line,
    })),
  ),
  tokens: world.accounts.flatMap((account) =>
    withBalances(account.tokens, tokensMoved(account)).map(({ after, ...line }) => ({
      accountId: account.id,
      current_amount: after,
      ...line,
    })),
  ),
})
