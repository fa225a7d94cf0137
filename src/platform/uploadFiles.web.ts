import type { UploadFiles } from './uploadFiles.types'

const CACHE = 'uploadFiles'
const PREFIX = '/kept-uploads/'
/** After its upload, another tab needs up to this long to store the result where this one can read it. */
const OUTCOME_MS = 500
const DAY = 24 * 60 * 60 * 1000

/** The content of a picked or kept file. Rejects if the file is gone. */
export async function fileAt(uri: string): Promise<Blob> {
  // Kept files are only in the cache. The server doesn't know their addresses, and might answer with some page.
  const found = uri.startsWith(PREFIX) ? await (await caches.open(CACHE)).match(uri) : await fetch(uri)
  if (!found?.ok) throw new Error('The file is gone')
  return found.blob()
}

export const uploadFiles: UploadFiles = {
  async keep(uri) {
    const file = await fileAt(uri)
    const kept = `${PREFIX}${Date.now()}.${Math.random().toString(36).slice(2)}.${file.type.startsWith('video') ? 'mp4' : 'jpg'}`
    try {
      await (await caches.open(CACHE)).put(kept, new Response(file))
      return kept
    } catch {
      return URL.createObjectURL(file) // no space, or nothing may be stored: valid while the page is open
    }
  },
  isLasting: (kept) => kept.startsWith(PREFIX),
  isShared: true,
  isOld: (kept) => Date.now() - Number.parseInt(kept.slice(PREFIX.length), 10) > DAY,
  isGone: async (kept) => kept.startsWith(PREFIX) && !(await (await caches.open(CACHE)).match(kept)),
  addressToShow: async (kept) => URL.createObjectURL(await fileAt(kept)),
  async whenFree(kept, send) {
    const { locks }: Partial<Navigator> = navigator
    if (!locks) return send(false)
    const sent = await locks.request(kept, { ifAvailable: true }, async (lock) => lock && { result: await send(false) })
    if (sent) return sent.result
    return locks.request(kept, async () => {
      await new Promise((resolve) => setTimeout(resolve, OUTCOME_MS))
      return send(true)
    })
  },
  async release(kept) {
    if (!kept.startsWith(PREFIX)) return URL.revokeObjectURL(kept)
    const cache = await caches.open(CACHE).catch(() => null)
    await cache?.delete(kept)
  },
  releaseSent: (kept) => uploadFiles.release(kept), // the address from `addressToShow` stays valid
  async releaseOthers(kept) {
    const cache = await caches.open(CACHE)
    for (const { url } of await cache.keys()) {
      const address = new URL(url).pathname
      // Newer copies may belong to another tab that is about to send them.
      if (!kept.includes(address) && uploadFiles.isOld(address)) cache.delete(url)
    }
  },
}
