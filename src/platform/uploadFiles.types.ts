/** Files that an upload sends. In the browser the address of a picked file ends with the page. */
export interface UploadFiles {
  /** Where a file's copy will lie: an address that leads to it also after a restart, until it is released. */
  addressOfCopy(uri: string, extension: string): string
  /** Makes the copy; the answer is an address that can be drawn now. */
  copy(uri: string, to: string): Promise<string>
  release(copy: string): Promise<void>
}
