// Draws the app's pictures: small ones here, the remote ones into the local service's folder. After a change:
//   npm install --no-save @lobehub/fluent-emoji-3d@1.1.0 && node src/assets/make-pictures.mjs [name …]
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { chromium } from '@playwright/test'
import { mark as markPath } from './icons/outlines.mjs'

const here = import.meta.dirname
const modules = join(here, '../../node_modules')
const remote = join(here, '../../service/photos/images')
const emojiFolder = process.env.EMOJI_FOLDER ?? join(modules, '@lobehub/fluent-emoji-3d/assets')
const only = process.argv.slice(2)

// Parts

const teal = 'linear-gradient(135deg, #69e8de, #22d6c4)'
const accent = 'linear-gradient(135deg, #007fff, #00ff9e)'
const sky = 'linear-gradient(160deg, #219ff4, #22d6c4)'
const violet = 'linear-gradient(135deg, #933cd4, #c56fec)'
const sun = 'linear-gradient(135deg, #ff9300, #fcb773)'

const data = (type, file) => `data:${type};base64,${readFileSync(file).toString('base64')}`
const at = (x, y, w, h = w) => `position:absolute;left:${x}px;top:${y}px;width:${w}px;height:${h}px;`
const box = (x, y, w, h, style = '', inside = '') => `<div style="${at(x, y, w, h)}${style}">${inside}</div>`
const disc = (x, y, size, style, inside = '') => box(x, y, size, size, `border-radius:50%;${style}`, inside)

const emojiAddress = (code) => {
  const file = [`${code}.webp`, `${code}-fe0f.webp`].map((name) => join(emojiFolder, name)).find(existsSync)
  return data('image/webp', file)
}
const emoji = (code, x, y, size, { turn = 0, filter = '', style = '' } = {}) =>
  `<img src="${emojiAddress(code)}" style="${at(x, y, size)}transform:rotate(${turn}deg);filter:${filter};${style}">`
const shadow = 'drop-shadow(0 10px 14px rgba(27,28,34,.22))'

/** A dark 3D figure in the colours of a gradient. */
const tinted = (code, x, y, size, gradient) => {
  const mask = `-webkit-mask:url(${emojiAddress(code)}) 0 0/100% 100%;`
  const light = `<img src="${emojiAddress(code)}" style="${at(0, 0, size)}mix-blend-mode:screen;filter:brightness(1.9)">`
  return box(x, y, size, size, `${mask}background:${gradient};isolation:isolate;`, light)
}

const outline = (name, x, y, size, color, weight = 'fill') => {
  const file = weight === 'regular' ? name : `${name}-${weight}`
  const svg = readFileSync(join(modules, `@phosphor-icons/core/assets/${weight}/${file}.svg`), 'utf8')
  return svg.replace('<svg', `<svg style="${at(x, y, size)}color:${color}"`)
}
const mark = (x, y, size, color = '#fff', style = '') =>
  `<svg viewBox="0 0 256 256" style="${at(x, y, size)}${style}"><path fill="${color}" d="${markPath()}"/></svg>`

const spark = (x, y, size, color = '#fff', style = '') =>
  `<svg viewBox="-50 -50 100 100" style="${at(x, y, size)}${style}"><path fill="${color}" d="M0-50C9-9 9-9 50 0 9 9 9 9 0 50-9 9-9 9-50 0-9-9-9-9 0-50z"/></svg>`

/** The two coins: an edge, a face and an embossed sign. */
const coin = (size, [light, base, dark], sign) =>
  disc(0, 0, size, `background:linear-gradient(145deg,${light},${dark});`) +
  disc(size * 0.07, size * 0.07, size * 0.86, `background:linear-gradient(145deg,${base},${light});box-shadow:inset 0 ${size / 40}px ${size / 24}px ${dark}`) +
  sign(size * 0.22, size * 0.22, size * 0.56, '#fff', `filter:drop-shadow(0 ${size / 50}px ${size / 70}px ${dark})`)

