import { showWait } from '@/core/showWait'
import { pickFile, pickFiles } from '@/navigation/pickFile'
import { files } from '@/platform/files'
import { pictures } from '@/platform/pictures'

/** Pixels: no side of a photo is sent longer. */
const MAX_SIDE = 1024

async function shrink(uri: string) {
  const shrunk = await showWait(pictures.fit(uri, MAX_SIDE, 0.9))
  files.remove(uri).catch(() => {}) // the system clears it some day
  return shrunk
}

/** A photo from the library with its size in pixels; null when none is picked that can be used. */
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

/** Photos and videos from the library, in the order in which they are picked; none when one can't be used. */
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
