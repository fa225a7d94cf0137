export interface AppStateWatch {
  /** "active" in the foreground; "background", "inactive" or another text otherwise. */
  current(): string
  subscribe(listener: (state: string) => void): () => void
}
