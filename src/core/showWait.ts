import { GLOBAL_IS_WAITING, GlobalState } from './GlobalState'

const running = new Set<Promise<unknown>>()

const tell = () => GlobalState.set({ [GLOBAL_IS_WAITING]: running.size > 0 })

/** Shows a spinner over the page in view until the work has ended. Work that takes only a moment shows none. */
export async function showWait<Result>(work: Promise<Result>): Promise<Result> {
  running.add(work)
  tell()
  try {
    return await work
  } finally {
    running.delete(work)
    setTimeout(tell) // the next work may begin at once: then the spinner stays
  }
}
