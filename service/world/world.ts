import { randomUUID } from 'node:crypto'
import type { ChatMessage } from '../../src/notifications/records.ts'
import type { PhotoRecord } from '../../src/photos/records.ts'
import { aCampaign, type WorldCampaign } from '../builders.ts'
import type { participationAnswers } from '../endpoints/participation.ts'
import type { Pushes } from '../pushes.ts'
import type { Account } from './accounts.ts'
import { demoCampaigns, demoDrafts } from './campaigns.ts'
import { demoComments, type WorldComment } from './comments.ts'
import { demoFeed } from './feed.ts'
import { demoInvitations, demoInviters, type Invitation, type InviterCredits } from './invitations.ts'
import { demoNotifications, type Notification } from './notifications.ts'
import { demoMovements } from './pastMovements.ts'
import { demoPeople } from './people.ts'
import { updatePhase } from './phases.ts'
import { demoPhotos } from './photos.ts'
import { SERVICE, sizeMarkOf } from './pictures.ts'
import { demoPosts, type WorldPost } from './posts.ts'
import { demoPrizes, demoPurchases, type Prize, type Purchase } from './prizes.ts'
import { inLanguage } from './texts.ts'
import { dateTimeText } from './times.ts'
import type { Movements } from './wallet.ts'

export interface Session {
  accountId: number
  expires: number
}

/** A campaign's photos in the order in which a viewer gets them. */
export interface CampaignReading {
  list: PhotoRecord[]
  top?: PhotoRecord[]
  hot?: PhotoRecord[]
}

/** All data of a running service. Tests change it directly. */
export class World {
  private pushes: Pushes
  private timers = new Set<NodeJS.Timeout>()

  settings = {
    /** Refuses every call because of maintenance. */
    maintenance: false,
    /** Apps with a lower build number have to be updated. */
    oldestApp: 0,
    tokenLifetime: 30 * 24 * 3600_000,
    /** Milliseconds that an entry stays at a step of its workflow. The user has five times as long to publish it. */
    workflowStep: 60_000,
    /** The answer to everybody who wants to take part; by default it depends on the campaign and the account. */
    participation: null as keyof typeof participationAnswers | null,
    /** The error key with which every upload is refused: 'photo_rejected_hide' … */
    uploadRefusal: null as string | null,
    /** How many photos of one second-generation challenge a user can vote for. */
    votesPerChallenge: 50,
    tokensPerCredit: 0.2,
    /** The sign-in sheet's buttons. */
    socialLogins: ['FACEBOOK', 'APPLE'],
    termsVersion: 3,
    /** The version of the rules for all campaigns of a kind. */
    rulesVersion: 1,
  }

  accounts: Account[] = demoPeople()
  campaigns: WorldCampaign[] = demoCampaigns(this.accounts)
  /** Not published yet: only their owners see them. */
  drafts: WorldCampaign[] = demoDrafts(this.accounts)
  photos: PhotoRecord[] = demoPhotos(this.accounts, this.campaigns)
  posts: WorldPost[] = demoPosts()
  /** Each photo's and post's comments are sorted, oldest first. */
  comments: WorldComment[] = demoComments(this.accounts, this.photos, this.posts)
  notifications: Notification[] = demoNotifications(this)
  invitations: Invitation[] = demoInvitations(this.accounts)
  inviters: InviterCredits[] = demoInviters(this.accounts)
  sessions = new Map<string, Session>()
  /** Verification codes and reset tokens sent so far, by phone number or e-mail address. */
  codes = new Map<string, string>()
  /** Uploaded files by name. */
  uploads = new Map<string, { content: Buffer; type: string }>()

  /** The lists that viewers are scrolling through, by campaign, viewer and start. */
  readings = new Map<string, CampaignReading>()

  feed = demoFeed()

  prizes: Prize[] = demoPrizes()
  /** The latest first. */
  purchases: Purchase[] = demoPurchases()
  movements: Movements = demoMovements(this)

  constructor(pushes: Pushes) {
    this.pushes = pushes
    for (const campaign of this.campaigns) Object.assign(campaign, this.countsOf(campaign))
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

  /** Stores an uploaded picture or video; returns its address. */
  keepFile(content: Buffer, isVideo = false) {
    const name = `${randomUUID()}${isVideo ? '.mp4' : `${sizeMarkOf(content) ?? ''}.jpg`}`
    this.uploads.set(name, { content, type: isVideo ? 'video/mp4' : 'image/jpeg' })
    return `${SERVICE}/uploads/${name}`
  }

  campaign(id: unknown) {
    return this.campaigns.find((campaign) => campaign.id === Number(id)) ?? null
  }

  updatePhases() {
    for (const campaign of this.campaigns) updatePhase(campaign)
  }

  photo(id: unknown) {
    return this.photos.find((photo) => photo.id === Number(id)) ?? null
  }

  private countsOf({ id, isChallenge }: WorldCampaign) {
    const photos = this.photos.filter(({ campaignId }) => campaignId === id)
    const sum = (count: 'likesCount' | 'votesCount') => photos.reduce((total, photo) => total + Number(photo[count]), 0)
    return {
      contentsCount: photos.length,
      likesCount: sum('likesCount') || null,
      votesCount: isChallenge ? sum('votesCount') || null : null,
    }
  }

  /** Adds copies of the existing campaigns, for long lists. */
  addCampaigns(count: number) {
    const originals = this.campaigns.filter(({ code }) => !code)
    for (let index = 0; index < count; index++) {
      const { id, title, ...rest } = originals[index % originals.length] ?? aCampaign()
      this.campaigns.push(aCampaign({ ...rest, title: `${title} ${index + 1}` }))
    }
  }

  /** Sends a push message to the user's devices, and adds `kept` to their notification centre. */
  notify(account: Account, kept: Omit<ChatMessage, 'date'> | null, data: Record<string, string>) {
    if (kept) {
      this.notifications.unshift({ accountId: account.id, date: dateTimeText(new Date()), unread: true, ...kept })
      account.unread++
    }
    return this.pushes.send(
      account.devices.map(({ token }) => token),
      Object.fromEntries(Object.entries(data).map(([name, text]) => [name, inLanguage(text, account.language)])),
    )
  }

  /** Runs the task later, unless the service is reset or closed before. */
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
