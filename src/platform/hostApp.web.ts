import type { HostApp } from './hostApp.types'
import { simulator } from './simulator/simulator'

let handlers: (() => boolean)[] = []

export const hostApp: HostApp = {
  // A page can't close the tab that the user opened.
  exit: () => simulator?.note('hostApp.exit'),
  restart: () => window.location.reload(),
  onBack(handler) {
    handlers = [...handlers, handler]
    return () => {
      handlers = handlers.filter((other) => other !== handler)
    }
  },
}

// Escape is the back key. `Modal` and the simulator's `back` rely on `keyup`.
window.addEventListener('keyup', (event) => {
  if (event.key !== 'Escape' || event.isComposing) return
  for (const handler of handlers.toReversed()) if (handler()) return
  hostApp.exit()
})
