import type { Account } from './accounts.ts'
import { chance } from './chance.ts'
import type { World } from './world.ts'

/** As the app asks for them: 0 active, 1 inactive, 2 waiting. */
export type InvitationState = 0 | 1 | 2

export interface Invitation {
  /** Whose code it was; the account may be gone. */
  inviterId: number
  /** Who has entered it. */
  accountId: number
  state: InvitationState
}

/** The credits that an inviter's friends have earned them. */
export interface InviterCredits {
  accountId: number
  week: number
  total: number
}

/** For both, once the invited has taken part in a first campaign; the code alone earns the invited as much. */
export const CREDITS_PER_FRIEND = 100

/** The demo account has invited `people` of every state, some pages of each. */
export function demoInvitations(accounts: Account[]): Invitation[] {
  const people = accounts.filter(({ id, isBrand }) => id > 10 && !isBrand)
  return [
    ...people.map(
      ({ id }, index): Invitation => ({ inviterId: 1, accountId: id, state: index < 19 ? 0 : index < 29 ? 1 : 2 }),
    ),
    { inviterId: 1, accountId: 8, state: 2 },
    { inviterId: 404, accountId: 10, state: 2 }, // by somebody whose account is gone
  ]
}

export function demoInviters(accounts: Account[]): InviterCredits[] {
  const luck = chance(22)
  const others = accounts.filter(({ id, isBrand }) => id > 10 && id < 41 && !isBrand)
  return [
    { accountId: 1, week: 200, total: 19 * CREDITS_PER_FRIEND },
    ...others.map(({ id }) => {
      const week = luck.between(0, 4) * CREDITS_PER_FRIEND
      return { accountId: id, week, total: week + luck.between(1, 22) * CREDITS_PER_FRIEND }
    }),
  ]
}

export const invitationOf = ({ invitations }: World, { id }: Account) =>
  invitations.find(({ accountId }) => accountId === id)
