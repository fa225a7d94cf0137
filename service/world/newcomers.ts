import { type Account, anAccount } from './accounts.ts'
import { avatar } from './pictures.ts'
import { moveCredits, reasons } from './wallet.ts'
import type { World } from './world.ts'

const WELCOME_CREDITS = 50

/** Adds an account with the data and the credits that a registration gives it. */
export function addNewcomer(world: World, fields: Partial<Account>) {
  const account = anAccount({ picture: avatar('koala'), emailConfirmed: false, ...fields })
  world.accounts.push(account)
  moveCredits(world, account, WELCOME_CREDITS, reasons.welcome)
  return account
}
