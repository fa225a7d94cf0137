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
  document.addEventListener('focusin', ({ target }) => {
    if (isTextField(target)) change(Number(simulator?.answers['keyboard.height']) || 0)
  })
  // The keyboard stays from field to field, and leaves only after the tap that has taken the focus.
  document.addEventListener('focusout', () =>
    setTimeout(() => {
      if (!isTextField(document.activeElement)) change(0)
    }, 100),
  )
} else {
  // A phone's browser takes the keyboard's place from the part of the page that one sees; its own bars are lower.
  window.visualViewport?.addEventListener('resize', () => {
    const covered = window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)
    change(covered > 120 ? covered : 0)
  })
}

export const keyboard: KeyboardWatch = {
  subscribe: (onShow, onHide) => heights.subscribe((next) => (next > 0 ? onShow(next) : onHide())),
  dismiss() {
    if (isTextField(document.activeElement)) (document.activeElement as HTMLElement).blur()
  },
}
