/** While `isKept`, no touch inside the view scrolls or opens the browser's menu; until the returned function is called. */
export function keepTouches(view: unknown, isKept: () => boolean) {
  const element = view as HTMLElement
  const keep = (event: Event) => {
    if (isKept() && event.cancelable) event.preventDefault()
  }
  element.addEventListener('touchmove', keep, { passive: false })
  element.addEventListener('contextmenu', keep)
  return () => {
    element.removeEventListener('touchmove', keep)
    element.removeEventListener('contextmenu', keep)
  }
}
