/** Less is a touchpad's, whose swipes the browser itself brings to the next page. */
const NOTCH = 50

/** A browser takes a turn of the wheel for a small step, and then goes back to the page it stood on. */
export function wheelPages(list: unknown, isHorizontal: boolean, turn: (pages: number) => void) {
  const element = list as HTMLElement
  const handle = (event: WheelEvent) => {
    const way = isHorizontal ? event.deltaX : event.deltaY
    if (Math.abs(way) < NOTCH || !event.cancelable) return
    event.preventDefault()
    turn(Math.sign(way))
  }
  element.addEventListener('wheel', handle, { passive: false })
  return () => element.removeEventListener('wheel', handle)
}
