/** Smaller steps come from a touchpad: the browser itself turns the page after such a swipe. */
const NOTCH = 50

const vertical = { place: 'scrollTop', window: 'clientHeight', length: 'scrollHeight', overflow: 'overflowY' } as const
const horizontal = { place: 'scrollLeft', window: 'clientWidth', length: 'scrollWidth', overflow: 'overflowX' } as const

/** Turns one page per wheel step. The browser itself would scroll only a little and then snap back to the same page. */
export function wheelPages(list: unknown, isHorizontal: boolean, turn: (pages: number) => void) {
  const element = list as HTMLElement
  const axis = isHorizontal ? horizontal : vertical

  /** Returns whether something inside the page, such as a long text, can still scroll in this direction. */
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
