import type { PagedItems, PagedState } from '@/api/PagedItems'
import { Model } from '@/core/Model'

interface State<Item> extends PagedState<Item> {
  /** The index of the page on the screen. After the last item there is one more page. */
  shown: number
}

interface Options<Item> {
  idOf(item: Item): number
  /** The index of the first page to show. */
  shown: number
  /** Loads more when fewer pages than this are left. */
  ahead: number
  /** No other screen uses the source, so it stops with this list. */
  ownsSource?: boolean
}

/** A list to swipe through, loaded in advance. If the previous screen reloads it, the items listed here stay. */
export class SwipedItems<Item> extends Model<State<Item>> {
  state: State<Item>

  constructor(
    private readonly source: PagedItems<Item>,
    private readonly options: Options<Item>,
  ) {
    super()
    this.state = { ...source.state, shown: options.shown }
  }

  /** Subscribes to the source, until the returned function is called. */
  follow = () => {
    const leave = this.source.subscribe(this.handleChange)
    this.catchUp() // a page may have arrived since the first render
    this.loadAhead()
    return leave
  }

  stop() {
    if (this.options.ownsSource) this.source.stop()
  }

  loadMore = () => this.source.loadMore()

  show = (shown: number) => {
    this.set({ shown })
    this.loadAhead()
  }

  /** Loads the list again and drops the old items. Returns false if that has failed. */
  restart = async () => {
    if (await this.source.reload()) return false
    this.set(this.source.state)
    this.show(0)
    return true
  }

  private handleChange = () => {
    this.catchUp()
    if (!this.state.failure) this.loadAhead()
  }

  private catchUp() {
    const { state } = this.source
    this.set({ ...state, items: this.withNewItems(state.items) })
  }

  private withNewItems(next: Item[] | null) {
    const { items } = this.state
    if (!items || !next) return next ?? items
    const { idOf } = this.options
    const ids = new Set(items.map(idOf))
    return [...items, ...next.filter((item) => !ids.has(idOf(item)))]
  }

  private loadAhead() {
    const { items, shown } = this.state
    if (shown > (items?.length ?? 0) - this.options.ahead) this.loadMore()
  }
}
