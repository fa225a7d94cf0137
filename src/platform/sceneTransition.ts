import { Platform } from 'react-native'
import type { HiddenTab, SceneTransition } from './sceneTransition.types'

/** The system's default. */
export const sceneTransition: SceneTransition = {}

export const hiddenTab: HiddenTab = undefined

/**
 * Whether the navigators remove hidden scenes from the screen. On iOS, each scene would then have a view controller
 * that decides about the status bar, and `statusBar` would have no effect. There, `HiddenScenes` makes them invisible.
 */
export const detachesScenes = Platform.OS !== 'ios'
