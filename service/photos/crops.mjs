// Makes the crops, thumbnails and avatars that the demo world shows, and writes their sizes into sizes.json.
// Run once after adding a picture:
//   npm install --no-save sharp @lobehub/fluent-emoji-3d@1.1.0 && node service/photos/crops.mjs
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'

const require = createRequire(join(process.cwd(), 'package.json'))
const sharp = require('sharp')
const here = import.meta.dirname
const emoji = join(process.cwd(), 'node_modules/@lobehub/fluent-emoji-3d/assets')

/** Where the subject of each picture is, as shares of its width and height: no crop cuts it off. */
const subjects = {
  autumn: [0.24, 0.78], boats: [0.45, 0.6], bridge: [0.67, 0.55], brushes: [0.45, 0.42], clock: [0.68, 0.38],
  cups: [0.45, 0.65], dandelions: [0.22, 0.36], dogs: [0.54, 0.34], dragonfly: [0.5, 0.4], drum: [0.42, 0.62],
  dusk: [0.5, 0.66], fig: [0.57, 0.55], forest: [0.3, 0.62], hummingbird: [0.5, 0.74], jetty: [0.5, 0.56],
  kite: [0.78, 0.34], leaf: [0.72, 0.5], milkyway: [0.6, 0.4], mist: [0.5, 0.7], moss: [0.68, 0.5],
  mountains: [0.62, 0.6], nuthatch: [0.42, 0.5], peaks: [0.6, 0.34], pier: [0.5, 0.42], rocket: [0.2, 0.55],
  roof: [0.5, 0.6], stream: [0.5, 0.6], sunrise: [0.5, 0.42], valley: [0.5, 0.4],
}

/** The first crop is the whole picture. Their width-to-height ratio, and how much of what fits they take. */
const crops = [
  { number: 2, ratio: 4 / 3, share: 0.86, flop: false },
  { number: 3, ratio: 4 / 5, share: 0.9, flop: true },
  { number: 4, ratio: 1, share: 0.7, flop: false },
]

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

for (const folder of ['crops', 'small']) rmSync(join(here, folder), { recursive: true, force: true })
for (const folder of ['crops', 'small', 'avatars', 'items']) mkdirSync(join(here, folder), { recursive: true })

/** The part of that size whose middle is as near to the subject as the picture's edges allow. */
const around = ([x, y], full, { width, height }) => ({
  width,
  height,
  left: Math.round(Math.min(Math.max(x * full.width - width / 2, 0), full.width - width)),
  top: Math.round(Math.min(Math.max(y * full.height - height / 2, 0), full.height - height)),
})

const sizes = {}
async function list(name, file, subject) {
  const { width, height } = await sharp(file).metadata()
  sizes[name] = [width, height]
  const side = Math.min(width, height)
  await sharp(file)
    .extract(around(subject, { width, height }, { width: side, height: side }))
    .resize(420)
    .webp({ quality: 60 })
    .toFile(join(here, 'small', `${name}.webp`))
}

for (const [name, subject] of Object.entries(subjects)) {
  const whole = join(here, `${name}.webp`)
  const full = await sharp(whole).metadata()
  await list(name, whole, subject)
  for (const { number, ratio, share, flop } of crops) {
    const width = Math.round(Math.min(full.width, full.height * ratio) * share)
    const area = around(subject, full, { width, height: Math.round(width / ratio) })
    const file = join(here, 'crops', `${name}-${number}.webp`)
    await sharp(whole).extract(area).flop(flop).webp({ quality: 70 }).toFile(file)
    const x = (subject[0] * full.width - area.left) / area.width
    await list(`${name}-${number}`, file, [flop ? 1 - x : x, (subject[1] * full.height - area.top) / area.height])
  }
}
const lines = Object.entries(sizes).map(([name, size]) => `  "${name}": [${size.join(', ')}]`)
writeFileSync(join(here, 'sizes.json'), `{\n${lines.join(',\n')}\n}\n`)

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
