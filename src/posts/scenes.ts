import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import type { PhotoCommentsParams } from './comments/PhotoCommentsDetail'
import type { PostDetailParams } from './comments/PostDetail'
import type { PostCreationParams } from './creation/PostCreation'
import type { PostsListParams } from './forum/PostsList'

export interface PostScenes {
  postsList: PostsListParams & { title: string }
  postCreation: PostCreationParams
  postDetail: PostDetailParams
  photoCommentsDetail: PhotoCommentsParams
}

export const postScenes: SceneRoute[] = [
  {
    key: 'postsList',
    ...standardBar,
    hasShadowHeader: true,
    load: () => import('./forum/PostsList').then((m) => m.PostsList),
  },
  {
    key: 'postCreation',
    hidesUploads: true,
    load: () => import('./creation/PostCreation').then((m) => m.PostCreation),
  },
  { key: 'postDetail', load: () => import('./comments/PostDetail').then((m) => m.PostDetail) },
  {
    key: 'photoCommentsDetail',
    load: () => import('./comments/PhotoCommentsDetail').then((m) => m.PhotoCommentsDetail),
  },
]
