import type { ViewProps } from 'react-native'

export const dialog: ViewProps = { role: 'dialog', 'aria-modal': true }

const STOPS = 'input:enabled, textarea:enabled, iframe, a[href], [tabindex="0"]'

/** Scenes that are covered stay in the page. */
function isOnTop(element: Element) {
  const { left, top, width, height } = element.getBoundingClientRect()
  const seen = document.elementFromPoint(left + width / 2, top + height / 2)
  return !!seen && (element.contains(seen) || seen.contains(element)) // around it while it is still growing
}

// By itself the Tab key leads on to the page below the dialog.
document.addEventListener('keydown', (event) => {
  const top = event.key === 'Tab' && [...document.querySelectorAll('[aria-modal=true]')].findLast(isOnTop)
  if (!top) return
  const stops = [...top.querySelectorAll<HTMLElement>(STOPS)]
  if (event.shiftKey) stops.reverse()
  const { activeElement } = document
  if (top.contains(activeElement) && activeElement !== stops.at(-1)) return
  event.preventDefault()
  stops[0]?.focus()
})
