import { sameUserCheck } from './GlobalState'

/**
 * Ignores further calls until the first has ended, however often a button is pressed:
 *
 *     const remove = () => this.removals.run(async () => { … })
 *
 * After a sign-out the next user doesn't have to wait for it. Not needed where a loading state already disables the
 * button.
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
