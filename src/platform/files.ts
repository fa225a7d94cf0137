import { Directory, File, Paths } from 'expo-file-system'
import type { Files } from './files.types'

export const files: Files = {
  async download(url) {
    // A new folder each time, since two pictures may have the same file name.
    const folder = new Directory(Paths.cache, `download-${Date.now()}-${Math.random().toString(36).slice(2)}`)
    folder.create()
    return (await File.downloadFileAsync(url, folder)).uri
  },
  readBase64: (path) => new File(path).base64(),
  async remove(path) {
    const file = new File(path)
    if (file.exists) file.delete()
  },
  isRemoved: (path) => !new File(path).exists,
}
