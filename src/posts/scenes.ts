import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import type { PhotoCommentsParams } from './comments/PhotoCommentsDetail'
import type { PostsListParams } from './forum/PostsList'

export interface PostScenes {
  postsList: PostsListParams & { title: string }
  postCreation: {
    /** The campaign's. */
    id: number
    /** After a moderator's post, which is online at once. */
    refreshCallback: () => void
    /** After anyone else's, which waits for approval. */
    refreshCallbackWaiting: () => void
    isAppModerator: boolean
  }
  postDetail: { postId: number; campaignId: number; commentId?: number; refreshCallback?: () => void }
  photoCommentsDetail: PhotoCommentsParams
}

export const postScenes: SceneRoute[] = [
  {
    key: 'postsList',
    ...standardBar,
    hasShadowHeader: true,
    load: () => import('./forum/PostsList').then((m) => m.PostsList),
  },
  { key: 'postCreation' },
  { key: 'postDetail' },
  {
    key: 'photoCommentsDetail',
    load: () => import('./comments/PhotoCommentsDetail').then((m) => m.PhotoCommentsDetail),
  },
]
