import type { ApiResponse } from '@/api/Api'
import type { VerifySocialParams } from '@/core/participation'
import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'

export interface SettingsScenes {
  deleteUser: { account_name: string }
  notificationSection: undefined
  privacySection: undefined
  infoAppSection: undefined
  /** From a link. */
  accountSection: { igBasicErrorMessage?: string }
  /** From a link. */
  socialSection: { igBasicErrorMessage?: string }
  supportSection: undefined
  changeEmail: {
    title: string
    /** The account has no confirmed address yet. */
    isFirstTimeEmailInsert: boolean
    /** Told the address that waits for its confirmation, or the confirmed one when the change is cancelled. */
    onChange?: (email: string) => void
    /** The confirmed address, empty when none. */
    email: string
    new_email: string | null
  }
  settings: undefined
  /** Which rows have a red dot. `refresh` is set anew to make an open menu load again. */
  menu: { sectionNotifications?: Record<string, boolean>; refresh?: boolean }
  connectSocial: {
    title: string
    subtitle: string
    placeholder: string
    searchingCallback?: (text: string) => Promise<ApiResponse<unknown>>
    connectionCallback?: (name: string) => Promise<ApiResponse<unknown>>
    confirmationCallback?: (name: string) => Promise<ApiResponse<unknown>>
  }
  verifySocial: VerifySocialParams
}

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
  { key: 'verifySocial', load: () => import('./tiktok/VerifySocial').then((m) => m.VerifySocial) },
]
