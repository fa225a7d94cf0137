import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'

export const settingsScenes: SceneRoute[] = [
  { key: 'deleteUser', ...standardBar, title: Strings.label_delete_account, borderBottom: true },
  { key: 'notificationSection', ...standardBar, title: Strings.title_notifications, borderBottom: true },
  { key: 'privacySection', ...standardBar, title: Strings.title_content_and_privacy, borderBottom: true },
  { key: 'infoAppSection', ...standardBar, title: Strings.title_info_app, borderBottom: true },
  { key: 'accountSection', ...standardBar, title: Strings.label_account, borderBottom: true },
  { key: 'socialSection', ...standardBar, title: Strings.label_social_linking, borderBottom: true },
  { key: 'supportSection', ...standardBar, title: Strings.title_support, borderBottom: true },
  { key: 'changeEmail', ...standardBar, title: Strings.label_change_email, borderBottom: true },
  { key: 'settings', ...standardBar, title: Strings.title_info_app, borderBottom: true },
  { key: 'menu', ...standardBar, title: Strings.label_settings, hasShadowHeader: true },
  { key: 'connectSocial', ...standardBar, titleCustomStyle: FontStyle.text_medium_17 },
  { key: 'verifySocial' },
]
