import { Latest } from './Latest'

/** Searches while the user types: starts after a pause in the typing, and only the latest search counts. */
export class TypedSearch {
  private searches = new Latest()
  private timer: ReturnType<typeof setTimeout> | undefined

  /** Cancels the waiting search, and ignores the answer of a running one. */
  stop() {
    clearTimeout(this.timer)
    this.searches.stop()
  }

  /**
   * Starts a search at once, and makes the earlier ones outdated. The returned function returns whether this one is
   * still the latest.
   */
  begin() {
    clearTimeout(this.timer)
    return this.searches.begin()
  }

  /** Runs the search after a pause (in milliseconds), unless another one starts before. */
  beginAfter(pause: number, search: () => void) {
    this.stop()
    this.timer = setTimeout(search, pause)
  }
}