/** A level's badge: the same shield in five materials. */
const level = (light, base, dark) => {
  const shape = 'M80 6 138 36q8 4 8 13v62q0 9-8 13L80 154 22 124q-8-4-8-13V49q0-9 8-13z'
  return `<svg viewBox="0 0 160 160" style="${at(0, 0, 160)}"><defs>
    <linearGradient id="a" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
    <linearGradient id="b" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${base}"/><stop offset=".5" stop-color="${light}"/><stop offset="1" stop-color="${base}"/></linearGradient></defs>
    <path fill="url(#a)" stroke="url(#a)" stroke-width="8" stroke-linejoin="round" d="${shape}"/>
    <path fill="url(#b)" transform="translate(80 80) scale(.8) translate(-80 -80)" d="${shape}"/></svg>` +
    spark(42, 42, 76, '#fff', `filter:drop-shadow(0 3px 3px ${dark})`)
}

const rosette = (gradient, ribbon, inside) =>
  box(44, 94, 28, 74, `background:${ribbon};transform:rotate(16deg);border-radius:4px;`) +
  box(88, 94, 28, 74, `background:${ribbon};transform:rotate(-16deg);border-radius:4px;`) +
  [0, 30, 60].map((turn) => box(28, 14, 104, 104, `background:${gradient};border-radius:22px;transform:rotate(${turn}deg);`)).join('') +
  disc(30, 16, 100, 'background:rgba(255,255,255,.25);') + inside

const label = (text, x, y, w, size, color = '#fff', weight = 700) =>
  box(x, y, w, size * 1.1, `font:${weight} ${size}px/1.1 Figtree;color:${color};text-align:center;`, text)

const network = (background, glyph) => disc(0, 0, 96, `background:${background};`) + outline(glyph, 15, 15, 66, '#fff')
/** Only the letter: the icon of the outlines includes a disc. */
const letterF = (x, y, size) =>
  `<svg viewBox="0 0 256 256" style="${at(x, y, size)}"><path fill="#fff" d="M109 256v-94H74v-40h35V92c0-36 21-55 53-55 12 0 22 1 30 2v35h-20c-17 0-22 9-22 22v26h40l-6 40h-34v94z"/></svg>`
const facebook = disc(0, 0, 96, 'background:#1877f2;overflow:hidden;', letterF(5, 12, 84))
const instagram = 'linear-gradient(45deg,#fcb045,#fa5152 50%,#853ab5)'
const double = (background, sign) =>
  box(0, 0, 136, 68, `border-radius:34px;background:${background};overflow:hidden;`, label('2×', 6, 13, 66, 38) + sign)

/** A printed photo. */
const print = (code, x, y, size, turn = 0) =>
  box(x, y, size, size * 1.12, `background:#fff;border-radius:${size * 0.07}px;transform:rotate(${turn}deg);box-shadow:0 ${size * 0.05}px ${size * 0.12}px rgba(27,28,34,.25);`,
    `<img src="${emojiAddress(code)}" style="${at(size * 0.04, size * 0.04, size * 0.92)}">`)

/** An empty print, for a photo that doesn't exist yet. */
const blank = (x, y, size, turn = 0, sign = 'image') =>
  box(x, y, size, size * 1.1, `background:#fff;border-radius:${size * 0.08}px;transform:rotate(${turn}deg);box-shadow:0 ${size * 0.04}px ${size * 0.1}px rgba(27,28,34,.18);`,
    box(size * 0.08, size * 0.08, size * 0.84, size * 0.84, `border:${size * 0.02}px dashed #c2c8d6;border-radius:${size * 0.06}px;box-sizing:border-box;`, outline(sign, size * 0.23, size * 0.21, size * 0.36, '#d6d9e5')))

const card = (x, y, w, h, inside, style = '') =>
  box(x, y, w, h, `background:#fff;border-radius:36px;box-shadow:0 24px 48px rgba(27,28,34,.18);${style}`, inside)
const line = (x, y, w, color = '#e6e8f0', h = 22) => box(x, y, w, h, `border-radius:${h}px;background:${color};`)

