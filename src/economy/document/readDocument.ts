import { numberOf, recordOf, textOf } from '@/api/read'
import { Colors } from '@/theme/Colors'

/** A long text of the service, as a tree of typed nodes. The top-level nodes are shown one below the other. */
export interface RichTextDocument {
  content: RichTextNode[]
}

export type RichTextNode =
  | string
  | {
      type: 'View' | 'ol' | 'ul' | 'li' | 'Text' | 'span' | 'strong' | 'italic' | 'underline' | 'link' | 'br' | 'img'
      content?: RichTextNode[] | string | null
      /** Applies to the node and its children, like `font`. */
      color?: string
      /** The font size in points, not scaled to the screen. */
      font?: number
      /** The address that a "link" opens. */
      link?: string
      /** The address of an "img". */
      src?: string
      width?: number
      height?: number
    }

/** The look of a run of text. Nested nodes inherit everything except `face`. */
export interface RunLook {
  face: 'book' | 'medium' | 'bold' | 'italic'
  color: string
  size: number
  isUnderlined?: boolean
  link?: string
}

export interface DocumentRun extends RunLook {
  key: number
  text: string
}

export type DocumentBlock =
  { key: number; runs: DocumentRun[] } | { key: number; picture: { uri: string; width?: number; height?: number } }

const faces: Record<string, RunLook['face']> = {
  Text: 'book',
  span: 'book',
  underline: 'book',
  link: 'book',
  li: 'book',
  strong: 'medium',
  italic: 'italic',
}

const BULLET = '-  '

/** Reads a document, or its JSON text, as paragraphs and pictures. Skips nodes of unknown types with their children. */
export function readDocument(json: unknown, look: Pick<RunLook, 'color' | 'size'>): DocumentBlock[] {
  const blocks: DocumentBlock[] = []
  /** The runs of the current paragraph; null when the next text begins a new one. */
  let runs: DocumentRun[] | null = null

  const write = (text: string, run: RunLook) => {
    if (!runs) {
      runs = []
      blocks.push({ key: blocks.length, runs })
    }
    // Strong text is black where other text has the default grey.
    const color = run.face === 'medium' && run.color === Colors.gray1 ? Colors.black : run.color
    runs.push({ ...run, color, key: runs.length, text })
  }

  const stack = (nodes: unknown[], inherited: RunLook, markerOf = (_place: number) => BULLET) => {
    for (const [index, node] of nodes.entries()) {
      runs = null
      read(node, inherited, markerOf(index + 1))
    }
    runs = null
  }

  const read = (node: unknown, inherited: RunLook, marker = BULLET) => {
    if (typeof node === 'string') return write(node, inherited)
    const { type, content, ...given } = recordOf<Record<string, unknown>>(node)
    const children = Array.isArray(content) ? content : [content].filter(textOf)
    const nodeLook = {
      ...inherited,
      color: textOf(given.color) || inherited.color,
      size: numberOf(given.font) || inherited.size,
    }
    const face = typeof type === 'string' && Object.hasOwn(faces, type) ? faces[type] : undefined

    if (type === 'View' || type === 'ul') stack(children, nodeLook)
    else if (type === 'ol') stack(children, nodeLook, (place) => `${place}.  `)
    else if (type === 'br') write('\n', inherited)
    else if (type === 'img') {
      const uri = textOf(given.src)
      const picture = uri && { uri, width: numberOf(given.width), height: numberOf(given.height) }
      if (picture) blocks.push({ key: blocks.length, picture })
      runs = null
    } else if (face) {
      const run: RunLook = { ...nodeLook, face }
      if (type === 'link') run.link = textOf(given.link)
      if (type === 'link' || type === 'underline') run.isUnderlined = true
      if (type === 'li') write(marker, { ...run, face: 'bold' })
      for (const child of children) read(child, run)
      if (type === 'li' && runs) write('\n\n', run)
    }
  }

  const { content } = recordOf<Partial<RichTextDocument>>(typeof json === 'string' ? parse(json) : json)
  stack(Array.isArray(content) ? content : [], { ...look, face: 'book' })
  return blocks
}

/** Text that isn't JSON becomes a document of plain text. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return { content: [text] }
  }
}
