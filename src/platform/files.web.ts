import type { Files } from './files.types'

async function fetchBlob(url: string) {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`The file could not be read (${response.status})`)
  return response.blob()
}

const removed = new Set<string>()

export const files: Files = {
  download: async (url) => URL.createObjectURL(await fetchBlob(url)),
  async readBase64(path) {
    const reader = new FileReader()
    reader.readAsDataURL(await fetchBlob(path))
    await new Promise((resolve, reject) => {
      reader.onload = resolve
      reader.onerror = reject
    })
    return String(reader.result).replace(/^[^,]*,/, '')
  },
  async remove(path) {
    URL.revokeObjectURL(path)
    removed.add(path)
  },
  isRemoved: (path) => removed.has(path),
}
