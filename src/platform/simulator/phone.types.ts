import type { NotificationData } from '../notifications.types'
import type { PushMessage } from '../push.types'

export interface SimulatedNotification {
  id: string
  title: string
  body: string
  data: NotificationData
  channelId?: string
  picture?: string
  group?: string
  /** Like the user's tap: removes it from the tray and brings the app to the front. */
  tap(): void
}

/** `window.phone`. Tests rely on these names: see docs/phone-simulator.md. */
export interface Phone {
  push(message: PushMessage, options?: { opened?: boolean; background?: boolean }): Promise<void>
  readonly notifications: SimulatedNotification[]
  readonly badge: number
  openLink(address: string): void
  openAttributedLink(data: Record<string, unknown>): void
  back(): void
  setState(state: 'active' | 'background'): void
  answers: Record<string, unknown>
  readonly calls: { name: string; args: unknown[] }[]
}

declare global {
  interface Window {
    phone?: Phone
  }
}
