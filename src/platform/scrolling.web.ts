/** In milliseconds: a list that hasn't moved for so long has stopped. */
const REST = 100

let movedAt = Number.NEGATIVE_INFINITY

export const isScrolling = () => performance.now() - movedAt < REST

const noteMove = () => {
  movedAt = performance.now()
}
// The wheel and the finger are a frame ahead of the list.
for (const type of ['scroll', 'wheel', 'touchmove']) addEventListener(type, noteMove, { capture: true, passive: true })

// A browser puts a covered list at its top without a word, and back at its place when it is seen again. Whoever follows the
// list may have read its place in between, and would draw it so: it reports once more.
const followed = new WeakSet<Element>()
const covered = new WeakSet<Element>()
const sizes = new ResizeObserver((entries) => {
  for (const { target, contentRect } of entries) {
    if (!contentRect.height) covered.add(target)
    else if (covered.delete(target)) target.dispatchEvent(new Event('scroll'))
  }
})

function follow({ target }: Event) {
  if (!(target instanceof Element) || followed.has(target)) return
  followed.add(target)
  sizes.observe(target)
}
addEventListener('scroll', follow, { capture: true, passive: true })

// Nothing looks different under a mouse. But the toolkit's touchables draw themselves again when one comes over them, and
// while a list moves under it React would begin the list's new rows anew each time.
for (const type of ['pointerenter', 'pointerover', 'pointerout', 'mouseover', 'mouseout'])
  addEventListener(type, (event) => event.stopPropagation(), { capture: true })

// React draws heavy rows in short steps and asks for the next one by `setImmediate`. Browsers have none, and React then
// sends itself messages, which a browser that scrolls prefers to the frames: the list stood still until all was drawn.
// Here a frame comes between two steps.
const { port1, port2 } = new MessageChannel()
const steps: (() => void)[] = []
let isStepping = false
const goOn = () => port2.postMessage(0)
port1.onmessage = () => {
  isStepping = true
  try {
    steps.shift()?.()
  } finally {
    isStepping = false
  }
}

function goOnAfterFrame() {
  const timer = setTimeout(goOn, REST) // a page that nobody sees has no frames
  requestAnimationFrame(() => {
    clearTimeout(timer)
    goOn()
  })
}

const setImmediate = (step: () => void) => {
  steps.push(step)
  if (isStepping && isScrolling()) goOnAfterFrame()
  else goOn()
}
Object.assign(globalThis, { setImmediate })
