export interface Pictures {
  /** Loads pictures into the cache; failures are silent. */
  prefetch(urls: string[]): void
  getSize(url: string): Promise<{ width: number; height: number }>
}
