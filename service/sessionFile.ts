import { readFileSync, writeFileSync } from 'node:fs'
import { type Account, isNewcomer } from './world/accounts.ts'
import { addNewcomer } from './world/newcomers.ts'
import type { Session, World } from './world/world.ts'

interface Kept {
  sessions: [token: string, Session][]
  newcomers: Partial<Account>[]
}

/** The fields that identify the account's user, without the password. */
function identityOf(account: Account): Partial<Account> {
  const { id, email, emailConfirmed, name, method, socialId, birthday, gender, city, registeredAt, state } = account
  const identity = { id, email, emailConfirmed, name, method, socialId, birthday, gender, city, registeredAt, state }
  return { ...identity, password: '' }
}

/** Keeps sessions and new accounts over a restart. Everything else starts again as in the demo world. */
export class SessionFile {
  private path: string
  private written = ''

  constructor(path: string) {
    this.path = path
  }

  readInto(world: World) {
    try {
      const { sessions, newcomers }: Kept = JSON.parse(readFileSync(this.path, 'utf8'))
      for (const newcomer of newcomers) addNewcomer(world, newcomer)
      for (const [token, session] of sessions) world.sessions.set(token, session)
    } catch {} // no file yet, or one from an older version
  }

  write({ sessions, accounts }: World) {
    const kept: Kept = {
      sessions: [...sessions].filter(([, { expires }]) => expires > Date.now()),
      newcomers: accounts.filter(isNewcomer).map(identityOf),
    }
    const text = JSON.stringify(kept)
    if (text !== this.written) writeFileSync(this.path, text, { mode: 0o600 })
    this.written = text
  }
}
