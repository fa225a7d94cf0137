import type { CustomWebViewOptions } from '@/components/overlays/CustomWebView'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'

export interface SharedScenes {
  customWebView: CustomWebViewOptions
}

export const sharedScenes: SceneRoute[] = [
  {
    key: 'customWebView',
    ...standardBar,
    borderBottom: true,
    load: () => import('@/components/overlays/CustomWebView').then((m) => m.CustomWebView),
  },
]
