// Makes icomoon.ttf and glyphs.json (name → code point) from outlines.mjs: npm run icons
import { readFileSync, writeFileSync } from 'node:fs'
import { Readable } from 'node:stream'
import { text } from 'node:stream/consumers'
import { fileURLToPath } from 'node:url'
import svg2ttf from 'svg2ttf'
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont'
import { fixedCodes, outlines } from './outlines.mjs'

const here = (path) => fileURLToPath(new URL(path, import.meta.url))

function drawing(outline) {
  if (typeof outline !== 'string')
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><path d="${outline.path}"/></svg>`
  const [name, weight = 'regular'] = outline.split(' ')
  const file = weight === 'regular' ? name : `${name}-${weight}`
  return readFileSync(here(`../../../node_modules/@phosphor-icons/core/assets/${weight}/${file}.svg`), 'utf8')
}

const usedCodes = new Set(Object.values(fixedCodes))
const glyphs = {}
let next = 0xe900
for (const name of Object.keys(outlines)) {
  while (usedCodes.has(next)) next++
  glyphs[name] = fixedCodes[name] ?? next++
}

// The line is exactly one em high, so that an icon is centred in its box.
// The descent puts an icon inside a text on the same level as the capital letters.
const font = new SVGIcons2SVGFontStream({
  fontName: 'icomoon',
  fontHeight: 1024,
  descent: 160,
  fixedWidth: true,
})
const svgFont = text(font)
for (const [name, code] of Object.entries(glyphs)) {
  const glyph = Readable.from([drawing(outlines[name])])
  glyph.metadata = { name, unicode: [String.fromCodePoint(code)] }
  font.write(glyph)
}
font.end()

writeFileSync(here('icomoon.ttf'), svg2ttf(await svgFont, { ts: 0, description: '', url: '' }).buffer)
writeFileSync(here('glyphs.json'), `${JSON.stringify(glyphs, null, 2)}\n`)