/** The background of an onboarding page: 1050 × 1110, full width on the phone. */
const stage = (gradient, inside) =>
  box(75, 60, 900, 960, `background:${gradient};border-radius:46% 54% 48% 52% / 50% 46% 54% 50%;`) +
  disc(110, 90, 70, `background:${gradient};opacity:.35;`) + disc(905, 860, 110, `background:${gradient};opacity:.3;`) +
  inside
const face = (code, x, y, size, ring) => disc(x, y, size, `background:#fff;box-shadow:0 0 0 ${size * 0.05}px ${ring},0 18px 30px rgba(27,28,34,.2);`) + emoji(code, x + size * 0.12, y + size * 0.12, size * 0.76)

const task = (y, code, color) => card(0, y, 560, 170, box(22, 22, 126, 126, `border-radius:24px;background:${color};`, emoji(code, 13, 13, 100)) + line(176, 44, 300) + line(176, 90, 200, '#f4f5f8'), 'position:absolute;')
const step = (y, done) => disc(50, y, 58, `background:${done ? '#21ba14' : '#e6e8f0'};`, done ? outline('check', 11, 11, 36, '#fff', 'bold') : '') + line(136, y + 4, 330) + line(136, y + 36, 210, '#f4f5f8', 16)

// Pictures: [width, height, drawing]

