import { readFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize, sep } from 'node:path'
import { folder } from './folder.ts'
import type { World } from './world/world.ts'

const types: Record<string, string> = {
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.mp4': 'video/mp4',
}

const photos = join(folder, 'photos')

async function load(path: string, world: World) {
  if (path.startsWith('/uploads/')) return world.uploads.get(path.slice('/uploads/'.length)) ?? null
  const name = path.replace(/^\/public\/uploads\/images\//, '/photos/images/')
  if (!name.startsWith('/photos/')) return null
  const unsized = name.slice('/photos/'.length).replace(/_w\d+_h\d+_\.webp$/, '.webp')
  const file = normalize(join(photos, decodeURIComponent(unsized)))
  if (!file.startsWith(photos + sep)) return null
  const content = await readFile(file).catch(() => null)
  return content && { content, type: types[extname(file)] ?? 'application/octet-stream' }
}

/** Sends a picture or video of the demo world or of a user. Returns false if the path names neither. */
export async function sendPicture(path: string, incoming: IncomingMessage, response: ServerResponse, world: World) {
  const picture = await load(path, world)
  if (!picture) return false
  const { content, type } = picture
  const headers = {
    'Content-Type': type,
    'Cache-Control': 'public, max-age=31536000, immutable',
    'Access-Control-Allow-Origin': '*',
    'Accept-Ranges': 'bytes',
  }
  // Browsers request videos in parts.
  const range = /^bytes=(\d+)-(\d*)$/.exec(incoming.headers.range ?? '')
  const start = Number(range?.[1] ?? 0)
  if (range && start < content.length) {
    const end = Math.min(Number(range[2] || content.length - 1), content.length - 1)
    const place = { 'Content-Range': `bytes ${start}-${end}/${content.length}`, 'Content-Length': end - start + 1 }
    response.writeHead(206, { ...headers, ...place })
    response.end(content.subarray(start, end + 1))
  } else {
    response.writeHead(200, { ...headers, 'Content-Length': content.length })
    response.end(content)
  }
  return true
}
