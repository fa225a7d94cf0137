import { Parser } from 'htmlparser2'
import { mayFollow } from '@/navigation/openers'

/** The format of an element, which everything inside it inherits. */
export interface HtmlFormat {
  bold?: boolean
  italic?: boolean
  underline?: boolean
  struck?: boolean
  link?: { href: string; target?: string }
  align?: 'left' | 'center' | 'right' | 'justify'
  /** Size of a heading, relative to plain text. */
  size?: number
  /** Number of lists and quotations around it. */
  depth?: number
  /** Its table row and cell. All blocks of a row share the same `row` object, all blocks of a cell the same `cell`. */
  row?: object
  cell?: object
}

export interface HtmlRun {
  key: number
  text: string
  format: HtmlFormat
}

export interface HtmlPicture {
  uri: string
  alt?: string
  /** Only if the HTML gives them, which is rare. */
  width?: number
  height?: number
}

/** A paragraph (`runs`), a picture or, with neither, a horizontal line. */
export interface HtmlBlock {
  key: number
  format: HtmlFormat
  runs?: HtmlRun[]
  picture?: HtmlPicture
  /** "•" or "1.", in front of a list item. */
  marker?: string
}

const bold = { bold: true }
const italic = { italic: true }
const underline = { underline: true }
const struck = { struck: true }

// All tags that have an effect. Other tags only show their text.

const FORMATS = new Map<string, HtmlFormat>([
  ['b', bold],
  ['strong', bold],
  ['th', bold],
  ['i', italic],
  ['em', italic],
  ['u', underline],
  ['ins', underline],
  ['s', struck],
  ['strike', struck],
  ['del', struck],
  ['h1', { ...bold, size: 1.5 }],
  ['h2', { ...bold, size: 1.3 }],
  ['h3', { ...bold, size: 1.15 }],
  ['h4', bold],
  ['h5', bold],
  ['h6', bold],
  ['center', { align: 'center' }],
])

const words = (text: string) => new Set(text.split(' '))
const BLOCKS = words(
  'p div h1 h2 h3 h4 h5 h6 center ul ol li dl dt dd blockquote pre table caption tr th td hr ' +
    'article section header footer main figure figcaption address',
)
const INDENTED = words('ul ol dd blockquote')
/** Tags whose text isn't shown either. */
const HIDDEN = words('script style head title template noscript iframe object svg math select textarea audio video')

const ALIGNMENTS = ['left', 'center', 'right', 'justify'] as const
const alignment = (value = '') => {
  const align = ALIGNMENTS.find((name) => name === value.trim().toLowerCase())
  return align && { align }
}

/** Ignores colours, fonts and sizes: they were often pasted from elsewhere, and make the text hard to read here. */
function formatOfStyle(style: string): HtmlFormat {
  const value = (name: string) => new RegExp(`(?:^|;)\\s*${name}\\s*:([^;]+)`, 'i').exec(style)?.[1]
  const weight = value('font-weight')
  const slant = value('font-style')
  const line = value('text-decoration(?:-line)?')
  return {
    ...(weight && { bold: /bold|[6-9]00/i.test(weight) }),
    ...(slant && { italic: /italic/i.test(slant) }),
    ...(line && { underline: /underline/i.test(line), struck: /line-through/i.test(line) }),
    ...alignment(value('text-align')),
  }
}

const pixels = (value = '') => (/^\s*\d+(px)?\s*$/.test(value) && Number.parseInt(value, 10)) || undefined

/** Parses HTML that users wrote. Returns a flat list of blocks, so that deeply nested HTML can't crash the app. */
export function parseHtml(html: string): HtmlBlock[] {
  const blocks: HtmlBlock[] = []
  const formats: HtmlFormat[] = [{}]
  /** For each open list, the number of its next item, or null if it has bullets. */
  const lists: (number | null)[] = []
  /** Number of open elements from the outermost hidden one inwards; 0 if the text is visible. */
  let hidden = 0
  let marker: string | undefined

  // The current paragraph. Its line breaks are added only when text follows them.
  let runs: HtmlRun[] = []
  let breaks = 0

  const format = () => formats.at(-1) ?? {}

  const add = (block: Omit<HtmlBlock, 'key'>) => {
    blocks.push({ ...block, key: blocks.length, marker })
    marker = undefined
  }

  const write = (text: string) => {
    const last = runs.at(-1)
    if (last?.format === format()) last.text += text
    else runs.push({ key: runs.length, text, format: format() })
  }

  /** Removes a space at the end of a line. */
  const endLine = () => {
    const last = runs.at(-1)
    if (last?.text.endsWith(' ')) last.text = last.text.slice(0, -1)
    if (last?.text === '') runs.pop()
  }

  const endParagraph = () => {
    endLine()
    // The last `<br>` only ends its line. Further ones, or a single one in an empty paragraph, add empty lines.
    if (breaks > Math.min(runs.length, 1)) write(`${'\n'.repeat(breaks - 1)}\u00a0`)
    if (runs.length) add({ format: format(), runs })
    runs = []
    breaks = 0
  }

  const parser = new Parser({
    ontext(text) {
      if (hidden) return
      const flat = text.replace(/[ \t\r\n\f]+/g, ' ')
      const isBlankBefore = breaks > 0 || (runs.at(-1)?.text.endsWith(' ') ?? true)
      const visible = isBlankBefore ? flat.replace(/^ /, '') : flat
      if (!visible) return
      write('\n'.repeat(breaks) + visible)
      breaks = 0
    },
    onopentag(name, { href = '', target, style, align, start, src = '', alt, width, height }) {
      if (hidden || HIDDEN.has(name)) {
        hidden++
        return
      }
      if (BLOCKS.has(name) || name === 'img') endParagraph()
      const next = { ...format(), ...FORMATS.get(name), ...alignment(align), ...(style && formatOfStyle(style)) }
      formats.push(next)
      if (INDENTED.has(name)) next.depth = (next.depth ?? 0) + 1
      if (name === 'a') next.link = mayFollow(href) ? { href: href.trim(), target } : undefined
      else if (name === 'br') {
        endLine()
        breaks++
      } else if (name === 'hr') add({ format: next })
      else if (name === 'img') {
        const uri = src.trim().replace(/^\/\//, 'https://')
        const picture = { uri, alt, width: pixels(width), height: pixels(height) }
        if (/^https?:/i.test(uri)) add({ format: next, picture })
      } else if (name === 'ul') lists.push(null)
      else if (name === 'ol') lists.push(Number.parseInt(start ?? '', 10) || 1)
      else if (name === 'li') {
        const number = lists.at(-1)
        marker = number ? `${number}.` : '•'
        if (number) lists[lists.length - 1] = number + 1
        next.depth ??= 1
      }
      // A table inside a table only adds its text to the outer cell.
      else if (name === 'tr' && !next.cell) next.row = {}
      else if (name === 'td' || name === 'th') next.cell ??= {}
    },
    onclosetag(name) {
      if (hidden) {
        hidden--
        return
      }
      if (BLOCKS.has(name)) endParagraph()
      if (name === 'li') marker = undefined
      else if (name === 'ul' || name === 'ol') lists.pop()
      formats.pop()
    },
  })
  // A text without any tag is plain text: keep its line breaks.
  parser.end(/<[a-z!/]/i.test(html) ? html : html.replace(/\r\n?|\n/g, '<br>'))
  endParagraph()
  return blocks
}
