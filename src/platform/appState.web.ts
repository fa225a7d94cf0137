import type { AppStateWatch } from './appState.types'
import { Signal } from './signal'
import { simulator } from './simulator/simulator'

const ofPage = () => (document.visibilityState === 'hidden' ? 'background' : 'active')

const states = new Signal<string>()
let current = ofPage()

const change = (state: string) => {
  if (state === current) return
  current = state
  states.emit(state)
}

if (simulator) {
  simulator.setState(current)
  simulator.states.subscribe(change)
}
document.addEventListener('visibilitychange', () => (simulator ? simulator.setState(ofPage()) : change(ofPage())))

export const appState: AppStateWatch = { current: () => current, subscribe: states.subscribe }
