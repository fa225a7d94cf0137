import { GLOBAL_IS_WAITING, GlobalState } from './GlobalState'

const running = new Set<Promise<unknown>>()

const update = () => GlobalState.set({ [GLOBAL_IS_WAITING]: running.size > 0 })

/** Shows a spinner over the page until the work has ended. Short work shows none. */
export async function showWait<Result>(work: Promise<Result>): Promise<Result> {
  running.add(work)
  update()
  try {
    return await work
  } finally {
    running.delete(work)
    setTimeout(update) // if the next work begins at once, the spinner stays
  }
}

/** Android may close the app's window behind its photo picker. The picker then never answers the window before. */
export function forgetWaits() {
  running.clear()
  update()
}
