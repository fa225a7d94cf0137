import type { InsightRecord } from '../records'

export const isWide = ({ type }: InsightRecord) => type === 'chart' || type === 'full'

/** Puts two narrow cards into one row if they follow each other. */
export function rowsOf(cards: InsightRecord[]) {
  const rows: InsightRecord[][] = []
  for (const card of cards) {
    const row = rows.at(-1)
    if (row?.length === 1 && ![...row, card].some(isWide)) row.push(card)
    else rows.push([card])
  }
  return rows
}
