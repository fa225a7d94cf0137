import { type HtmlBlock, type HtmlRun, parseHtml } from './parseHtml'

/** A text as one paragraph, with a line for each of its own. Its pictures are left out. */
export const inOneParagraph = (blocks: HtmlBlock[]): HtmlRun[] =>
  blocks
    .filter(({ runs }) => runs)
    .flatMap(({ runs = [], marker }, index) => {
      const text = `${index ? '\n' : ''}${marker ? `${marker} ` : ''}`
      return text ? [{ text, format: {} }, ...runs] : runs
    })
    .map((run, key) => ({ ...run, key }))

/** The first lines of such a paragraph, and "…" behind them where others follow. */
export function firstLines(runs: HtmlRun[], count: number): HtmlRun[] {
  let left = count
  for (const [index, run] of runs.entries()) {
    const lines = run.text.split('\n')
    if (lines.length > left) return [...runs.slice(0, index), { ...run, text: `${lines.slice(0, left).join('\n')}…` }]
    left -= lines.length - 1
  }
  return runs
}

/** What a reader sees of a text, without its looks. */
export const plainText = (html: string) =>
  inOneParagraph(parseHtml(html))
    .map(({ text }) => text)
    .join('')
    .replaceAll('\u00a0', ' ')
