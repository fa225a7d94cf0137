import type { PaginatedPage } from '@/api/Paginator'

/**
 * The items held, which end with page `heldPage`, and those of a further one; the first page begins anew. Null for one
 * that was asked for before the list began anew, or twice: it would leave a gap or double its items.
 */
export function joinPage<Item>(page: PaginatedPage<Item>, held?: Item[], heldPage = 0): Item[] | null {
  if (!held || !(page.current_page > 1)) return page.data
  return page.current_page === heldPage + 1 ? [...held, ...page.data] : null
}
