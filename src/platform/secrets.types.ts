/** Small secrets in the phone's keychain or keystore. Keys consist of letters, digits, ".", "-" and "_". */
export interface Secrets {
  /** False in a browser, which has no safer place than `storage`: leave the secret in its record there. */
  separate: boolean
  get(key: string): Promise<string | null>
  set(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}
