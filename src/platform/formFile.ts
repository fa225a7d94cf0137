import type { FormFiles } from './formFile.types'
import { presentAddress } from './uploadFiles'

export const formFile: FormFiles = {
  async append(form, field, file) {
    // The network layer reads the file itself while it sends, so a long video never lies in memory.
    form.append(field, { ...file, uri: presentAddress(file.uri) } as unknown as Blob)
  },
}
