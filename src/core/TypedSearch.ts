import { Latest } from './Latest'

/** The search that follows a text field: it begins once the typing pauses, and only the newest one counts. */
export class TypedSearch {
  private searches = new Latest()
  private timer: ReturnType<typeof setTimeout> | undefined

  /** Gives up the search that waits or is under way. */
  stop() {
    clearTimeout(this.timer)
    this.searches.stop()
  }

  /** In place of any search before. The answer tells, any time later, whether this one still counts. */
  begin() {
    clearTimeout(this.timer)
    return this.searches.begin()
  }

  /** Runs the search once this many milliseconds have passed without another. */
  beginAfter(pause: number, search: () => void) {
    this.stop()
    this.timer = setTimeout(search, pause)
  }
}
