/** The app's own copies of files that are to be sent: what else happens to the files is none of an upload's matter. */
export interface UploadFiles {
  /** Resolves with the copy's address, which leads to it until it is released, also after a restart. */
  keep(uri: string): Promise<string>
  /** An address at which the copy can be drawn until the app ends. */
  addressToDraw(kept: string): Promise<string>
  /** Never fails: what it can't delete goes with `releaseOthers`. */
  release(kept: string): Promise<void>
  /** Releases what has arrived at the service. What it is drawn in already may go on showing it. */
  releaseSent(kept: string): Promise<void>
  /** When the app starts: releases what earlier runs have left, but for these. */
  releaseOthers(kept: string[]): Promise<void>
}
