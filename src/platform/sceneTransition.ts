import type { HiddenTab, SceneTransition } from './sceneTransition.types'

/** The system's default. */
export const sceneTransition: SceneTransition = {}

export const hiddenTab: HiddenTab = undefined
