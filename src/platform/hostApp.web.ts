import type { HostApp } from './hostApp.types'
import { simulator } from './simulator/simulator'

let handlers: (() => boolean)[] = []

const back = () => {
  for (const handler of handlers.toReversed()) if (handler()) return
  hostApp.exit()
}

export const hostApp: HostApp = {
  // A page can't close the tab that the user opened.
  exit: () => simulator?.note('hostApp.exit'),
  onBack(handler) {
    handlers = [...handlers, handler]
    return () => {
      handlers = handlers.filter((other) => other !== handler)
    }
  },
}

simulator?.backPresses.subscribe(back)
window.addEventListener('keydown', (event) => {
  if (event.key === 'Escape' && !event.repeat && !event.defaultPrevented) back()
})
