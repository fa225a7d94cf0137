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

// On release, like the toolkit's own dialogs: an open one takes the key for itself, as it does on a phone.
window.addEventListener('keyup', (event) => {
  if (event.key !== 'Escape' || event.isComposing) return
  for (const handler of handlers.toReversed()) if (handler()) return
  hostApp.exit()
})
