import { Latest } from '@/core/Latest'

/** Identifies an item in its list. Items without a key are never treated as repeated. */
type Key = string | number | null | undefined

interface Page<Item, Data> {
  items: Item[]
  /** The whole reply. */
  data: Data
  hasNext: boolean
}

/** A `Paginator`, or a function that loads page n, from 1; an empty page is the end. */
export type PageSource<Item, Data> =
  { requestPage(page: number): Promise<Page<Item, Data>> } | ((page: number) => Promise<Item[]>)

interface Options<Item, Data> {
  /** By default the item's `id`. */
  keyOf?(item: Item): Key
  /** Turns the content of a page into items that can be rendered. */
  read?(sent: unknown): Item[]
  /** The first page, if it is already loaded. */
  firstPage?: Item[] | null
  /** Called with every loaded page before it is shown, except with outdated ones. */
  onPage?(page: { items: Item[]; data: Data; isFirst: boolean }): void
}

export interface PagedState<Item> {
  /** Null until the first page has loaded. */
  items: Item[] | null
  hasMore: boolean
  isLoading: boolean
  /** The error of the last request, if it failed. */
  failure?: unknown
}

/** After so many pages without a new item the list ends, even if the service promises more. */
const MAX_PAGES_WITHOUT_NEW_ITEMS = 3

/**
 * A list that loads page by page. Several views can share it: a gallery opened from a list loads more items for both.
 * Items repeated on later pages are ignored.
 */
export class PagedItems<Item, Data = unknown> {
  state: PagedState<Item> = { items: null, hasMore: true, isLoading: false }
  /** The number of the last loaded page. */
  private page = 0
  private pagesWithoutNewItems = 0
  private requests = new Latest()
  private isStopped = false
  private listeners = new Set<() => void>()

  constructor(source: PageSource<Item, Data>, options?: Options<Item, Data>)
  constructor(source: PageSource<unknown, Data>, options: Options<Item, Data> & { read(sent: unknown): Item[] })
  constructor(
    private readonly source: PageSource<unknown, Data>,
    private readonly options: Options<Item, Data> = {},
  ) {
    if (options.firstPage) this.receive(1, pageOf(options.firstPage))
  }

  keyOf = (item: Item): Key => (this.options.keyOf ?? idOf)(item)

  /** Calls back after every change of `state`, until the returned function is called. */
  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** Loads the next page, or the failed one again. Never rejects: resolves with the error, if there was one. */
  loadMore = async (): Promise<unknown> => {
    if (this.state.hasMore && !this.state.isLoading) return this.load(this.page + 1)
  }

  /**
   * Loads the first page again, even while another page is loading. The old items stay until the new ones arrive; if
   * the request fails, `loadMore` continues the old list.
   */
  reload = (): Promise<unknown> => this.load(1)

  /** Stops for good: sends no more requests and ignores the answers still to come. */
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

  /** Any other change. Does nothing before the first page has loaded. */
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
      this.receive(page, reply)
    } catch (failure) {
      if (!isLatest()) return
      this.show({ isLoading: false, failure })
      return failure
    }
    // Without new items the list doesn't get longer, so its view wouldn't report its end again: load the next page now.
    if (this.pagesWithoutNewItems) return this.loadMore()
  }

  private async read(page: number): Promise<Page<unknown, Data>> {
    return typeof this.source === 'function' ? pageOf(await this.source(page)) : this.source.requestPage(page)
  }

  private receive(page: number, { items: sent, data, hasNext }: Page<unknown, Data>) {
    const isFirst = page === 1
    const listed = (!isFirst && this.state.items) || []
    const keys = new Set(listed.map(this.keyOf))
    const items = (this.options.read ?? listOf<Item>)(sent).filter((item) => {
      if (item === null || item === undefined) return false
      const key = this.keyOf(item)
      return key === null || key === undefined || (!keys.has(key) && keys.add(key))
    })
    this.page = page
    this.pagesWithoutNewItems = items.length ? 0 : (isFirst ? 0 : this.pagesWithoutNewItems) + 1
    this.options.onPage?.({ items, data, isFirst })
    this.show({
      items: [...listed, ...items],
      hasMore: hasNext && this.pagesWithoutNewItems < MAX_PAGES_WITHOUT_NEW_ITEMS,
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
