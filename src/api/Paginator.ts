import { Api, type ApiParams } from '@/api/Api'
import { DateUtils } from '@/core/DateUtils'
import { deviceLocale } from '@/core/deviceFacts'
import { Latest } from '@/core/Latest'

/** One page of a list as the service sends it. */
export interface PaginatedPage<Item = unknown> {
  current_page: number
  /** Null on the last page. */
  next_page_url: string | null
  /** Contains "hasNext=1" if more pages follow although `next_page_url` is null. */
  first_page_url?: string
  last_page?: number
  data: Item[]
}

/** The type of a reply's items. The reply is the page itself, or a record with the page in one of its fields. */
export type ItemOf<Data> =
  Data extends PaginatedPage<infer Item>
    ? Item
    : { [Field in keyof Data]-?: Data[Field] extends PaginatedPage<infer Item> ? Item : never }[keyof Data]

/**
 * Loads a list page by page. `Data` is the type of a reply's `data`: the page itself, or a record with the page in the
 * field `innerParam`.
 */
export class Paginator<Data = PaginatedPage> {
  private readonly firstPage: number
  private hasNextPage = false
  private appends: ApiParams[]
  private requests = new Latest()

  constructor(
    private readonly basePath: string,
    private currentPage = 0,
    appends: ApiParams[] = [],
    private readonly innerParam: string | null = null,
  ) {
    this.firstPage = currentPage
    this.appends = [...appends]
  }

  /** If several parameters have the same name, the last appended one wins, even for `page`. */
  async requestNextPage(params: ApiParams = {}): Promise<Data> {
    const isLatest = this.requests.begin()
    const { data, currentPage, hasNext } = await this.requestPage(this.currentPage + 1, params)
    // Ignore the position of a page that was requested before a reset.
    if (isLatest()) {
      this.currentPage = currentPage
      this.hasNextPage = hasNext
    }
    return data
  }

  /** Loads any page. The paginator's own position stays the same. */
  async requestPage(page: number, params: ApiParams = {}) {
    const { data } = (await Api.get<Data | null>(this.basePath, Object.assign({ page }, params, ...this.appends))) ?? {}
    if (data === undefined || data === null) throw 'Trying to paginate a non-DataResult'

    const list = this.innerParam === null ? data : (data as Record<string, unknown>)[this.innerParam]
    if (list === undefined || list === null) throw `Cannot find attribute ${this.innerParam}`
    const { data: items, current_page, next_page_url, first_page_url } = list as PaginatedPage<ItemOf<Data>>
    if (items === undefined || items === null) throw 'Trying to paginate a non-paginable response'

    const hasNext = next_page_url !== null || !!first_page_url?.includes('hasNext=1')
    return { data, items, currentPage: current_page, hasNext }
  }

  hasNext() {
    return this.hasNextPage
  }

  getCurrentPage() {
    return this.currentPage
  }

  reset() {
    this.requests.stop()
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

/** With these parameters all pages list the items of the same moment: `requestDate` (in UTC), or now. */
export const dated = (requestDate: string | null) => ({
  requestDate: requestDate ?? DateUtils.formatDateYMDHisUTC(new Date()),
  requestLocale: deviceLocale,
})

/** For paginators with `dated` parameters: every first page comes from a new paginator, and so from a new date. */
export function datedPages<Data>(build: () => Paginator<Data>): Pick<Paginator<Data>, 'requestPage'> {
  let paginator: Paginator<Data> | undefined
  return {
    requestPage(page, params) {
      if (page === 1 || !paginator) paginator = build()
      return paginator.requestPage(page, params)
    },
  }
}
