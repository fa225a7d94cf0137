import type { ViewProps } from 'react-native'

export const dialog: ViewProps = { role: 'dialog', 'aria-modal': true }

const FOCUSABLE = 'input:enabled, textarea:enabled, iframe, a[href], [tabindex="0"]'

/** Returns whether the element is visible. Covered scenes stay in the page, with their dialogs. */
function isOnTop(element: Element) {
  const { left, top, width, height } = element.getBoundingClientRect()
  const hit = document.elementFromPoint(left + width / 2, top + height / 2)
  return !!hit && (element.contains(hit) || hit.contains(element)) // or its parent, while it is still growing
}

const topDialog = () => [...document.querySelectorAll('[aria-modal=true]')].findLast(isOnTop)

// Keeps the keys in the dialog: by default, Tab also reaches the page below it, and Enter presses the page's focused button.
const keepInDialog = (event: KeyboardEvent) => {
  const isPress = event.key === 'Enter' || event.key === ' '
  const top = (isPress || event.key === 'Tab') && topDialog()
  if (!top) return
  const { activeElement } = document
  const isInside = top.contains(activeElement)
  if (isPress && isInside) return
  if (isPress) event.stopPropagation()
  else {
    const fields = [...top.querySelectorAll<HTMLElement>(FOCUSABLE)]
    if (event.shiftKey) fields.reverse()
    if (isInside && activeElement !== fields.at(-1)) return
    fields[0]?.focus()
  }
  event.preventDefault()
}
document.addEventListener('keydown', keepInDialog, true)
