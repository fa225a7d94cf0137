import type { FormFiles } from './formFile.types'
import { fileAt } from './uploadFiles.web'

export const formFile: FormFiles = {
  async append(form, field, file) {
    form.append(field, new File([await fileAt(file.uri)], file.name, { type: file.type }))
  },
}
