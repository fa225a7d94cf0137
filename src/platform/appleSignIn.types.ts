/** Passed to the service whole; the app reads none of its fields. */
export type AppleCredential = Record<string, unknown>

/** For Apple's web flow; the native request needs none of it. */
export interface AppleWebFlow {
  clientId: string
  redirectUri: string
  nonce: string
  state: string
}

export interface AppleSignIn {
  /** True on iOS: the system's own request, and its button (`AppleButton`). */
  isNative: boolean
  isSupported: boolean
  /** Asks for e-mail and name. Rejects when it fails or the user cancels. */
  signIn(webFlow?: AppleWebFlow): Promise<AppleCredential>
}