const pictures = {
  placeholder: [360, 360, box(0, 0, 360, 360, 'background:linear-gradient(160deg,#f4f5f8,#e6e8f0);') + mark(115, 115, 130, '#fff')],
  Zurozudoderuv: [270, 270, disc(15, 20, 240, 'background:#e6f8f6;') + blank(40, 34, 130, -10) + blank(112, 48, 130, 8) + emoji('1f4f7', 72, 134, 124, { filter: shadow }) + spark(222, 20, 34, '#22d6c4') + spark(20, 170, 22, '#69e8de')],
  No_photo: [400, 400, disc(25, 25, 350, 'background:#e6f8f6;') + blank(92, 70, 200, -6) + emoji('1f634', 180, 196, 170, { filter: shadow }) + spark(316, 52, 44, '#22d6c4')],
  raccolta_foto: [336, 252, print('1f304', 22, 44, 140, -12) + print('1f3de', 174, 44, 140, 12) + print('1f33b', 94, 26, 148) + emoji('1f4f8', 122, 148, 100, { filter: shadow })],

  'qvt-color': [168, 168, coin(168, ['#69e8de', '#22d6c4', '#0f9f93'], mark)],
  'credits-color': [168, 168, coin(168, ['#ffe27a', '#ffc400', '#e08a00'], spark)],
  'star-color': [168, 168, emoji('2b50', 0, 0, 168)],
  'star-grey': [168, 168, emoji('2b50', 0, 0, 168, { filter: 'grayscale(1) brightness(1.05) opacity(.6)' })],
  quality: [96, 96, emoji('1f3c5', 0, 0, 96, { filter: 'grayscale(1) brightness(1.15)' })],
  quality5: [96, 96, emoji('1f3c5', 0, 0, 96)],
  status: [64, 64, outline('star', 2, 2, 60, '#848da0')],
  follower: [64, 64, outline('users', 0, 0, 64, '#848da0')],
  level_wood: [160, 160, level('#fbf8f3', '#e0d7ca', '#a2937f')],
  level_bronze: [160, 160, level('#ffd0a6', '#f2a871', '#b8693a')],
  level_silver: [160, 160, level('#f1f4f8', '#c7ced6', '#8a95a5')],
  level_gold: [160, 160, level('#fff0b3', '#ffd469', '#d9940f')],
  level_platinum: [160, 160, level('#e3f5ff', '#a8daff', '#4f93d6')],
  'badge-top-10': [160, 174, rosette(sun, '#f42757', label('TOP', 28, 32, 104, 22) + label('10', 28, 52, 104, 44))],
  'badge-top-100': [160, 174, rosette(sky, '#007fff', label('TOP', 28, 34, 104, 22) + label('100', 28, 55, 104, 38))],
  'badge-stelline': [160, 174, rosette(violet, '#5e16cc', emoji('2b50', 42, 24, 76))],
  No_campaign_photo: [210, 210, emoji('1f5bc', 25, 25, 160, { filter: shadow }) + emoji('23f3', 120, 112, 84, { turn: 10, filter: shadow })],
  No_campaign_video: [210, 210, emoji('1f3ac', 25, 25, 160, { filter: shadow }) + emoji('23f3', 120, 112, 84, { turn: 10, filter: shadow })],
  post_placeholder: [210, 210, emoji('1f4ac', 20, 20, 165, { filter: shadow }) + emoji('270f', 118, 110, 88, { turn: 6, filter: shadow })],
  'heart-fill': [72, 72, outline('heart', 0, 0, 72, '#f42757')],
  'heart-empty': [72, 72, outline('heart', 0, 0, 72, '#848da0', 'regular')],
  rank: [256, 256, emoji('1f3c6', 0, 0, 256)],

  anonymous: [96, 96, disc(0, 0, 96, `background:linear-gradient(135deg,#9caaff,#8383ff);`) + outline('mask-happy', 16, 16, 64, '#fff')],
  logo_quelvor_small: [96, 96, disc(0, 0, 96, `background:${teal};`) + mark(20, 20, 56)],
  ic_facebook: [96, 96, facebook],
  ic_instagram: [96, 96, network(instagram, 'instagram-logo')],
  TikTok: [96, 96, network('#000', 'tiktok-logo')],
  FB_2x: [136, 68, double('#1877f2', letterF(68, 10, 58))],
  IG_2x: [136, 68, double(instagram, outline('instagram-logo', 72, 8, 52, '#fff'))],
  SP_circle: [96, 96, disc(0, 0, 96, `background:${violet};`) + outline('lightning', 16, 16, 64, '#fff')],

  chat_icon_communications: [96, 96, emoji('1f4e2', 0, 0, 96)],
  chat_icon_campaigns: [96, 96, emoji('1f4f8', 0, 0, 96)],
  chat_icon_followers: [96, 96, tinted('1f465', 0, 0, 96, sky)],
  'campagna-in-approvazione': [168, 168, emoji('23f3', 0, 0, 168)],
  'sfida-in-approvazione': [168, 168, emoji('1f3af', 0, 0, 140) + emoji('23f3', 62, 56, 108, { turn: 10 })],
  prenota_posto: [72, 72, emoji('1f39f', 0, 0, 72)],
  ghiaccio: [256, 256, emoji('1f9ca', 0, 0, 256)],
  warning: [200, 200, emoji('26a0', 0, 0, 200)],
  search: [200, 200, emoji('1f50d', 0, 0, 200)],
  server_error: [112, 112, emoji('1f4e1', 0, 0, 112)],
  server_time: [112, 112, emoji('23f1', 0, 0, 112)],
  match_report: [112, 112, emoji('1f6a9', 0, 0, 112)],
  'locker-statico': [240, 240, emoji('1f512', 0, 0, 240)],

  Vote: [256, 256, emoji('1f44d', 0, 0, 256)],
  'swipe-up': [256, 256, emoji('1f446', 28, 44, 200) + outline('arrow-up', 150, 4, 84, '#22d6c4', 'bold')],
  'Swipe-left': [256, 256, emoji('1f448', 44, 40, 200) + outline('arrow-left', 4, 12, 84, '#22d6c4', 'bold')],
  'double-tap': [256, 256, disc(36, 8, 112, 'box-sizing:border-box;border:8px solid #69e8de;') + disc(58, 30, 68, 'background:#22d6c4;') + emoji('1f446', 36, 52, 200)],
  Skip_new: [256, 256, disc(8, 8, 240, `background:${sky};`) + outline('skip-forward', 62, 62, 132, '#fff')],
  Piu_tutorial: [256, 256, disc(8, 8, 240, `background:${sky};`) + outline('plus', 62, 62, 132, '#fff', 'bold')],
  // Shown on white and on a gradient.
  'invite-friend': [450, 279, print('1f98a', 40, 44, 170, -9) + print('1f43c', 240, 44, 170, 9) + emoji('1f48c', 150, 120, 150, { turn: -4, filter: shadow }) + spark(206, 8, 44, '#ffc400') + spark(6, 10, 30, '#22d6c4') + spark(412, 232, 32, '#933cd4')],
  Good_job: [256, 256, emoji('1f389', 0, 0, 256)],
  // Shown behind white texts.
  socialscore_img2x: [636, 240, box(0, 0, 636, 240, 'background:linear-gradient(135deg, #7a2bbd, #a24fd6);') + [0, 1, 2, 3, 4].map((i) => box(330 + i * 58, 200 - i * 26, 42, 80 + i * 26, 'border-radius:12px;background:#ffffff1f;')).join('') + emoji('1f3c6', 530, 140, 88, { filter: shadow })],
}

