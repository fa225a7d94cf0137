import type { FormFiles } from './formFile.types'

export const formFile: FormFiles = {
  async append(form, field, file) {
    const content = await (await fetch(file.uri)).blob()
    form.append(field, new File([content], file.name, { type: file.type }))
  },
}
