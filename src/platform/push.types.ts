export interface PushMessage {
  messageId: string
  data?: Record<string, string>
}

export interface Push {
  /** Asks only when the user has not answered yet; false is a refusal. Null where there are no push messages. */
  requestPermission(): Promise<boolean | null>
  getToken(): Promise<string>
  onTokenRefresh(listener: (token: string) => void): () => void
  /** Messages that arrive while the app is in the foreground. */
  onMessage(listener: (message: PushMessage) => void): () => void
  /** Takes the messages that arrive in the background or while the app isn't running. Set it when the entry loads. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void
  /** Development only: takes pushes from the local service at this address, which ends with "/". Phones ignore it. */
  connect(serviceUrl: string): void
}
