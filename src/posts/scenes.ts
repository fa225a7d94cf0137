import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'

export const postScenes: SceneRoute[] = [
  { key: 'postsList', ...standardBar, hasShadowHeader: true },
  { key: 'postCreation' },
  { key: 'postDetail' },
  { key: 'photoCommentsDetail' },
]
