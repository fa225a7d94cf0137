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
  addressOfCopy: (uri, extension) => (uri.startsWith(PREFIX) ? uri : `${PREFIX}${crypto.randomUUID()}.${extension}`),
  async copy(uri, to) {
    // Once "put" has begun, the browser finishes it even when the page goes.
    const [file, cache] = await Promise.all([fileAt(uri), caches.open(CACHE)])
    if (uri === to) return URL.createObjectURL(file)
    await cache.put(to, new Response(file))
    return uri
  },
  async release(copy) {
    await (await caches.open(CACHE)).delete(copy)
  },
}
