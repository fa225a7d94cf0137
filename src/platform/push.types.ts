export interface PushMessage {
  messageId: string
  data?: Record<string, string>
}

export interface Push {
  /** Asks only if the user has not decided yet. False: refused. Null: there are no push messages here. */
  requestPermission(): Promise<boolean | null>
  /** Empty if the device has none, or none within a few seconds, as without a connection. Never rejects. */
  getToken(): Promise<string>
  onTokenRefresh(listener: (token: string) => void): () => void
  /** Messages that arrive while the app is in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void
  /** Handles messages that arrive in the background or while the app isn't running. Call it in `index.ts`. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void
  /** Development only: gets pushes from the local service at this address, which ends with "/". Phones ignore it. */
  connect(serviceUrl: string): void
}
