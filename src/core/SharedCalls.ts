import { GLOBAL_USER_ID, GlobalState } from './GlobalState'

/**
 * Calls that must not be sent twice, such as purchases. While one is under way, the user's next one for the same thing
 * joins it. A call outlives the screen that has sent it, and the next user doesn't wait for it.
 */
export class SharedCalls {
  private readonly underWay = new Map<string, Promise<void>>()

  private keyOf = (thing: string | number) => `${GlobalState.get(GLOBAL_USER_ID)} ${thing}`

  /** The user's call for the thing, if one is under way. */
  find = (thing: string | number) => this.underWay.get(this.keyOf(thing))

  run(thing: string | number, send: () => Promise<void>) {
    const key = this.keyOf(thing)
    const call = this.underWay.get(key) ?? send().finally(() => this.underWay.delete(key))
    this.underWay.set(key, call)
    return call
  }
}
