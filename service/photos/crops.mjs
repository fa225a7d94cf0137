// Makes the square thumbnails and the avatars of the demo world, shrinks pictures that are wider than any phone, and
// writes each picture's size, and its subject's distance from the left, into sizes.json.
// Run it after adding a picture:
//   npm install --no-save sharp @lobehub/fluent-emoji-3d@1.1.0 && node service/photos/crops.mjs
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'

const require = createRequire(join(process.cwd(), 'package.json'))
const sharp = require('sharp')
const here = import.meta.dirname
const emoji = join(process.cwd(), 'node_modules/@lobehub/fluent-emoji-3d/assets')

/** The position of each picture's subject, as shares of its width and height. The crops are centred on it. */
const subjects = {
  afterglow: [0.45, 0.55], aqueduct: [0.5, 0.42], archway: [0.5, 0.45], autumn: [0.24, 0.78], balloon: [0.5, 0.45],
  beach: [0.5, 0.7], bee: [0.28, 0.42], blossom: [0.57, 0.35], boats: [0.45, 0.6], books: [0.48, 0.55],
  bridge: [0.67, 0.55], brushes: [0.45, 0.42], bulb: [0.5, 0.4], citrus: [0.5, 0.5], clock: [0.68, 0.38],
  clouds: [0.55, 0.5], cocktail: [0.5, 0.55], coffee: [0.48, 0.45], colosseum: [0.4, 0.5], courtyard: [0.5, 0.5],
  crab: [0.48, 0.55], cups: [0.45, 0.65], dandelions: [0.22, 0.36], dewdrop: [0.4, 0.45], dogs: [0.54, 0.34],
  dragonfly: [0.5, 0.4], drum: [0.42, 0.62], dunes: [0.4, 0.55], dusk: [0.5, 0.66], festival: [0.62, 0.6],
  fig: [0.57, 0.55], forest: [0.3, 0.62], forgetmenots: [0.45, 0.45], gate: [0.5, 0.5], gears: [0.5, 0.5],
  giraffe: [0.75, 0.45], goat: [0.5, 0.5], grotto: [0.55, 0.65], guitar: [0.62, 0.5], hand: [0.7, 0.5],
  hedgehog: [0.6, 0.55], hens: [0.5, 0.5], hikers: [0.4, 0.7], hills: [0.5, 0.6], horse: [0.42, 0.5],
  house: [0.55, 0.5], hummingbird: [0.5, 0.74], jellyfish: [0.45, 0.55], jetty: [0.5, 0.56], kingfisher: [0.45, 0.45],
  kite: [0.78, 0.34], kitten: [0.5, 0.45], ladybird: [0.66, 0.42], leaf: [0.72, 0.5], lighthouse: [0.5, 0.35],
  marigold: [0.75, 0.5], meadow: [0.52, 0.38], milkyway: [0.6, 0.4], mist: [0.5, 0.7], moss: [0.68, 0.5],
  mountains: [0.62, 0.6], mudstone: [0.5, 0.5], nuthatch: [0.42, 0.5], orchestra: [0.5, 0.55], otter: [0.45, 0.5],
  owl: [0.65, 0.45], pancakes: [0.4, 0.45], peaks: [0.6, 0.34], pebbles: [0.5, 0.6], pencils: [0.5, 0.5],
  penguin: [0.5, 0.45], petra: [0.52, 0.5], pier: [0.5, 0.42], plantation: [0.45, 0.6], ramparts: [0.55, 0.4],
  road: [0.4, 0.6], rocket: [0.2, 0.55], roof: [0.5, 0.6], rooftops: [0.8, 0.5], skyline: [0.62, 0.5],
  spiral: [0.45, 0.45], splash: [0.7, 0.55], squirrel: [0.48, 0.4], stream: [0.5, 0.6], stroll: [0.5, 0.55],
  sunrise: [0.5, 0.42], sushi: [0.55, 0.65], suspension: [0.38, 0.45], swans: [0.5, 0.5], temple: [0.5, 0.5],
  tiger: [0.45, 0.42], tower: [0.4, 0.45], tree: [0.6, 0.4], trestle: [0.55, 0.65], valley: [0.5, 0.4],
  village: [0.62, 0.45], wave: [0.5, 0.5], windows: [0.5, 0.5],
}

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

for (const folder of ['small', 'avatars', 'items']) mkdirSync(join(here, folder), { recursive: true })

/** A crop of this size, centred on the subject as far as the picture's edges allow. */
const around = ([x, y], full, { width, height }) => ({
  width,
  height,
  left: Math.round(Math.min(Math.max(x * full.width - width / 2, 0), full.width - width)),
  top: Math.round(Math.min(Math.max(y * full.height - height / 2, 0), full.height - height)),
})

/** As many pixels as the widest phones have. */
const WIDTH = 1080

const sizes = []
for (const [name, subject] of Object.entries(subjects)) {
  const file = join(here, `${name}.webp`)
  let picture = readFileSync(file)
  if ((await sharp(picture).metadata()).width > WIDTH) {
    picture = await sharp(picture).resize(WIDTH).webp({ quality: 75 }).toBuffer()
    writeFileSync(file, picture)
  }
  const { width, height } = await sharp(picture).metadata()
  sizes.push(`  "${name}": [${width}, ${height}, ${subject[0]}]`)
  const side = Math.min(width, height)
  await sharp(picture)
    .extract(around(subject, { width, height }, { width: side, height: side }))
    .resize(420)
    .webp({ quality: 60 })
    .toFile(join(here, 'small', `${name}.webp`))
}
writeFileSync(join(here, 'sizes.json'), `{\n${sizes.join(',\n')}\n}\n`)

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
