import { isScrolling } from '@/platform/scrolling'

const listeners = new Set<() => void>()
let timer: ReturnType<typeof setTimeout> | undefined

// One timer for all countdowns on screen, at the turn of the clock's second: they change together, in one redraw.
const wait = () => {
  timer = setTimeout(tick, 1000 - (Date.now() % 1000))
}

function tick() {
  // A change while a list moves would make React begin the rows anew that are coming up.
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
