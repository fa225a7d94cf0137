import type { Paginator } from '@/api/Paginator'
import type { GalleryParams } from '@/core/openers'
import { Strings } from '@/core/Strings'
import { Router } from '@/navigation/Router'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { plainBar, standardBar } from '@/navigation/standardBar'
import { forMembers } from '@/session/forMembers'

export interface PhotoScenes {
  dashboard: undefined
  /** One campaign's photos. */
  dashboardClone: { title: string; campaignId: number }
  photoLikes: { paginator: Paginator; title?: string }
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
    rightAction: [{ icon: 'magnify', action: () => forMembers(() => Router.push('searchView')) }],
  },
  { key: 'dashboardClone', ...standardBar, hasShadowHeader: true, clone: true },
  { key: 'photoLikes', ...standardBar, title: Strings.title_photo_likes, hasShadowHeader: true },
  { key: 'photoGallery' },
  { key: 'imageZoomResponder' },
]
