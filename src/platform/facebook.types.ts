export interface FacebookLogin {
  isCancelled: boolean
  grantedPermissions?: string[]
  declinedPermissions?: string[]
}

export interface FacebookToken {
  accessToken: string
  userID: string
  /** Milliseconds since 1970. */
  expirationTime: number
  [field: string]: unknown
}

export type FacebookShareContent =
  | { contentType: 'link'; contentUrl: string; quote?: string }
  | { contentType: 'photo'; photos: { imageUrl: string; userGenerated?: boolean; caption?: string }[] }

export interface Facebook {
  /**
   * Whether a sign-in gives a token that the service can use. From iOS 17 on, that needs the permission to track: this
   * asks for it if the user hasn't decided yet.
   */
  requestTracking(): Promise<boolean>
  logIn(permissions: string[]): Promise<FacebookLogin>
  currentAccessToken(): Promise<FacebookToken | null>
  logOut(): void
  canShare(content: FacebookShareContent): Promise<boolean>
  share(content: FacebookShareContent): Promise<{ isCancelled: boolean }>
}
