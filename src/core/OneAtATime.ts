/**
 * Of several calls only the first counts until it has ended, however often a button is pressed:
 *
 *     const remove = () => this.removals.run(async () => { … })
 *
 * Where the user sees that something is under way, that state itself keeps the next press away.
 */
export class OneAtATime {
  isBusy = false

  run = async (work: () => Promise<unknown>) => {
    if (this.isBusy) return
    this.isBusy = true
    try {
      await work()
    } finally {
      this.isBusy = false
    }
  }
}
