/**
 * While `isKept`, no touch inside the view scrolls, opens the browser's menu, or clicks on what has come under the finger
 * when it is lifted; until the returned function is called.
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
