const listeners = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

// One timer for all countdowns on screen, at the turn of the clock's second: they change together, in one redraw.
function wait() {
  timer = setTimeout(
    () => {
      wait()
      for (const listener of [...listeners]) listener()
    },
    1000 - (Date.now() % 1000),
  )
}

/** Calls the listener once a second until the returned function is called. */
export function everySecond(listener: () => void) {
  if (!listeners.size) wait()
  listeners.add(listener)
  return () => {
    if (listeners.delete(listener) && !listeners.size) clearTimeout(timer)
  }
}
