import { PagedItems } from '@/api/PagedItems'
import type { PaginatedPage } from '@/api/Paginator'
import { recordsOf, textOf } from '@/api/read'
import { BaseUrl } from '@/core/AppConstants'
import type { CreditTransactionRecord, TokenMovementRecord } from '../records'

/** A movement of credits or of tokens. */
export type Movement = Partial<CreditTransactionRecord & TokenMovementRecord>

type Page = Partial<PaginatedPage>

const lists = new WeakMap<object, PagedItems<Movement>>()

/**
 * The list that begins with this first page, with all pages loaded since. Each new first page gets a new list, so late
 * answers for the old list can't get into it.
 */
export function movementsFrom(first: Page, requestPage: (path: string) => Promise<Page | null | undefined>) {
  const known = lists.get(first)
  if (known) return known

  let address = textOf(first.next_page_url)
  const loadNext = async () => {
    if (!address) return { items: [], data: null, hasNext: false }
    const page = await requestPage(address.replace(BaseUrl, ''))
    if (!page) throw new Error('The page has failed')
    address = textOf(page.next_page_url)
    return { items: recordsOf<Movement>(page.data), data: null, hasNext: !!address }
  }
  const items = recordsOf<Movement>(first.data)
  // `PagedItems` takes an empty page for the end of the list, but here another page may follow: skip to that.
  const firstPage = items.length || !address ? items : null
  const list = new PagedItems<Movement>({ requestPage: loadNext }, { firstPage })
  lists.set(first, list)
  return list
}
