/** A store of texts. Operations take effect in the order in which they are called. */
export interface Storage {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  getAllKeys(): Promise<string[]>
  multiRemove(keys: string[]): Promise<void>
  /** Reserves space for these keys, so that they can be stored even when everything else has filled the storage. */
  reserveFor(keys: readonly string[]): void
  /** Calls back with the new text when another browser tab changes the key; null if it removes the key. */
  watch(key: string, listener: (text: string | null) => void): void
}
