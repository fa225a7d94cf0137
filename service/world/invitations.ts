import type { Account } from './accounts.ts'
import { seededRandom } from './random.ts'
import type { World } from './world.ts'

/** The app's numbers: 0 active, 1 inactive, 2 waiting. */
export type InvitationState = 0 | 1 | 2

export interface Invitation {
  /** The user whose code was entered; the account may no longer exist. */
  inviterId: number
  /** The user who has entered the code. */
  accountId: number
  state: InvitationState
}

/** The credits that a user has got for inviting friends. */
export interface InviterCredits {
  accountId: number
  week: number
  total: number
}

/**
 * Both users get this when the invited one has succeeded in a first campaign. The invited one also gets it for entering
 * the code.
 */
export const CREDITS_PER_FRIEND = 100

/** The demo account's invitations: some pages of each state. */
export function demoInvitations(accounts: Account[]): Invitation[] {
  const people = accounts.filter(({ id, isBrand }) => id > 10 && !isBrand)
  return [
    ...people.map(
      ({ id }, index): Invitation => ({ inviterId: 1, accountId: id, state: index < 19 ? 0 : index < 29 ? 1 : 2 }),
    ),
    { inviterId: 1, accountId: 8, state: 2 },
    { inviterId: 404, accountId: 10, state: 2 }, // the inviter's account no longer exists
  ]
}

export function demoInviters(accounts: Account[]): InviterCredits[] {
  const random = seededRandom(22)
  const others = accounts.filter(({ id, isBrand }) => id > 10 && id < 41 && !isBrand)
  return [
    { accountId: 1, week: 200, total: 19 * CREDITS_PER_FRIEND },
    ...others.map(({ id }) => {
      const week = random.between(0, 4) * CREDITS_PER_FRIEND
      return { accountId: id, week, total: week + random.between(1, 22) * CREDITS_PER_FRIEND }
    }),
  ]
}

export const invitationOf = ({ invitations }: World, { id }: Account) =>
  invitations.find(({ accountId }) => accountId === id)
