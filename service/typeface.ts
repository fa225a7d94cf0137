import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { folder } from './folder.ts'

const files = { 400: '400Regular/Figtree_400Regular.ttf', 700: '700Bold/Figtree_700Bold.ttf' }

/** The app's font as CSS. It contains the font file, since an SVG in an `<img>` can't load other files. */
export function typeface(weight: keyof typeof files) {
  const font = readFileSync(join(folder, '../node_modules/@expo-google-fonts/figtree', files[weight]), 'base64')
  return `@font-face{font-family:Figtree;font-weight:${weight};src:url(data:font/ttf;base64,${font})}`
}
