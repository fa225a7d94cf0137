/** A store of texts. Operations take effect in the order in which they are called. */
export interface Storage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  getAllKeys(): Promise<string[]>
  multiRemove(keys: string[]): Promise<void>
  /** Sets room aside for these keys' texts: they can be stored also when everything else has filled the store. */
  reserveFor(keys: readonly string[]): void
  /** Hands on what another page of the browser stores under the key; null when it removes that. */
  watch(key: string, listener: (text: string | null) => void): void
}
