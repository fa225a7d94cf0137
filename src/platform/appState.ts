import { AppState } from 'react-native'
import type { AppStateWatch } from './appState.types'

export const appState: AppStateWatch = {
  current: () => AppState.currentState ?? 'active',
  subscribe(listener) {
    const subscription = AppState.addEventListener('change', listener)
    return () => subscription.remove()
  },
}
