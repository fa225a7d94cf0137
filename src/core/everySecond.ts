import { isScrolling } from '@/platform/scrolling'

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

// One timer for all countdowns on the screen, at every full second of the clock: they change together, in one render.
const wait = () => {
  timer = setTimeout(tick, 1000 - (Date.now() % 1000))
}

function tick() {
  // Wait while a list is scrolling: an update would make React start rendering the next rows again.
  if (isScrolling()) timer = setTimeout(tick, 100)
  else {
    wait()
    for (const listener of [...listeners]) listener()
  }
}

/** Calls the listener once a second until the returned function is called. */
export function everySecond(listener: () => void) {
  if (!listeners.size) wait()
  listeners.add(listener)
  return () => {
    if (listeners.delete(listener) && !listeners.size) clearTimeout(timer)
  }
}
