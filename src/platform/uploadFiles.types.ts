/** Files that an upload sends. In the browser the address of a picked file ends with the page. */
export interface UploadFiles {
  /** `kept` leads to the file also after a restart, until it is released; `shown` can be drawn now. */
  keep(uri: string): Promise<{ kept: string; shown: string }>
  release(kept: string): Promise<void>
}
