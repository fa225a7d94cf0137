import type { Reply, Transfer } from '@/api/transfer'

/** A local file to send with a request. */
export type FormFile = { uri: string; name: string; type: string }

export interface FormFiles {
  /** Adds the file at `uri` to the form as one part; fails when it can't be read. */
  append(form: FormData, field: string, file: FormFile): Promise<void>
  /**
   * Sends a form with only this file, whose name must be the last part of its address. Resolves with null after the
   * time-out. Only on iOS, where other requests hold the files of their form in memory: a long video would end the app.
   */
  sendLarge?(field: string, file: FormFile, request: Transfer): Promise<Reply | null>
}
