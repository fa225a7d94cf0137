import type { HostApp } from './hostApp.types'
import { simulator } from './simulator/simulator'

let handlers: (() => boolean)[] = []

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

// An open dialog of the toolkit takes the key for itself, as it does with a phone's back key.
window.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing) return
  for (const handler of handlers.toReversed()) if (handler()) return
  hostApp.exit()
})
