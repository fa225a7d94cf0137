import type { IncomingMessage } from 'node:http'
import type { UploadedFile } from './routes.ts'

async function bytesOf(incoming: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of incoming) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks)
}

function readForm(content: Buffer, boundary: string) {
  const body: Record<string, unknown> = {}
  const files: UploadedFile[] = []
  const mark = Buffer.from(`\r\n--${boundary}`)
  const whole = Buffer.concat([Buffer.from('\r\n'), content])
  let start = whole.indexOf(mark)
  while (start >= 0) {
    const end = whole.indexOf(mark, start + mark.length)
    if (end < 0) break
    const part = whole.subarray(start + mark.length + 2, end)
    const split = part.indexOf('\r\n\r\n')
    const head = part.subarray(0, split).toString()
    const value = part.subarray(split + 4)
    const field = /[; ]name="([^"]*)"/i.exec(head)?.[1] ?? ''
    const name = /filename="([^"]*)"/i.exec(head)?.[1]
    const type = /^content-type: *([^\r\n]+)/im.exec(head)?.[1] ?? 'application/octet-stream'
    if (name === undefined) body[field] = value.toString()
    else files.push({ field, name, type, content: Buffer.from(value) })
    start = end
  }
  return { body, files }
}

/** Reads a JSON body, or the fields and files of a multipart form. Other bodies are ignored. */
export async function readBody(
  incoming: IncomingMessage,
): Promise<{ body: Record<string, unknown>; files: UploadedFile[] }> {
  const content = await bytesOf(incoming)
  const type = incoming.headers['content-type'] ?? ''
  const boundary = /boundary="?([^";]+)/.exec(type)?.[1]
  if (boundary) return readForm(content, boundary)
  if (!content.length || !type.includes('json')) return { body: {}, files: [] }
  try {
    return { body: JSON.parse(content.toString()), files: [] }
  } catch {
    return { body: {}, files: [] }
  }
}
