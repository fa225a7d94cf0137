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
  // The keyboard moves only after the tap that has moved the focus, and stays from field to field.
  const follow = () =>
    setTimeout(
      () => change(isTextField(document.activeElement) ? Number(simulator?.answers['keyboard.height']) || 0 : 0),
      100,
    )
  document.addEventListener('focusin', follow)
  document.addEventListener('focusout', follow)
} else {
  // A phone's browser takes the keyboard's place from the part of the page that one sees; its own bars are lower.
  window.visualViewport?.addEventListener('resize', () => {
    const covered = window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)
    change(covered > 120 ? covered : 0)
  })
}

// A button takes no focus from a field, as on a phone: a field's own button would be gone before it is pressed.
document.addEventListener('mousedown', (event) => {
  const { target } = event
  if (isTextField(document.activeElement) && target instanceof Element && target.closest('[role=button]'))
    event.preventDefault()
})

export const keyboard: KeyboardWatch = {
  subscribe: (onShow, onHide) => heights.subscribe((next) => (next > 0 ? onShow(next) : onHide())),
  dismiss() {
    const field = document.activeElement
    // In a browser a tap on the field itself also reaches the views around it, which dismiss the keyboard when tapped.
    if (isTextField(field) && window.event?.target !== field) (field as HTMLElement).blur()
  },
}
