const isRow = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)

const THROW_MS = 150

/** Where a thrown row comes to rest: on the nearest of its items if it snaps to them. */
function restOf(row: HTMLElement, thrown: number) {
  const { scrollSnapType, scrollPaddingLeft } = getComputedStyle(row)
  const items = scrollSnapType === 'none' ? [] : ([...(row.firstElementChild?.children ?? [])] as HTMLElement[])
  const stops = items.map(({ offsetLeft }) => offsetLeft - (Number.parseFloat(scrollPaddingLeft) || 0))
  const [rest = thrown] = stops.sort((a, b) => Math.abs(a - thrown) - Math.abs(b - thrown))
  return Math.max(0, Math.min(Math.round(rest), row.scrollWidth - row.clientWidth))
}

/** Ends the way of the row that was last let go. */
let settle = () => {}

/** A mouse can't swipe: it moves what scrolls sideways by dragging it. */
function startDrag(row: HTMLElement, start: MouseEvent) {
  settle()
  const { scrollSnapType } = row.style
  const grip = row.scrollLeft + start.clientX
  let dragged = false
  let last = start
  let speed = 0

  const move = (event: MouseEvent) => {
    if (!dragged && Math.abs(event.clientX - start.clientX) < 5) return
    dragged = true
    speed = (last.clientX - event.clientX) / Math.max(event.timeStamp - last.timeStamp, 1)
    last = event
    row.style.scrollSnapType = 'none'
    row.scrollLeft = grip - event.clientX
  }

  const end = (event: MouseEvent) => {
    document.removeEventListener('mousemove', move)
    if (!dragged) return
    // The release opens no card.
    const swallow = (click: Event) => click.stopPropagation()
    window.addEventListener('click', swallow, true)
    setTimeout(() => window.removeEventListener('click', swallow, true))

    const isThrown = event.timeStamp - last.timeStamp < 50
    row.style.scrollSnapType = scrollSnapType
    const rest = restOf(row, grip - event.clientX + (isThrown ? speed * THROW_MS : 0))
    row.style.scrollSnapType = 'none'
    let frame = 0
    settle = () => {
      cancelAnimationFrame(frame)
      row.scrollLeft = rest
      row.style.scrollSnapType = scrollSnapType
      settle = () => {}
    }
    const glide = () => {
      const way = rest - row.scrollLeft
      if (Math.abs(way) < 1) return settle()
      row.scrollLeft += Math.sign(way) * Math.ceil(Math.abs(way) / 6)
      frame = requestAnimationFrame(glide)
    }
    glide()
  }

  document.addEventListener('mousemove', move)
  document.addEventListener('mouseup', end, { once: true })
}

document.addEventListener('mousedown', (event) => {
  let element = event.button === 0 && event.target instanceof HTMLElement ? event.target : null
  while (element && !isRow(element)) element = element.parentElement
  if (!element) return
  event.preventDefault() // no text is selected on the way
  startDrag(element, event)
})

export {}
