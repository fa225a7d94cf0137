export type NotificationData = Record<string, string>

export interface LocalNotification {
  title: string
  body: string
  /** Passed to `onTap` or `initialTap` when the user taps the notification. */
  data?: NotificationData
  /** Android: the channel to post to. */
  channelId?: string
  /** Android: the address of a big picture. */
  picture?: string
  /** Android: notifications of one group are folded together. */
  group?: string
  sound?: 'default'
}

export interface Notifications {
  /** Android only; does nothing elsewhere. */
  createChannel(id: string, name: string, description?: string): Promise<void>
  post(notification: LocalNotification): Promise<void>
  cancelAll(): Promise<void>
  /** The number on the app's icon. */
  setBadge(count: number): Promise<void>
  /** Calls back when the user taps a notification, which also removes it from the tray. */
  onTap(listener: (data: NotificationData) => void): () => void
  /** The data of the notification whose tap started the app, or of the last one tapped before `onTap`; only once. */
  initialTap(): Promise<NotificationData | null>
}
