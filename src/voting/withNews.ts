import type { PagedState } from '@/api/PagedItems'

/** Where a list stands, for a screen that swipes through it: its opener may load it anew, but nothing listed goes. */
export function withNews<Item>(shown: PagedState<Item>, next: PagedState<Item>, idOf: (item: Item) => number) {
  if (!shown.items || !next.items) return { ...next, items: next.items ?? shown.items }
  const ids = new Set(shown.items.map(idOf))
  return { ...next, items: [...shown.items, ...next.items.filter((item) => !ids.has(idOf(item)))] }
}
