import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { folder } from '../folder.ts'

/** Stands in addresses for this service's own; it is filled in when a reply leaves. */
export const SERVICE = '{service}'

export interface Picture {
  /** What is on it: "forest". */
  subject: string
  width: number
  height: number
  /** A square, for grids. */
  small: string
  medium: string
}

const sizes: Record<string, [width: number, height: number]> = JSON.parse(
  readFileSync(join(folder, 'photos/sizes.json'), 'utf8'),
)

/** Whole pictures and their crops: "forest", "forest-2" … */
export const pictures = Object.entries(sizes).map(([name, [width, height]]): Picture => {
  const [subject = '', crop] = name.split('-')
  // The app reads a picture's size from its address.
  const file = `${crop ? 'crops/' : ''}${name}_w${width}_h${height}_.webp`
  const small = `${SERVICE}/photos/small/${name}.webp`
  return { subject, width, height, small, medium: `${SERVICE}/photos/${file}` }
})

/** A subject's picture: 1 is the whole of it, 2 to 4 are crops. */
export function pictureOf(subject: string, crop = 1): Picture {
  const picture = pictures.filter((candidate) => candidate.subject === subject)[crop - 1]
  if (!picture) throw new Error(`No picture ${crop} of "${subject}" in service/photos`)
  return picture
}

const clips = new Map(
  globSync('*.mp4', { cwd: join(folder, 'photos/clips') }).map((file) => {
    const [, subject = '', width, height] = /^(\w+?)_w(\d+)_h(\d+)_/.exec(file) ?? []
    const url = `${SERVICE}/photos/clips/${file}`
    const beginning = `${SERVICE}/photos/clips/${subject}.webp`
    return [subject, { url, width: Number(width), height: Number(height), small: beginning, medium: beginning }]
  }),
)

/** The short video of a subject, and the picture that it begins with. */
export const clipOf = (subject: string) => clips.get(subject)

/** "_w600_h800_" for a JPEG file; null for any other. The app reads a picture's size from its address. */
export function sizeMarkOf(jpeg: Buffer) {
  let at = 2
  while (at + 9 < jpeg.length && jpeg[at] === 0xff) {
    const marker = jpeg.readUInt16BE(at)
    if (marker >= 0xffc0 && marker <= 0xffc2) return `_w${jpeg.readUInt16BE(at + 7)}_h${jpeg.readUInt16BE(at + 5)}_`
    at += 2 + jpeg.readUInt16BE(at + 2)
  }
  return null
}

export function sizeIn(address: string) {
  const [, width, height] = /_w(\d+)_h(\d+)_/.exec(address) ?? []
  return { width: width ? Number(width) : null, height: height ? Number(height) : null }
}

export const avatar = (animal: string) => `${SERVICE}/photos/avatars/${animal}.webp`
export const item = (name: string) => `${SERVICE}/photos/items/${name}.webp`
