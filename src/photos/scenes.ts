import { Strings } from '@/core/Strings'
import type { GalleryParams } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { plainBar, standardBar } from '@/navigation/standardBar'
import { requireSignIn } from '@/session/requireSignIn'
import type { PhotoLikesParams } from './PhotoLikes'

export interface PhotoScenes {
  dashboard: undefined
  /** One campaign's photos. */
  dashboardClone: { title: string; campaignId: number }
  photoLikes: PhotoLikesParams
  photoGallery: GalleryParams
  imageZoomResponder: undefined
}

export const photoScenes: SceneRoute[] = [
  {
    key: 'dashboard',
    isTab: true,
    iconName: 'home',
    ...plainBar,
    title: Strings.title_dashboard,
    hasShadowHeader: true,
    rightAction: [{ icon: 'magnify', action: () => requireSignIn(() => Router.push('searchView')) }],
    load: () => import('./feed/Feed').then((m) => m.Feed),
  },
  {
    key: 'dashboardClone',
    ...standardBar,
    hasShadowHeader: true,
    clone: true,
    load: () => import('./feed/FeedList').then((m) => m.FeedList),
  },
  {
    key: 'photoLikes',
    ...standardBar,
    title: Strings.title_photo_likes,
    hasShadowHeader: true,
    load: () => import('./PhotoLikes').then((m) => m.PhotoLikes),
  },
  { key: 'photoGallery', load: () => import('./gallery/PhotoGallery').then((m) => m.PhotoGallery) },
  { key: 'imageZoomResponder' },
]
