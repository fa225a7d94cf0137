import { sameUserCheck } from './GlobalState'

/**
 * Of several calls only the first counts until it has ended, however often a button is pressed:
 *
 *     const remove = () => this.removals.run(async () => { … })
 *
 * Whoever signs in meanwhile doesn't wait for what the last user has begun. Where the user sees that something is under
 * way, that state itself keeps the next press away.
 */
export class OneAtATime {
  isBusy = () => false

  run = async (work: () => Promise<unknown>) => {
    if (this.isBusy()) return
    const isBusy = sameUserCheck()
    this.isBusy = isBusy
    try {
      await work()
    } finally {
      if (this.isBusy === isBusy) this.isBusy = () => false
    }
  }
}
