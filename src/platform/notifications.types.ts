export type NotificationData = Record<string, string>

export interface LocalNotification {
  title: string
  body: string
  /** Comes back when the notification is tapped. */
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
  /** Android; elsewhere nothing happens. */
  createChannel(id: string, name: string, description?: string): Promise<void>
  post(notification: LocalNotification): Promise<void>
  cancelAll(): Promise<void>
  /** The number on the app's icon. */
  setBadge(count: number): Promise<void>
  /** The notification tapped leaves the tray by itself. */
  onTap(listener: (data: NotificationData) => void): () => void
  /** The data of the notification whose tap started the app, or was the last that nobody listened to; answered once. */
  initialTap(): Promise<NotificationData | null>
}
