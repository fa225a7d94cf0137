export interface OpenedLink {
  error?: string | null
  /** The link's own keys, and those of the attribution service ("+clicked_branch_link" …). */
  params?: Record<string, unknown>
}

export interface Attribution {
  subscribe(listener: (link: OpenedLink) => void): () => void
  setIdentity(id: string): void
  logout(): void
  completeRegistration(): void
  logEvent(name: string, params?: Record<string, string>): void
}
