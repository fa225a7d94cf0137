import type { CreditTransactionRecord, TokenMovementRecord } from '../../src/economy/records.ts'
import type { Account } from './accounts.ts'
import { localized } from './texts.ts'
import { inHours } from './times.ts'
import type { World } from './world.ts'

type Kept<Movement> = Movement & { accountId: number }

/** The movements in all wallets, the latest first. */
export interface Movements {
  credits: Kept<CreditTransactionRecord>[]
  tokens: Kept<TokenMovementRecord>[]
}

/** Where credits come from and go to. The app has an icon for each type from 0 to 14. */
export const reasons = {
  welcome: { type: 0, reason: localized('Welcome to Quelvor', 'Ti diamo il benvenuto', 'Te damos la bienvenida') },
  approval: { type: 1, reason: localized('Photo approved', 'Foto approvata', 'Foto aprobada') },
  survey: { type: 2, reason: localized('Survey answered', 'Sondaggio completato', 'Encuesta respondida') },
  friend: { type: 6, reason: localized('Friend invited', 'Invito a un amico', 'Invitación a un amigo') },
  invitation: { type: 6, reason: localized('Invited by a friend', 'Invito di un amico', 'Invitación de un amigo') },
  conversion: {
    type: 9,
    reason: localized('Converted into Quelvor Coins', 'Convertiti in Quelvor Coins', 'Convertidos en Quelvor Coins'),
  },
  withdrawal: { type: 10, reason: localized('Photo withdrawn', 'Foto ritirata', 'Foto retirada') },
  prize: (name: string) => ({ type: 11, reason: name }),
}

interface Reason {
  type: number
  reason: string
}

/** Changes the balance, and adds the movement and its reason to the user's wallet. */
export function moveCredits(world: World, account: Account, amount: number, about: Reason) {
  account.credits += amount
  const moved = { amount, credits_after: account.credits, created_at: inHours(0) }
  world.movements.credits.unshift({ accountId: account.id, ...about, ...moved })
}

/** `about` is empty for tokens from converted credits. */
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
