export interface ShareImageOptions {
  /** A "data:" or "file:" address. */
  image: string
  app: 'instagram'
  filename?: string
}

export interface Sharing {
  /** Hands a picture to one app. Rejects when that app can't take it. */
  shareImage(options: ShareImageOptions): Promise<void>
}
