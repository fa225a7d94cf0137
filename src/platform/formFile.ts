import type { FormFiles } from './formFile.types'
import { currentAddress } from './uploadFiles'

export const formFile: FormFiles = {
  async append(form, field, file) {
    // React Native reads the file while it sends it, so a long video is never held in memory.
    form.append(field, { ...file, uri: currentAddress(file.uri) } as unknown as Blob)
  },
}
