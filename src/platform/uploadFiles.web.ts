import type { UploadFiles } from './uploadFiles.types'

const CACHE = 'uploadFiles'
const PREFIX = '/kept-uploads/'

/** The content of a picked or kept file; fails when it is gone. */
export async function fileAt(uri: string): Promise<Blob> {
  // A kept address is none of the server's: asking it could answer with some page.
  const found = uri.startsWith(PREFIX) ? await (await caches.open(CACHE)).match(uri) : await fetch(uri)
  if (!found?.ok) throw new Error('The file is gone')
  return found.blob()
}

export const uploadFiles: UploadFiles = {
  async keep(uri) {
    const file = await fileAt(uri)
    if (uri.startsWith(PREFIX)) return { kept: uri, shown: URL.createObjectURL(file) }
    const kept = `${PREFIX}${crypto.randomUUID()}.${file.type.split('/')[1] || 'jpg'}`
    await (await caches.open(CACHE)).put(kept, new Response(file))
    return { kept, shown: uri }
  },
  async release(kept) {
    await (await caches.open(CACHE)).delete(kept)
  },
}
