/** The app's own copies of files that are to be sent: what else happens to the files is none of an upload's matter. */
export interface UploadFiles {
  /** Resolves with the copy's address, which leads to it until it is released. */
  keep(uri: string): Promise<string>
  /** Whether it does so after a restart, too. A browser without room has the copy only while its page is open. */
  isLasting(kept: string): boolean
  /** Whether it has been released. Another page of the browser does so once the copy has arrived at the service. */
  isGone(kept: string): Promise<boolean>
  /** An address at which the copy can be drawn until the app ends. */
  addressToDraw(kept: string): Promise<string>
  /** Sends the copy, once no other page of the browser does. `hadToWait`: one did until now, and may have succeeded. */
  whenFree<T>(kept: string, send: (hadToWait: boolean) => Promise<T>): Promise<T>
  /** Never fails: what it can't delete goes with `releaseOthers`. */
  release(kept: string): Promise<void>
  /** Releases what has arrived at the service. What it is drawn in already may go on showing it. */
  releaseSent(kept: string): Promise<void>
  /** When the app starts: releases what earlier runs have left, but for these. */
  releaseOthers(kept: string[]): Promise<void>
}
