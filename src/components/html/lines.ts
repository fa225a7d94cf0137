import { type HtmlBlock, type HtmlRun, parseHtml } from './parseHtml'

/** Joins all paragraphs into one, in which each starts on a new line. Pictures are left out. */
export const inOneParagraph = (blocks: HtmlBlock[]): HtmlRun[] =>
  blocks
    .filter(({ runs }) => runs)
    .flatMap(({ runs = [], marker }, index) => {
      const text = `${index ? '\n' : ''}${marker ? `${marker} ` : ''}`
      return text ? [{ text, format: {} }, ...runs] : runs
    })
    .map((run, key) => ({ ...run, key }))

/** Returns the first `count` lines of such a paragraph, followed by "…" if there are more. */
export function firstLines(runs: HtmlRun[], count: number): HtmlRun[] {
  let left = count
  for (const [index, run] of runs.entries()) {
    const lines = run.text.split('\n')
    if (lines.length > left) return [...runs.slice(0, index), { ...run, text: `${lines.slice(0, left).join('\n')}…` }]
    left -= lines.length - 1
  }
  return runs
}

/** Returns the visible text of some HTML, without formatting. */
export const plainText = (html: string) =>
  inOneParagraph(parseHtml(html))
    .map(({ text }) => text)
    .join('')
    .replaceAll('\u00a0', ' ')
