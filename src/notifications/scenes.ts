import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { plainBar } from '@/navigation/standardBar'

export interface NotificationScenes {
  chat: undefined
}

export const notificationScenes: SceneRoute[] = [
  {
    key: 'chat',
    isTab: true,
    iconName: 'notification',
    ...plainBar,
    title: Strings.title_notifications,
    hasShadowHeader: true,
    load: () => import('./centre/Chat').then((m) => m.Chat),
  },
]
