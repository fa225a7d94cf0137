import { GLOBAL_USER_ID, GlobalState } from './GlobalState'

/**
 * For calls that must not be sent twice, such as purchases. While one is under way, the user's next call for the same
 * thing waits for the same answer, even from another screen. The next user's calls are independent of it.
 */
export class SharedCalls {
  private readonly underWay = new Map<string, Promise<void>>()

  private keyOf = (thing: string | number) => `${GlobalState.get(GLOBAL_USER_ID)} ${thing}`

  /** The user's call under way for the thing, if there is one. */
  find = (thing: string | number) => this.underWay.get(this.keyOf(thing))

  run(thing: string | number, send: () => Promise<void>) {
    const key = this.keyOf(thing)
    const call = this.underWay.get(key) ?? send().finally(() => this.underWay.delete(key))
    this.underWay.set(key, call)
    return call
  }
}
