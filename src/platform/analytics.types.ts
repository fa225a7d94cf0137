export interface Analytics {
  setUserId(id: string | null): void
  logScreenView(name: string, screenClass: string): void
  logEvent(name: string, params?: Record<string, unknown>): void
}
