import type { PaginatedPage } from '@/api/Paginator'

/**
 * Appends a page to the loaded items, which end with page `lastPage`; the first page replaces them. Returns null for
 * any page except the next one: it was requested before the list was reloaded, or twice, and would leave a gap or
 * repeat its items.
 */
export function joinPage<Item>(page: PaginatedPage<Item>, loaded?: Item[], lastPage = 0): Item[] | null {
  if (!loaded || !(page.current_page > 1)) return page.data
  return page.current_page === lastPage + 1 ? [...loaded, ...page.data] : null
}
