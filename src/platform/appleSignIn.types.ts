/** Passed to the service unchanged; the app reads none of its fields. */
export type AppleCredential = Record<string, unknown>

/** Settings for Apple's web flow, which Android uses. */
export interface AppleWebFlow {
  clientId: string
  redirectUri: string
  nonce: string
  state: string
}

export interface AppleSignIn {
  /** True on iOS, which has its own dialog and button (`AppleButton`). */
  isNative: boolean
  isSupported: boolean
  /** Asks for e-mail and name. Rejects when it fails or the user cancels. */
  signIn(webFlow?: AppleWebFlow): Promise<AppleCredential>
}