/** Onboarding pages. They contain no words, so that one drawing works for every language. */
const boarding = {
  1: stage(sky, box(210, 210, 560, 640, 'transform:rotate(-5deg);', task(0, '1f304', '#fff1e0') + task(200, '1f436', '#e6f8f6') + task(400, '1f3a8', '#efe6fb')) + emoji('1f4f8', 560, 620, 380, { turn: 8, filter: shadow }) + spark(800, 250, 70) + spark(290, 850, 60)),
  2: stage(accent, card(160, 190, 520, 420, step(56, true) + step(166, true) + step(276, false), 'transform:rotate(-4deg);') + print('1f33b', 520, 420, 350, 7) + emoji('1f933', 190, 560, 400, { filter: shadow }) + spark(730, 220, 90)),
  3: stage(violet, box(165, 660, 240, 220, 'border-radius:32px 0 0 0;background:#ffffff88;', label('2', 0, 50, 240, 110)) + box(405, 560, 240, 320, 'border-radius:32px 32px 0 0;background:#ffffffcc;', label('1', 0, 60, 240, 150, '#933cd4')) + box(645, 710, 240, 170, 'border-radius:0 32px 0 0;background:#ffffff66;', label('3', 0, 30, 240, 100)) + face('1f43c', 195, 460, 180, '#c7ced6') + face('1f98a', 415, 320, 220, '#ffd469') + face('1f436', 680, 515, 170, '#f2a871') + emoji('1f451', 435, 170, 180, { filter: shadow }) + emoji('2b50', 160, 240, 120, { turn: -14, filter: shadow }) + emoji('2b50', 780, 260, 150, { turn: 12, filter: shadow })),
  4: stage(sun, card(190, 564, 640, 296, face('1f98a', 50, 70, 150, '#22d6c4') + line(250, 90, 320) + line(250, 140, 320, '#e6e8f0', 30) + line(250, 140, 240, 'linear-gradient(90deg,#007fff,#00ff9e)', 30) + line(250, 200, 180, '#f4f5f8')) + emoji('1f680', 300, 110, 480, { filter: shadow }) + emoji('1f381', 700, 730, 230, { turn: 8, filter: shadow }) + emoji('1f4e2', 100, 380, 220, { turn: -10, filter: shadow }) + box(130, 800, 168, 168, 'filter:' + shadow, coin(168, ['#ffe27a', '#ffc400', '#e08a00'], spark)) + spark(800, 260, 90)),
}

/** The kinds of social score. The last one is for a coloured background. */
const scores = {
  score_social: [96, 96, disc(0, 0, 96, 'background:linear-gradient(135deg,#5a15c3,#933cd4);') + outline('lightning', 16, 16, 64, '#fff')],
  score_quelvor: [96, 96, disc(0, 0, 96, `background:${teal};`) + mark(20, 20, 56)],
  score_instagram: [96, 96, network(instagram, 'instagram-logo')],
  score_facebook: [96, 96, facebook],
  score_tiktok: [96, 96, network('#000', 'tiktok-logo')],
  tiktok_white: [96, 96, outline('tiktok-logo', 0, 0, 96, '#fff')],
}
Object.assign(pictures, scores)
for (const [page, drawing] of Object.entries(boarding)) pictures[`boarding_${page}`] = [1050, 1080, drawing]

const home = (name) => (name.startsWith('boarding') || name in scores ? remote : here)

// Animations: [width, height, frames, milliseconds per frame, function that draws the moment t from 0 to 1]

