/** A local file to send with a request. */
export type FormFile = { uri: string; name: string; type: string }

export interface FormFiles {
  /** Adds the file at `uri` to the form as one part; fails when it can't be read. */
  append(form: FormData, field: string, file: FormFile): Promise<void>
}
