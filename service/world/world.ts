import { randomUUID } from 'node:crypto'
import type { PhotoRecord } from '../../src/photos/records.ts'
import { aCampaign, type WorldCampaign } from '../builders.ts'
import type { Pushes } from '../pushes.ts'
import type { Account } from './accounts.ts'
import { demoCampaigns } from './campaigns.ts'
import { demoNotifications, type Notification } from './notifications.ts'
import { demoPeople } from './people.ts'
import { demoPhotos } from './photos.ts'
import { dateTimeText } from './times.ts'

interface Session {
  accountId: number
  expires: number
}

/** One row of the explore tab. */
export interface FeedSection {
  id: number
  name: string
  /** The heading; a row without one shows only its cards. */
  title?: string
  size: 'small' | 'medium' | 'large'
  description?: string
  campaigns: (campaign: WorldCampaign) => boolean
}

/** Everything that one running service knows. Tests change it directly. */
export class World {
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
    /** The sign-in sheet's buttons. */
    socialLogins: ['FACEBOOK', 'APPLE'],
    termsVersion: 3,
  }

  accounts: Account[] = demoPeople()
  campaigns: WorldCampaign[] = demoCampaigns(this.accounts)
  photos: PhotoRecord[] = demoPhotos(this.accounts, this.campaigns)
  notifications: Notification[] = demoNotifications(this.campaigns)
  sessions = new Map<string, Session>()
  /** Verification codes and reset tokens sent so far, by phone number or e-mail address. */
  codes = new Map<string, string>()
  /** Uploaded files by name. */
  uploads = new Map<string, { content: Buffer; type: string }>()

  feed = {
    id: 7,
    headerCampaign: 126 as number | null,
    sections: [
      {
        id: 1,
        name: 'Fresh challenges',
        title: 'Fresh challenges',
        size: 'large',
        description: 'Join before the countdown runs out',
        campaigns: ({ isChallenge, participation }) => !!isChallenge && !!participation?.canParticipate,
      },
      {
        id: 2,
        name: 'Vote now',
        title: 'Vote now',
        size: 'medium',
        description: 'The photos are in, the stars are yours',
        campaigns: ({ isChallenge, participation }) => !!isChallenge && !participation?.canParticipate,
      },
      {
        id: 3,
        name: 'With a reward',
        title: 'With a reward',
        size: 'large',
        description: 'Brands that say thank you in credits',
        campaigns: ({ typology }) => typology?.name === 'UGC',
      },
      {
        id: 4,
        name: 'Coming up',
        title: 'Coming up',
        size: 'medium',
        campaigns: ({ availableAt }) => (availableAt ?? '') > dateTimeText(new Date()),
      },
      {
        id: 5,
        name: 'Slow photography',
        title: 'Slow photography',
        size: 'small',
        description: 'Nothing moves, and that is the point',
        campaigns: ({ tags }) => tags.some(({ label }) => ['calm', 'macro', 'evening'].includes(label)),
      },
      {
        id: 6,
        name: "Editor's pick",
        title: "Editor's pick",
        size: 'medium',
        campaigns: ({ id }) => id === 106,
      },
      {
        id: 7,
        name: 'See who won',
        title: 'See who won',
        size: 'small',
        campaigns: ({ status }) => status === 'closed',
      },
      {
        id: 8,
        name: 'All campaigns',
        title: 'All campaigns',
        size: 'medium',
        description: 'Everything, newest first',
        campaigns: () => true,
      },
    ] as FeedSection[],
  }

  constructor(pushes: Pushes) {
    this.pushes = pushes
  }

  account(id: unknown) {
    return this.accounts.find((account) => account.id === Number(id)) ?? null
  }

  accountOfEmail(email: string) {
    const wanted = email.trim().toLowerCase()
    return this.accounts.find((account) => account.email.toLowerCase() === wanted) ?? null
  }

  accountOfToken(token: string | null) {
    const session = token ? this.sessions.get(token) : undefined
    return session && session.expires > Date.now() ? this.account(session.accountId) : null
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

  campaign(id: unknown) {
    return this.campaigns.find((campaign) => campaign.id === Number(id)) ?? null
  }

  photo(id: unknown) {
    return this.photos.find((photo) => photo.id === Number(id)) ?? null
  }

  /** Copies of the campaigns there are, for long lists. */
  addCampaigns(count: number) {
    const originals = this.campaigns.filter(({ code }) => !code)
    for (let index = 0; index < count; index++) {
      const { id, title, ...rest } = originals[index % originals.length] ?? aCampaign()
      this.campaigns.push(aCampaign({ ...rest, title: `${title} ${index + 1}` }))
    }
  }

  /** Puts a message into the user's notification centre and onto their devices. */
  notify(
    account: Account,
    notification: Omit<Notification, 'accountId' | 'date' | 'unread'>,
    data: Record<string, string>,
  ) {
    this.notifications.unshift({ accountId: account.id, date: dateTimeText(new Date()), unread: true, ...notification })
    account.unread++
    return this.pushes.send(
      account.devices.map(({ token }) => token),
      data,
    )
  }

  /** Runs later, unless the world ends before. */
  after(milliseconds: number, task: () => void) {
    const timer = setTimeout(() => {
      this.timers.delete(timer)
      task()
    }, milliseconds)
    this.timers.add(timer)
  }

  close() {
    for (const timer of this.timers) clearTimeout(timer)
  }
}
