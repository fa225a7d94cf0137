export interface HostApp {
  /** Leaves the app as Android's back key does. */
  exit(): void
  /** Begins anew with what is stored. Phones have no need of it. */
  restart(): void
  /** The hardware back key. The handler subscribed last is asked first; true means that it has handled the press. */
  onBack(handler: () => boolean): () => void
}
