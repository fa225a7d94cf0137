export interface HostApp {
  /** Leaves the app as Android's back key does. */
  exit(): void
  /** Reloads the page in the browser. Does nothing on phones. */
  restart(): void
  /** Listens to the hardware back key. The newest handler is called first; return true to skip the others. */
  onBack(handler: () => boolean): () => void
}
