/** The search that follows a text field: it begins once the typing pauses, and only the newest one counts. */
export class TypedSearch {
  private turn = 0
  private timer: ReturnType<typeof setTimeout> | undefined

  /** Gives up the search before, waiting or sent. The answer tells, any time later, whether no newer one has begun. */
  begin() {
    clearTimeout(this.timer)
    const turn = ++this.turn
    return () => turn === this.turn
  }

  /** Gives up the search before and runs this one after a pause of so many milliseconds. */
  beginAfter(pause: number, search: () => void) {
    this.begin()
    this.timer = setTimeout(search, pause)
  }
}