const swing = (t, from, to) => Math.min(1, Math.max(0, (t - from) / (to - from)))
const bounce = (k) => (k === 0 ? 0 : k === 1 ? 1 : 1 - Math.exp(-6 * k) * Math.cos(9 * k))
const pop = (k, x, y, w, h, inside) => box(x, y, w, h, `transform:scale(${bounce(k).toFixed(3)});`, inside)

const gathering = (codes, device) => (t) => {
  const away = swing(t, 0.88, 1)
  return box(0, 0, 640, 364, `opacity:${1 - away};`,
    codes.map((code, i) => pop(swing(t, i * 0.08, 0.2 + i * 0.08), [70, 400, 150, 320, 235][i], [96, 96, 70, 70, 84][i], 170, 190, print(code, 0, 0, 170, [-14, 14, -7, 7, 0][i]))).join('') +
    emoji(device, 252, 222, 136, { filter: shadow }))
}

const glint = (x, y, size) => spark(x - size / 2, y - size / 2, size)

const animations = {
  logo_anim: [300, 300, 30, 60, (t) => disc(30, 30, 240, `background:${teal};transform:scale(${0.96 + 0.04 * Math.sin(t * 2 * Math.PI)});`) + mark(78, 78, 144) + glint(215, 85, 34 * Math.abs(Math.sin(t * Math.PI)) + 6) + glint(80, 214, 22 * Math.abs(Math.cos(t * Math.PI)) + 4)],
  raccolta_foto_anim: [640, 364, 30, 100, gathering(['1f304', '1f3de', '1f436', '1f33b', '1f308'], '1f4f8')],
  raccolta_video_tiktok: [640, 364, 30, 100, gathering(['1f3b5', '1f483', '1f3a4', '1f6f9', '1f57a'], '1f3ac')],
  locker: [240, 240, 16, 90, (t) => t < 0.5
    ? emoji('1f512', 0, 0, 240, { turn: 9 * Math.sin(t * 16 * Math.PI) * (0.5 - t) * 2 })
    : spark(4, 14, 46 * bounce(swing(t, 0.5, 0.8)), '#ffc400') + emoji('1f513', 0, 0, 240) + spark(10, 180, 34 * bounce(swing(t, 0.6, 0.9)), '#69e8de')],
}
animations.Loader = [360, 6, 24, 50, (t) => box(0, 0, 360, 6, `background:linear-gradient(90deg,#007fff,#00ff9e,#007fff);background-position:${t * 360}px;`)]
const playsOnce = ['locker']

// Drawing and writing

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || undefined, args: ['--no-sandbox'] })
const page = await browser.newPage({ viewport: { width: 1100, height: 1120 } })
const type = data('font/ttf', join(modules, '@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf'))
const style = `<style>@font-face{font-family:Figtree;src:url(${type})}body{margin:0}img,svg{display:block}</style>`

async function draw(width, height, drawing, format = 'image/webp', quality = 0.86) {
  await page.setContent(`${style}<div id="d" style="position:relative;width:${width}px;height:${height}px;overflow:hidden">${drawing}</div>`)
  await page.evaluate(() => Promise.all([...document.images].map((image) => image.decode()).concat(document.fonts.ready)))
  const shot = await page.screenshot({ clip: { x: 0, y: 0, width, height }, omitBackground: true })
  if (format === 'image/png') return shot
  const address = await page.evaluate(async ([source, kind, q]) => {
    const image = new Image()
    image.src = source
    await image.decode()
    const canvas = Object.assign(document.createElement('canvas'), { width: image.width, height: image.height })
    canvas.getContext('2d').drawImage(image, 0, 0)
    return canvas.toDataURL(kind, q)
  }, [`data:image/png;base64,${shot.toString('base64')}`, format, quality])
  return Buffer.from(address.split(',')[1], 'base64')
}

const uint24 = (n) => Buffer.from([n & 255, (n >> 8) & 255, n >> 16])
const chunk = (name, body) => {
  const size = Buffer.alloc(4)
  size.writeUInt32LE(body.length)
  return Buffer.concat([Buffer.from(name), size, body, Buffer.alloc(body.length % 2)])
}

