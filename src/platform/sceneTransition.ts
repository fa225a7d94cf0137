import type { HiddenTab, SceneTransition } from './sceneTransition.types'

/** The system's own. */
export const sceneTransition: SceneTransition = {}

export const hiddenTab: HiddenTab = undefined
