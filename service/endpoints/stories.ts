import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { folder } from '../folder.ts'
import { reply, requireFound, route, type ServiceRequest } from '../routes.ts'
import { typeface } from '../typeface.ts'
import { stepsOf } from '../world/briefing.ts'
import { pictureOf } from '../world/pictures.ts'
import { inLanguage, localized } from '../world/texts.ts'
import { escaped } from './pages.ts'

// Phones are narrower than the picture: they show at least the middle three quarters of its width.
const [WIDTH, HEIGHT, LEFT] = [1080, 1920, 140]
/** The text ends here, above the app's progress bars. */
const BOTTOM = 1700

interface Paragraph {
  text: string
  /** The font size. */
  size: number
  /** Shown in a circle before the text. */
  number?: number
}

/** Breaks the text into lines, since SVG doesn't. */
function linesOf(text: string, length: number) {
  const lines: string[] = []
  for (const word of text.split(/\s+/)) {
    const line = `${lines.at(-1) ?? ''} ${word}`.trim()
    if (lines.length && line.length <= length) lines.splice(-1, 1, line)
    else lines.push(word)
  }
  return lines
}

function renderParagraph({ text, size, number }: Paragraph, top: number) {
  const left = number ? LEFT + 120 : LEFT
  const lines = linesOf(text, Math.floor((WIDTH - LEFT - left) / (size * 0.56)))
  const spans = lines.map((line, index) => `<tspan x="${left}" dy="${index && size * 1.2}">${escaped(line)}</tspan>`)
  const mark =
    number &&
    `<circle cx="${LEFT + 40}" cy="${top + size * 0.65}" r="40" fill="#fff"/>
<text x="${LEFT + 40}" y="${top + size * 0.65 + 17}" font-size="48" text-anchor="middle" fill="#000">${number}</text>`
  return {
    svg: `${mark || ''}<text y="${top + size}" font-size="${size}">${spans.join('')}</text>`,
    bottom: top + lines.length * size * 1.2 + 40,
  }
}

function story({ query, language }: ServiceRequest, paragraphs: Paragraph[]) {
  const { on = '' } = query
  const { width, height, middle } = pictureOf(on)
  const photo = readFileSync(join(folder, 'photos', `${on}.webp`), 'base64')
  const full = (width / height) * HEIGHT
  const left = Math.min(Math.max(WIDTH / 2 - middle * full, WIDTH - full), 0)
  const renderAll = (from: number) =>
    paragraphs.reduce(
      ({ svg, bottom }, { text, ...rest }) => {
        const next = renderParagraph({ text: inLanguage(text, language), ...rest }, bottom)
        return { svg: svg + next.svg, bottom: next.bottom }
      },
      { svg: '', bottom: from },
    )
  const top = Math.max(BOTTOM - renderAll(0).bottom, 300)
  return reply(
    200,
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">
<style>${typeface(700)}</style>
<linearGradient id="shade" x2="0" y2="1"><stop offset="0.15" stop-opacity="0"/><stop offset="0.6" stop-opacity="0.75"/></linearGradient>
<rect width="100%" height="100%" fill="#333"/>
<image href="data:image/webp;base64,${photo}" x="${left}" width="${full}" height="${HEIGHT}"/>
<rect width="100%" height="100%" fill="url(#shade)"/>
<g font-family="Figtree, sans-serif" font-weight="bold" fill="#fff">${renderAll(top).svg}</g>
</svg>`,
    { 'Content-Type': 'image/svg+xml' },
  )
}

const wanted = ({ world, params }: ServiceRequest) =>
  requireFound(world.campaign(params.id) ?? world.drafts.find(({ id }) => id === Number(params.id)), 'campaign')

route('GET', '/stories/:id/idea', (request) => {
  const { title, description } = wanted(request)
  const [beginning = ''] = (description ?? '').split('</p>')
  return story(request, [
    { text: title, size: 100 },
    { text: beginning.replace(/<[^>]*>/g, ''), size: 60 },
  ])
})

const heading = localized('How to take part', 'Come si partecipa', 'Cómo se participa')

route('GET', '/stories/:id/steps', (request) =>
  story(request, [
    { text: heading, size: 84 },
    ...stepsOf(wanted(request)).map((text, index) => ({ text, size: 60, number: index + 1 })),
  ]),
)
