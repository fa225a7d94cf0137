/** Passed to the service unchanged; the app reads none of its fields. */
export type AppleCredential = Record<string, unknown>

/** Settings for Apple's web flow, which Android uses. */
export interface AppleWebFlow {
  clientId: string
  redirectUri: string
  nonce: string
  state: string
}

/** Apple's page for the web flow. The app has to show it. */
export interface ApplePage {
  /** With the settings in its query. */
  url: string
  redirectUri: string
  /** Call it with the page's unchanged answer, or with null when the user closes the page. */
  end(answer: Record<string, string> | null): void
}

export interface AppleSignIn {
  /** True on iOS, which has its own dialog and button (`AppleButton`). */
  isNative: boolean
  isSupported: boolean
  /** Asks for e-mail and name. Rejects when it fails or the user cancels. Android needs both parameters. */
  signIn(webFlow?: AppleWebFlow, openPage?: (page: ApplePage) => void): Promise<AppleCredential>
}
