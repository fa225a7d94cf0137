/** Small secrets in the phone's keychain or keystore. Keys consist of letters, digits, ".", "-" and "_". */
export interface Secrets {
  /** False in the browser, which has no safer place than `storage`: keep the secret there, in its record. */
  separate: boolean
  get(key: string): Promise<string | null>
  set(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}
