// Lets the mouse scroll horizontal rows and lists of pages by dragging, since it can't swipe.

const axes = {
  horizontal: {
    place: 'scrollLeft',
    mouse: 'clientX',
    length: 'scrollWidth',
    window: 'clientWidth',
    start: 'offsetLeft',
    overflow: 'overflowX',
    padding: 'scrollPaddingLeft',
  },
  vertical: {
    place: 'scrollTop',
    mouse: 'clientY',
    length: 'scrollHeight',
    window: 'clientHeight',
    start: 'offsetTop',
    overflow: 'overflowY',
    padding: 'scrollPaddingTop',
  },
} as const

type Axis = (typeof axes)[keyof typeof axes]

interface Drag {
  list: HTMLElement
  axis: Axis
}

const isScrollable = ({ list, axis }: Drag) => /auto|scroll/.test(getComputedStyle(list)[axis.overflow])

/** The list that a drag along this axis scrolls. Vertical ones only if they snap: the wheel scrolls the others. */
function findList(element: HTMLElement | null, axis: Axis): Drag[] {
  for (let list = element; list; list = list.parentElement) {
    if (list[axis.length] <= list[axis.window]) continue
    const isMoved = axis === axes.horizontal || getComputedStyle(list).scrollSnapType !== 'none'
    if (isMoved && isScrollable({ list, axis })) return [{ list, axis }]
  }
  return []
}

const THROW_MS = 150
/** A drag over more than this part of a page turns it. */
const TURN = 1 / 6

/**
 * Returns where a released list stops. A list of pages: at the next page, or back at the same one. Any other list that
 * snaps: at the item nearest to the end of its movement.
 */
function restOf({ list, axis }: Drag, from: number, to: number, speed: number) {
  const style = getComputedStyle(list)
  const items = style.scrollSnapType === 'none' ? [] : ([...(list.firstElementChild?.children ?? [])] as HTMLElement[])
  const stops = items.map((item) => item[axis.start] - (Number.parseFloat(style[axis.padding]) || 0))
  const window = list[axis.window]
  const isPaged = Math.abs((stops[1] ?? 0) - (stops[0] ?? 0) - window) <= 1
  const turned = Math.abs(to - from) > window * TURN ? Math.sign(to - from) * window : 0
  const thrown = isPaged ? from + turned : to + speed * THROW_MS
  const [rest = thrown] = stops.sort((a, b) => Math.abs(a - thrown) - Math.abs(b - thrown))
  return Math.max(0, Math.min(Math.round(rest), list[axis.length] - window))
}

/** Ends the animation of the list that was released last. */
let settle = () => {}

function startDrag(drags: Drag[], start: MouseEvent) {
  settle()
  let drag: Drag | undefined
  let from = 0
  let snapping = ''
  let last = start
  let speed = 0

  const move = (event: MouseEvent) => {
    if (!drag) {
      // The mouse's first direction decides between a horizontal and a vertical list. A list may have been locked since
      // the press, because the mouse drags something inside it.
      drag = drags.find((one) => Math.abs(event[one.axis.mouse] - start[one.axis.mouse]) >= 5 && isScrollable(one))
      if (!drag) return
      from = drag.list[drag.axis.place]
      snapping = drag.list.style.scrollSnapType
      drag.list.style.scrollSnapType = 'none'
    }
    const { list, axis } = drag
    speed = (last[axis.mouse] - event[axis.mouse]) / Math.max(event.timeStamp - last.timeStamp, 1)
    last = event
    list[axis.place] = from + start[axis.mouse] - event[axis.mouse]
  }

  const end = (event: MouseEvent) => {
    document.removeEventListener('mousemove', move)
    if (!drag) return
    // Releasing the mouse must not open the card below it.
    const swallow = (click: Event) => click.stopPropagation()
    window.addEventListener('click', swallow, true)
    setTimeout(() => window.removeEventListener('click', swallow, true))

    const { list, axis } = drag
    const isThrown = event.timeStamp - last.timeStamp < 50
    list.style.scrollSnapType = snapping
    const rest = restOf(drag, from, from + start[axis.mouse] - event[axis.mouse], isThrown ? speed : 0)
    list.style.scrollSnapType = 'none'
    let frame = 0
    settle = () => {
      cancelAnimationFrame(frame)
      list[axis.place] = rest
      list.style.scrollSnapType = snapping
      settle = () => {}
    }
    const glide = () => {
      const way = rest - list[axis.place]
      // A list without a size is hidden or gone, and never moves.
      if (Math.abs(way) < 1 || !list[axis.window]) return settle()
      list[axis.place] += Math.sign(way) * Math.ceil(Math.abs(way) / 6)
      frame = requestAnimationFrame(glide)
    }
    glide()
  }

  document.addEventListener('mousemove', move)
  document.addEventListener('mouseup', end, { once: true })
}

document.addEventListener('mousedown', (event) => {
  const element = event.button === 0 && event.target instanceof HTMLElement ? event.target : null
  const drags = [...findList(element, axes.horizontal), ...findList(element, axes.vertical)]
  if (!drags.length) return
  event.preventDefault() // or the drag selects text
  startDrag(drags, event)
})

export {}
