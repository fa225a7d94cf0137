import type { SceneRoute } from './SceneRoute'
import { standardBar } from './standardBar'

export const sharedScenes: SceneRoute[] = [{ key: 'customWebView', ...standardBar, borderBottom: true }]
