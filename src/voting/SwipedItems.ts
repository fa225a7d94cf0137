import type { PagedItems, PagedState } from '@/api/PagedItems'
import { Model } from '@/core/Model'

interface State<Item> extends PagedState<Item> {
  /** The page on the screen; behind the last item there is one more. */
  shown: number
}

interface Options<Item> {
  idOf(item: Item): number
  /** The page that the screen opens at. */
  shown: number
  /** So many pages are left when the next ones are asked for. */
  ahead: number
  /** Nobody else shows the source. */
  isOwn?: boolean
}

/** A list that a screen swipes through, loaded ahead. Its opener may load it anew, but nothing listed goes. */
export class SwipedItems<Item> extends Model<State<Item>> {
  state: State<Item>

  constructor(
    private readonly source: PagedItems<Item>,
    private readonly options: Options<Item>,
  ) {
    super()
    this.state = { ...source.state, shown: options.shown }
  }

  /** Until the returned function is called. */
  follow = () => {
    const leave = this.source.subscribe(this.take)
    this.catchUp() // a page may have come since the screen was first drawn
    this.loadAhead()
    return leave
  }

  stop() {
    if (this.options.isOwn) this.source.stop()
  }

  loadMore = () => this.source.loadMore()

  show = (shown: number) => {
    this.set({ shown })
    this.loadAhead()
  }

  /** Begins anew, with nothing of what was listed. False: it couldn't be loaded. */
  restart = async () => {
    if (await this.source.reload()) return false
    this.set(this.source.state)
    this.show(0)
    return true
  }

  private take = () => {
    this.catchUp()
    if (!this.state.failure) this.loadAhead()
  }

  private catchUp() {
    const { state } = this.source
    this.set({ ...state, items: this.withNews(state.items) })
  }

  private withNews(next: Item[] | null) {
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
