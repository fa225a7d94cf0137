/** Less is a touchpad's, whose swipes the browser itself brings to the next page. */
const NOTCH = 50

const upwards = { place: 'scrollTop', window: 'clientHeight', length: 'scrollHeight', overflow: 'overflowY' } as const
const sideways = { place: 'scrollLeft', window: 'clientWidth', length: 'scrollWidth', overflow: 'overflowX' } as const

/** A browser takes a turn of the wheel for a small step, and then goes back to the page it stood on. */
export function wheelPages(list: unknown, isHorizontal: boolean, turn: (pages: number) => void) {
  const element = list as HTMLElement
  const axis = isHorizontal ? sideways : upwards

  /** On a page a long text may scroll for itself, until it has come to its end. */
  const movesOnPage = ({ target }: WheelEvent, way: number) => {
    for (let part = target as HTMLElement | null; part && part !== element; part = part.parentElement) {
      const room = way > 0 ? part[axis.length] - part[axis.window] - part[axis.place] : part[axis.place]
      if (room >= 1 && /auto|scroll/.test(getComputedStyle(part)[axis.overflow])) return true
    }
    return false
  }

  const handle = (event: WheelEvent) => {
    const way = isHorizontal ? event.deltaX : event.deltaY
    if (Math.abs(way) < NOTCH || !event.cancelable || movesOnPage(event, way)) return
    event.preventDefault()
    turn(Math.sign(way))
  }
  element.addEventListener('wheel', handle, { passive: false })
  return () => element.removeEventListener('wheel', handle)
}