/** Joins WebP pictures into an animated one. */
function animate(frames, width, height, duration, loops) {
  const moments = []
  for (const file of frames) {
    const last = moments.at(-1)
    if (last?.file.equals(file)) last.time += duration
    else moments.push({ file, time: duration })
  }
  const parts = moments.map(({ file, time }) => {
    const kept = []
    for (let i = 12; i < file.length; ) {
      const [name, size] = [file.toString('latin1', i, i + 4), file.readUInt32LE(i + 4)]
      if (['ALPH', 'VP8 ', 'VP8L'].includes(name)) kept.push(chunk(name, file.subarray(i + 8, i + 8 + size)))
      i += 8 + size + (size % 2)
    }
    // The last byte: no blending, each frame replaces the one before.
    const head = [uint24(0), uint24(0), uint24(width - 1), uint24(height - 1), uint24(time), Buffer.from([2])]
    return chunk('ANMF', Buffer.concat([...head, ...kept]))
  })
  const canvas = chunk('VP8X', Buffer.concat([Buffer.from([0x12, 0, 0, 0]), uint24(width - 1), uint24(height - 1)]))
  const body = Buffer.concat([Buffer.from('WEBP'), canvas, chunk('ANIM', Buffer.from([0, 0, 0, 0, loops, 0])), ...parts])
  return chunk('RIFF', body)
}

const wanted = (name) => !only.length || only.includes(name)
mkdirSync(remote, { recursive: true })

for (const [name, [width, height, drawing]] of Object.entries(pictures)) {
  if (!wanted(name)) continue
  if (name === 'placeholder') writeFileSync(join(here, 'placeholder.jpg'), await draw(width, height, drawing, 'image/jpeg'))
  else if (/^boarding_[124]/.test(name)) {
    const file = await draw(width, height, drawing, 'image/webp', 0.8)
    for (const language of ['en', 'it', 'es']) writeFileSync(join(remote, `${name}_${language}.webp`), file)
  } else writeFileSync(join(home(name), `${name}.webp`), await draw(width, height, drawing))
}

for (const [name, [width, height, count, duration, moment]] of Object.entries(animations)) {
  if (!wanted(name)) continue
  const frames = []
  for (let i = 0; i < count; i++) frames.push(await draw(width, height, moment(i / count), 'image/webp', 0.7))
  const folder = ['locker', 'Loader'].includes(name) ? here : remote
  writeFileSync(join(folder, `${name}.webp`), animate(frames, width, height, duration, playsOnce.includes(name) ? 1 : 0))
}

// The app's icon, in the formats that phones and browsers need
const icons = {
  icon: [1024, 1024, box(0, 0, 1024, 1024, `background:${accent};`) + mark(202, 202, 640)],
  'adaptive-icon': [1024, 1024, mark(292, 292, 460)],
  'adaptive-background': [1024, 1024, box(0, 0, 1024, 1024, `background:${accent};`)],
  splash: [512, 512, box(0, 0, 512, 512, `border-radius:116px;background:${accent};`) + mark(101, 101, 320)],
  'notification-icon': [96, 96, mark(4, 4, 88)],
  favicon: [64, 64, box(0, 0, 64, 64, `border-radius:15px;background:${accent};`) + mark(11, 11, 44)],
}
mkdirSync(join(here, 'app'), { recursive: true })
for (const [name, [width, height, drawing]] of Object.entries(icons))
  if (wanted(name)) writeFileSync(join(here, 'app', `${name}.png`), await draw(width, height, drawing, 'image/png'))

if (wanted('icon'))
  writeFileSync(join(here, '../../public/icon.svg'), `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1024 1024">
  <linearGradient id="accent" x2="1" y2="1"><stop stop-color="#007fff"/><stop offset="1" stop-color="#00ff9e"/></linearGradient>
  <rect width="1024" height="1024" rx="232" fill="url(#accent)"/>
  <path transform="translate(202 202) scale(2.5)" fill="#fff" d="${markPath()}"/>
</svg>
`)

await browser.close()
