import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { folder } from '../folder.ts'

/** Stands in addresses for this service's own; it is filled in when a reply leaves. */
export const SERVICE = '{service}'

export interface Picture {
  /** What is on it: "forest". */
  subject: string
  width: number
  height: number
  small: string
  medium: string
}

/** Every crop in `photos/medium`, where "forest-2_w700_h525_.webp" is the second one of forest.webp. */
export const pictures: Picture[] = readdirSync(join(folder, 'photos/medium'))
  .sort()
  .flatMap((file) => {
    const [, crop, subject, width, height] = /^((\w+)-\d)_w(\d+)_h(\d+)_/.exec(file) ?? []
    if (!crop || !subject) return []
    return {
      subject,
      width: Number(width),
      height: Number(height),
      small: `${SERVICE}/photos/small/${crop}.webp`,
      medium: `${SERVICE}/photos/medium/${file}`,
    }
  })

/** A subject's crop, counted from 1, the whole picture. */
export function pictureOf(subject: string, crop = 1): Picture {
  const crops = pictures.filter((picture) => picture.subject === subject)
  const picture = crops[(crop - 1) % crops.length]
  if (!picture) throw new Error(`No picture of "${subject}" in service/photos`)
  return picture
}

export const avatar = (animal: string) => `${SERVICE}/photos/avatars/${animal}.webp`
export const item = (name: string) => `${SERVICE}/photos/items/${name}.webp`
