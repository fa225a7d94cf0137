import { type HtmlBlock, parseHtml } from './parseHtml'

// Matches what a user sees as one character: a letter with its accents, a flag, an emoji with its skin tone, a family
// emoji. Phones lack `Intl.Segmenter`.
const CHARACTER =
  /(?:\p{RI}{2}|.)(?:\p{M}|\p{Emoji_Modifier}|[\u{e0020}-\u{e007f}\u1160-\u11ff]|\u200d\p{Extended_Pictographic}?)*/gsu

interface Truncated {
  /** Pass this to `HtmlText`. */
  html: HtmlBlock[]
  isCut: boolean
}

/** Returns the first `length` characters with their format, followed by `ellipsis`. A text that fits isn't cut. */
export function truncateHtml(html: string, length: number, ellipsis = ''): Truncated {
  const blocks = parseHtml(html)
  let count = 0
  /** Cuts the text after the last visible character that fits. */
  let end = () => {
    blocks.length = 0
  }
  for (const [block, { runs = [] }] of blocks.entries())
    for (const [index, run] of runs.entries())
      for (const { 0: character, index: start } of run.text.matchAll(CHARACTER)) {
        if (character === '\n') continue
        count++
        if (!character.trim()) continue
        if (count > length) {
          end()
          return { html: blocks, isCut: true }
        }
        end = () => {
          blocks.length = block + 1
          runs.length = index + 1
          run.text = run.text.slice(0, start + character.length) + ellipsis
        }
      }
  return { html: blocks, isCut: false }
}
