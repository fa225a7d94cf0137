import { Api, type ApiParams } from '@/api/Api'

/** One page of a list as the service sends it. */
export interface PaginatedPage<Item = unknown> {
  current_page: number
  /** Null on the last page. */
  next_page_url: string | null
  /** Holds "hasNext=1" when more pages follow though no next address is known. */
  first_page_url?: string
  last_page?: number
  data: Item[]
}

/**
 * Reads a list page by page. `Data` is the whole `data` of a reply: the page itself, or a record that holds it in the
 * field `innerParam`.
 */
export class Paginator<Data = PaginatedPage> {
  private readonly firstPage: number
  private hasNextPage = false
  private appends: ApiParams[]
  private turn = 0

  constructor(
    private readonly basePath: string,
    private currentPage = 0,
    appends: ApiParams[] = [],
    private readonly innerParam: string | null = null,
  ) {
    this.firstPage = currentPage
    this.appends = [...appends]
  }

  /** Of the parameters with one name the last appended counts, also for `page`. */
  async requestNextPage(params: ApiParams = {}): Promise<Data> {
    const { turn } = this
    const query = Object.assign({ page: this.currentPage + 1 }, params, ...this.appends)
    const { data } = (await Api.get<Data | null>(this.basePath, query)) ?? {}
    if (data === undefined || data === null) throw 'Trying to paginate a non-DataResult'

    const page = this.innerParam === null ? data : (data as Record<string, unknown>)[this.innerParam]
    if (page === undefined || page === null) throw `Cannot find attribute ${this.innerParam}`
    const { data: items, current_page, next_page_url, first_page_url } = page as PaginatedPage
    if (items === undefined || items === null) throw 'Trying to paginate a non-paginable response'

    // A page asked for before a reset says nothing about the pages after it.
    if (turn === this.turn) {
      this.currentPage = current_page
      this.hasNextPage = next_page_url !== null || !!first_page_url?.includes('hasNext=1')
    }
    return data
  }

  hasNext() {
    return this.hasNextPage
  }

  getCurrentPage() {
    return this.currentPage
  }

  reset() {
    this.turn++
    this.currentPage = this.firstPage
    this.hasNextPage = false
  }

  /** Sends the parameters with every request from now on. */
  append(params: ApiParams) {
    this.appends.push(params)
  }

  clearAppends() {
    this.appends = []
  }
}
