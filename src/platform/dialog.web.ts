import type { ViewProps } from 'react-native'

export const dialog: ViewProps = { role: 'dialog', 'aria-modal': true }

const FOCUSABLE = 'input:enabled, textarea:enabled, iframe, a[href], [tabindex="0"]'

/** Returns whether the element is visible. Covered scenes stay in the page, with their dialogs. */
function isOnTop(element: Element) {
  const { left, top, width, height } = element.getBoundingClientRect()
  const hit = document.elementFromPoint(left + width / 2, top + height / 2)
  return !!hit && (element.contains(hit) || hit.contains(element)) // or its parent, while it is still growing
}

// Keeps the focus in the dialog: by default, Tab also reaches the page below it.
document.addEventListener('keydown', (event) => {
  const top = event.key === 'Tab' && [...document.querySelectorAll('[aria-modal=true]')].findLast(isOnTop)
  if (!top) return
  const fields = [...top.querySelectorAll<HTMLElement>(FOCUSABLE)]
  if (event.shiftKey) fields.reverse()
  const { activeElement } = document
  if (top.contains(activeElement) && activeElement !== fields.at(-1)) return
  event.preventDefault()
  fields[0]?.focus()
})
