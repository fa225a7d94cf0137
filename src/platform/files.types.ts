export interface Files {
  /** Copies a remote file into the cache folder and resolves with the copy's address. */
  download(url: string): Promise<string>
  readBase64(path: string): Promise<string>
  remove(path: string): Promise<void>
  isRemoved(path: string): boolean
}
