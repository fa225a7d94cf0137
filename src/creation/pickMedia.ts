import { showWait } from '@/core/showWait'
import { pickFile, pickFiles } from '@/navigation/pickFile'
import { files } from '@/platform/files'
import { pictures } from '@/platform/pictures'

/** In pixels. Photos with a longer side are shrunk. */
const MAX_SIDE = 1024

async function shrink(uri: string) {
  const shrunk = await showWait(pictures.fit(uri, MAX_SIDE, 0.9))
  files.remove(uri).catch(() => {}) // if this fails, the system cleans up
  return shrunk
}

/** Lets the user pick a photo. Returns it with its size in pixels, or null if none was picked or it can't be used. */
export async function pickCover() {
  try {
    const photo = await pickFile('photo', 'library')
    if (!photo) return null
    const path = await shrink(photo.uri)
    return { path, ...(await pictures.measure(path)) }
  } catch {
    return null
  }
}

/** Lets the user pick photos and videos, and keeps their order. Returns none of them if one can't be used. */
export async function pickStories() {
  try {
    const picked = await pickFiles()
    return await Promise.all(
      picked.map(async ({ uri, isVideo }) => ({ url: isVideo ? uri : await shrink(uri), isVideo })),
    )
  } catch {
    return []
  }
}
