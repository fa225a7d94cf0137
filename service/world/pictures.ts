import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { folder } from '../folder.ts'

/** A placeholder for this service's own address. It is replaced when an answer is sent. */
export const SERVICE = '{service}'

export interface Picture {
  width: number
  height: number
  /** The subject's distance from the left, as a share of the width. */
  middle: number
  /** A square, for grids. */
  small: string
  medium: string
}

const sizes: Record<string, [width: number, height: number, middle: number]> = JSON.parse(
  readFileSync(join(folder, 'photos/sizes.json'), 'utf8'),
)

export function pictureOf(subject: string): Picture {
  const size = Object.hasOwn(sizes, subject) && sizes[subject]
  if (!size) throw new Error(`No picture of "${subject}" in service/photos`)
  const [width, height, middle] = size
  // The app reads a picture's size from its address.
  const medium = `${SERVICE}/photos/${subject}_w${width}_h${height}_.webp`
  return { width, height, middle, small: `${SERVICE}/photos/small/${subject}.webp`, medium }
}

const clips = new Map(
  globSync('*.mp4', { cwd: join(folder, 'photos/clips') }).map((file) => {
    const [, subject = '', width, height] = /^(\w+?)_w(\d+)_h(\d+)_/.exec(file) ?? []
    const url = `${SERVICE}/photos/clips/${file}`
    const beginning = `${SERVICE}/photos/clips/${subject}.webp`
    return [subject, { url, width: Number(width), height: Number(height), small: beginning, medium: beginning }]
  }),
)

/** The short video of a subject, and its first frame as a picture. */
export function clipOf(subject: string) {
  const clip = clips.get(subject)
  if (!clip) throw new Error(`No video of "${subject}" in service/photos/clips`)
  return clip
}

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
