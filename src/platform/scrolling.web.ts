/** In milliseconds: a list that hasn't moved for this long has stopped. */
const REST = 100

let movedAt = Number.NEGATIVE_INFINITY

export const isScrolling = () => performance.now() - movedAt < REST

const recordMove = () => {
  movedAt = performance.now()
}
// Wheel and touch events come one frame before the list moves.
for (const type of ['scroll', 'wheel', 'touchmove'])
  addEventListener(type, recordMove, { capture: true, passive: true })

// When a list is hidden, the browser sets its scroll position to 0, and restores it once the list is visible again,
// both without a scroll event. Code that read the position in between would keep the 0, so it gets an event then.
// A swipe that was still moving stays unfinished: a row of cards would stand between two of them.
const followed = new WeakSet<Element>()
const covered = new WeakSet<Element>()
const sizes = new ResizeObserver((entries) => {
  for (const { target, contentRect } of entries) {
    if (!contentRect.height) covered.add(target)
    else if (covered.delete(target)) {
      target.scrollLeft += 0 // snaps
      target.dispatchEvent(new Event('scroll'))
    }
  }
})

function follow({ target }: Event) {
  if (!(target instanceof Element) || followed.has(target)) return
  followed.add(target)
  sizes.observe(target)
}
addEventListener('scroll', follow, { capture: true, passive: true })

// Stops all hover events, since the app has no hover styles. React Native Web's touchables would rerender on each of
// them, and while a list scrolls below the mouse, React would restart the rendering of its new rows each time.
for (const type of ['pointerenter', 'pointerover', 'pointerout', 'mouseover', 'mouseout'])
  addEventListener(type, (event) => event.stopPropagation(), { capture: true })

// React renders heavy rows in short steps and schedules the next one with `setImmediate`. Browsers have none, so React
// would use messages instead. While scrolling, browsers handle those before the next frame: the list froze until all
// rows were rendered. This `setImmediate` waits for a frame between two steps.
const { port1, port2 } = new MessageChannel()
const steps: (() => void)[] = []
let isStepping = false
const runNext = () => port2.postMessage(0)
port1.onmessage = () => {
  isStepping = true
  try {
    steps.shift()?.()
  } finally {
    isStepping = false
  }
}

function runNextAfterFrame() {
  const timer = setTimeout(runNext, REST) // hidden pages have no frames
  requestAnimationFrame(() => {
    clearTimeout(timer)
    runNext()
  })
}

const setImmediate = (step: () => void) => {
  steps.push(step)
  if (isStepping && isScrolling()) runNextAfterFrame()
  else runNext()
}
Object.assign(globalThis, { setImmediate })
