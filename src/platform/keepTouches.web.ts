/**
 * While `isKept` returns true, a touch inside the view doesn't scroll, doesn't open the browser's menu, and doesn't
 * click the element that is under the finger at the end. Returns the cleanup.
 */
export function keepTouches(view: unknown, isKept: () => boolean) {
  const element = view as HTMLElement
  const keep = (event: Event) => {
    if (isKept() && event.cancelable) event.preventDefault()
  }
  element.addEventListener('touchmove', keep, { passive: false })
  element.addEventListener('touchend', keep)
  element.addEventListener('contextmenu', keep)
  return () => {
    element.removeEventListener('touchmove', keep)
    element.removeEventListener('touchend', keep)
    element.removeEventListener('contextmenu', keep)
  }
}
