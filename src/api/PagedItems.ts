import { Latest } from '@/core/Latest'

/** What tells one item of a list from the others. An item without it is never taken for another. */
type Key = string | number | null | undefined

interface Page<Item, Data> {
  items: Item[]
  /** The whole reply. */
  data: Data
  hasNext: boolean
}

/** A `Paginator`, or what reads page n, from 1 on, of a list whose end only an empty page tells. */
export type PageSource<Item, Data> =
  { requestPage(page: number): Promise<Page<Item, Data>> } | ((page: number) => Promise<Item[]>)

interface Options<Item, Data> {
  /** The item's `id` when absent. */
  keyOf?(item: Item): Key
  /** Makes items that can be drawn of whatever a page lists. */
  read?(sent: unknown): Item[]
  /** Where it is there already. */
  firstPage?: Item[] | null
  /** Told of every page that counts, before it is shown. */
  onPage?(page: { items: Item[]; data: Data; isFirst: boolean }): void
}

export interface PagedState<Item> {
  /** Null until the first page is there. */
  items: Item[] | null
  hasMore: boolean
  isLoading: boolean
  /** Why the last request has failed. */
  failure?: unknown
}

/** A service that goes on like this has no more to say, whatever it promises. */
const MOST_PAGES_WITHOUT_NEWS = 3

/**
 * A list that comes page by page, for as many views as want to show it: a gallery that gets its opener's list loads on
 * for both. An item that a later page brings again stays as and where it is listed.
 */
export class PagedItems<Item, Data = unknown> {
  state: PagedState<Item> = { items: null, hasMore: true, isLoading: false }
  /** The last page that has arrived. */
  private page = 0
  private pagesWithoutNews = 0
  private requests = new Latest()
  private isStopped = false
  private listeners = new Set<() => void>()

  constructor(source: PageSource<Item, Data>, options?: Options<Item, Data>)
  constructor(source: PageSource<unknown, Data>, options: Options<Item, Data> & { read(sent: unknown): Item[] })
  constructor(
    private readonly source: PageSource<unknown, Data>,
    private readonly options: Options<Item, Data> = {},
  ) {
    if (options.firstPage) this.take(1, pageOf(options.firstPage))
  }

  keyOf = (item: Item): Key => (this.options.keyOf ?? idOf)(item)

  /** Calls back after every change of `state`, until the returned function is called. */
  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** Asks for the next page, or again for one that has failed. Never rejects: it answers what went wrong, if anything. */
  loadMore = async (): Promise<unknown> => {
    if (this.state.hasMore && !this.state.isLoading) return this.load(this.page + 1)
  }

  /** Begins anew at once. The old items stay until the new ones are there; after a failure they can go on. */
  reload = (): Promise<unknown> => this.load(1)

  /** For good: no request, and no answer counts any more. */
  stop() {
    this.isStopped = true
    this.requests.stop()
  }

  change(key: Key, change: (item: Item) => Item) {
    this.edit((items) => items.map((item) => (this.keyOf(item) === key ? change(item) : item)))
  }

  remove(key: Key) {
    this.edit((items) => items.filter((item) => this.keyOf(item) !== key))
  }

  prepend(item: Item) {
    this.edit((items) => [item, ...items])
  }

  /** Any other change; nothing happens before the first page is there. */
  edit(change: (items: Item[]) => Item[]) {
    if (this.state.items) this.show({ items: change(this.state.items) })
  }

  private async load(page: number): Promise<unknown> {
    if (this.isStopped) return
    const isLatest = this.requests.begin()
    this.show({ isLoading: true, failure: undefined })
    try {
      const reply = await this.read(page)
      if (!isLatest()) return
      this.take(page, reply)
    } catch (failure) {
      if (!isLatest()) return
      this.show({ isLoading: false, failure })
      return failure
    }
    // A page without news doesn't make a list longer, so that nobody would reach its end again.
    if (this.pagesWithoutNews) return this.loadMore()
  }

  private async read(page: number): Promise<Page<unknown, Data>> {
    return typeof this.source === 'function' ? pageOf(await this.source(page)) : this.source.requestPage(page)
  }

  private take(page: number, { items: sent, data, hasNext }: Page<unknown, Data>) {
    const isFirst = page === 1
    const listed = (!isFirst && this.state.items) || []
    const keys = new Set(listed.map(this.keyOf))
    const items = (this.options.read ?? listOf<Item>)(sent).filter((item) => {
      if (item === null || item === undefined) return false
      const key = this.keyOf(item)
      return key === null || key === undefined || (!keys.has(key) && keys.add(key))
    })
    this.page = page
    this.pagesWithoutNews = items.length ? 0 : (isFirst ? 0 : this.pagesWithoutNews) + 1
    this.options.onPage?.({ items, data, isFirst })
    this.show({
      items: [...listed, ...items],
      hasMore: hasNext && this.pagesWithoutNews < MOST_PAGES_WITHOUT_NEWS,
      isLoading: false,
    })
  }

  private show(change: Partial<PagedState<Item>>) {
    this.state = { ...this.state, ...change }
    for (const listener of [...this.listeners]) listener()
  }
}

const pageOf = <Item, Data>(items: Item[]): Page<Item, Data> => ({
  items,
  data: items as Data,
  hasNext: items?.length > 0,
})

const listOf = <Item>(sent: unknown): Item[] => (Array.isArray(sent) ? sent : [])

const idOf = (item: unknown) => (item as { id?: Key }).id
