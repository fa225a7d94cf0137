import { randomUUID } from 'node:crypto'
import type { Pushes } from '../pushes.ts'
import { type Account, anAccount } from './accounts.ts'

interface Session {
  accountId: number
  expires: number
}

/** Everything that one running service knows. Tests change it directly. */
export class World {
  /** Address of the service, with a slash at its end; pictures lie below it. */
  url: string
  private pushes: Pushes
  private timers = new Set<NodeJS.Timeout>()

  settings = {
    /** Every call is answered "down for maintenance". */
    maintenance: false,
    /** Apps with a lower build number are told to update. */
    oldestApp: 0,
    tokenLifetime: 30 * 24 * 3600_000,
    /** Milliseconds between two steps of an upload's workflow. */
    workflowStep: 4000,
  }

  terms: Record<string, unknown> = {}
  accounts: Account[] = []
  sessions = new Map<string, Session>()
  uploads = new Map<string, { content: Buffer; type: string }>()

  constructor(url: string, pushes: Pushes) {
    this.url = url
    this.pushes = pushes
    this.accounts = [anAccount({ id: 1, email: 'demo@example.com', name: 'demo' })]
  }

  accountOfEmail(email: string) {
    return this.accounts.find((account) => account.email.toLowerCase() === email.trim().toLowerCase()) ?? null
  }

  accountOfToken(token: string | null) {
    const session = token ? this.sessions.get(token) : undefined
    if (!session || session.expires < Date.now()) return null
    return this.accounts.find(({ id }) => id === session.accountId) ?? null
  }

  openSession(account: Account) {
    const token = randomUUID()
    this.sessions.set(token, { accountId: account.id, expires: Date.now() + this.settings.tokenLifetime })
    return token
  }

  /** The account's tokens are refused from now on, as after their lifetime. */
  expireSessions(account: Account) {
    for (const session of this.sessions.values()) if (session.accountId === account.id) session.expires = 0
  }

  /** Runs later, unless the world ends before. */
  after(milliseconds: number, task: () => void) {
    const timer = setTimeout(() => {
      this.timers.delete(timer)
      task()
    }, milliseconds)
    this.timers.add(timer)
  }

  push(account: Account, data: Record<string, string>) {
    return this.pushes.send(account.deviceTokens, data)
  }

  close() {
    for (const timer of this.timers) clearTimeout(timer)
  }
}
