// Makes the crops and avatars that the demo world shows. Run once after adding a picture:
//   npm install --no-save sharp @lobehub/fluent-emoji-3d@1.1.0 && node service/photos/crops.mjs
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'

const require = createRequire(join(process.cwd(), 'package.json'))
const sharp = require('sharp')
const here = import.meta.dirname
const emoji = join(process.cwd(), 'node_modules/@lobehub/fluent-emoji-3d/assets')

/** Where each crop lies in its picture, as shares of width and height, and its own width-to-height ratio. */
const crops = [
  { number: 2, left: 0, top: 0.05, share: 0.78, ratio: 4 / 3, flop: false },
  { number: 3, left: 1, top: 0.5, share: 0.72, ratio: 4 / 5, flop: true },
  { number: 4, left: 0.45, top: 1, share: 0.62, ratio: 1, flop: true },
]

/** Crops with nothing on them. */
const empty = ['kite-2', 'kite-4', 'hummingbird-2']

const animals = {
  fox: '1f98a', panda: '1f43c', bear: '1f43b', koala: '1f428', tiger: '1f42f', lion: '1f981', cow: '1f42e',
  frog: '1f438', monkey: '1f435', penguin: '1f427', bird: '1f426', duck: '1f986', eagle: '1f985', owl: '1f989',
  wolf: '1f43a', horse: '1f434', unicorn: '1f984', bee: '1f41d', butterfly: '1f98b', turtle: '1f422',
  octopus: '1f419', whale: '1f433', dolphin: '1f42c', seal: '1f9ad', hedgehog: '1f994', raccoon: '1f99d',
  sloth: '1f9a5', flamingo: '1f9a9', giraffe: '1f992', mouse: '1f42d', rabbit: '1f430', cat: '1f431',
  mountain: '1f3d4-fe0f', coffee: '2615', camera: '1f4f7', palette: '1f3a8', herb: '1f33f', boat: '26f5',
}
const items = {
  clock: '23f0', ticket: '1f39f-fe0f', trophy: '1f3c6', medal: '1f947', star: '1f31f', gift: '1f381',
  book: '1f4da', backpack: '1f392', headphones: '1f3a7', flash: '1f4f8', fire: '1f525', gem: '1f48e',
}
const grounds = ['#ffd9c7', '#cfe8ff', '#d8f3dc', '#fff1b8', '#e5d9ff', '#ffd6e7', '#c8f0ee', '#e9ecd0']

for (const folder of ['medium', 'small', 'avatars', 'items']) mkdirSync(join(here, folder), { recursive: true })

for (const file of readdirSync(here).filter((name) => name.endsWith('.webp'))) {
  const name = file.replace('.webp', '')
  const write = async (number, picture) => {
    if (empty.includes(`${name}-${number}`)) return
    const bytes = await picture.toBuffer()
    const medium = await sharp(bytes).resize(700).webp({ quality: 64 }).toBuffer({ resolveWithObject: true })
    // The app reads a picture's size from its address.
    const { width, height } = medium.info
    writeFileSync(join(here, 'medium', `${name}-${number}_w${width}_h${height}_.webp`), medium.data)
    await sharp(bytes).resize(260, 260).webp({ quality: 66 }).toFile(join(here, 'small', `${name}-${number}.webp`))
  }
  const whole = join(here, file)
  const { width: fullWidth, height: fullHeight } = await sharp(whole).metadata()
  await write(1, sharp(whole))
  for (const { number, left, top, share, ratio, flop } of crops) {
    const width = Math.round(Math.min(fullWidth * share, fullHeight * share * ratio))
    const height = Math.round(width / ratio)
    const area = {
      left: Math.round((fullWidth - width) * left),
      top: Math.round((fullHeight - height) * top),
      width,
      height,
    }
    await write(number, sharp(whole).extract(area).flop(flop))
  }
}

for (const [index, [name, code]] of Object.entries(animals).entries()) {
  const face = await sharp(join(emoji, `${code}.webp`)).resize(126, 126).toBuffer()
  await sharp({ create: { width: 180, height: 180, channels: 3, background: grounds[index % grounds.length] } })
    .composite([{ input: face }])
    .webp({ quality: 80 })
    .toFile(join(here, 'avatars', `${name}.webp`))
}
for (const [name, code] of Object.entries(items)) {
  await sharp(join(emoji, `${code}.webp`)).resize(160, 160).webp({ quality: 80 }).toFile(join(here, 'items', `${name}.webp`))
}
