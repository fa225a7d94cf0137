import type { SceneTransition } from './sceneTransition.types'

/** The system's own. */
export const sceneTransition: SceneTransition = {}
