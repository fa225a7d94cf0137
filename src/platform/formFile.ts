import type { FormFiles } from './formFile.types'

export const formFile: FormFiles = {
  async append(form, field, file) {
    // The network layer reads the file itself while it sends, so a long video never lies in memory.
    form.append(field, file as unknown as Blob)
  },
}
