import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'
import type { Splash } from './splash.types'

preventAutoHideAsync().catch(() => {}) // if this fails, the splash screen disappears with the first view

export const splash: Splash = {
  hide: () => void hideAsync().catch(() => {}),
}
