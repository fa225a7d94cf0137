import type { KeyboardWatch } from './keyboard.types'
import { Signal } from './signal'
import { simulator } from './simulator/simulator'

const heights = new Signal<number>()
let height = 0

const change = (next: number) => {
  if (next === height) return
  height = next
  heights.emit(next)
}

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches('input:not([type=file]), textarea, [contenteditable=true]')

if (simulator) {
  // As on a phone, the keyboard moves only after the tap that has moved the focus, and stays open between two fields.
  const follow = () =>
    setTimeout(
      () => change(isTextField(document.activeElement) ? Number(simulator?.answers['keyboard.height']) || 0 : 0),
      100,
    )
  document.addEventListener('focusin', follow)
  document.addEventListener('focusout', follow)
} else {
  // In a phone's browser, the keyboard makes the visual viewport smaller. So do the browser's own bars, but by less.
  window.visualViewport?.addEventListener('resize', () => {
    const covered = window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)
    change(covered > 120 ? covered : 0)
  })
}

// As on a phone, pressing a button leaves the focus in the text field. Otherwise a button that is only shown while the
// field has the focus would disappear before the click.
document.addEventListener('mousedown', (event) => {
  const { target } = event
  if (isTextField(document.activeElement) && target instanceof Element && target.closest('[role=button]'))
    event.preventDefault()
})

export const keyboard: KeyboardWatch = {
  subscribe(onShow, onHide) {
    if (height > 0) onShow(height) // it stays open when a new scene's field takes the focus, and says nothing then
    return heights.subscribe((next) => (next > 0 ? onShow(next) : onHide()))
  },
  dismiss() {
    const field = document.activeElement
    // In the browser, a tap on the field also reaches the views around it, which then call this: keep the keyboard.
    if (isTextField(field) && window.event?.target !== field) (field as HTMLElement).blur()
  },
}
