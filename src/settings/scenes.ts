import { Strings } from '@/core/Strings'
import type { VerifySocialParams } from '@/entries/verifyAccount'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import { FontStyle } from '@/theme/FontStyle'
import type { SocialAccountRecord } from './records'
import type { SocialProfile, UsernameSuggestion } from './tiktok/TiktokAccountService'

export interface SettingsScenes {
  deleteUser: { account_name: string }
  notificationSection: undefined
  privacySection: undefined
  infoAppSection: undefined
  /** The error text comes from a link back into the app that couldn't link a network. */
  accountSection: { igBasicErrorMessage?: string }
  /** As for `accountSection`. */
  socialSection: { igBasicErrorMessage?: string }
  supportSection: undefined
  changeEmail: {
    title: string
    /** The account has no confirmed address yet. */
    isFirstTimeEmailInsert: boolean
    /** Called with the address that waits for confirmation, or with the confirmed one if the change is cancelled. */
    onChange?: (email: string) => void
    /** The confirmed address; empty if there is none. */
    email: string
    new_email: string | null
  }
  settings: undefined
  /** The rows with a red dot until the service has answered. `refresh` is set after a new password, but not used. */
  menu: { sectionNotifications?: Record<string, boolean>; refresh?: boolean }
  connectSocial: {
    title: string
    subtitle: string
    placeholder: string
    /** Suggests names while the user types. */
    searchingCallback?: (text: string) => Promise<UsernameSuggestion[]>
    /** Finds the account with this name. */
    connectionCallback?: (text: string) => Promise<SocialProfile | undefined>
    /** Links the account. */
    confirmationCallback: (username: string) => Promise<SocialAccountRecord | undefined>
  }
  verifySocial: VerifySocialParams
}

export const settingsScenes: SceneRoute[] = [
  {
    key: 'deleteUser',
    ...standardBar,
    title: Strings.label_delete_account,
    borderBottom: true,
    load: () => import('./account/DeleteUser').then((m) => m.DeleteUser),
  },
  {
    key: 'notificationSection',
    ...standardBar,
    title: Strings.title_notifications,
    borderBottom: true,
    load: () => import('./notifications/NotificationSection').then((m) => m.NotificationSection),
  },
  {
    key: 'privacySection',
    ...standardBar,
    title: Strings.title_content_and_privacy,
    borderBottom: true,
    load: () => import('./privacy/PrivacySection').then((m) => m.PrivacySection),
  },
  {
    key: 'infoAppSection',
    ...standardBar,
    title: Strings.title_info_app,
    borderBottom: true,
    load: () => import('./info/InfoAppSection').then((m) => m.InfoAppSection),
  },
  {
    key: 'accountSection',
    ...standardBar,
    title: Strings.label_account,
    borderBottom: true,
    load: () => import('./account/AccountSection').then((m) => m.AccountSection),
  },
  {
    key: 'socialSection',
    ...standardBar,
    title: Strings.label_social_linking,
    borderBottom: true,
    load: () => import('./social/SocialSection').then((m) => m.SocialSection),
  },
  {
    key: 'supportSection',
    ...standardBar,
    title: Strings.title_support,
    borderBottom: true,
    load: () => import('./info/SupportSection').then((m) => m.SupportSection),
  },
  {
    key: 'changeEmail',
    ...standardBar,
    title: Strings.label_change_email,
    borderBottom: true,
    load: () => import('./account/ChangeEmail').then((m) => m.ChangeEmail),
  },
  {
    key: 'settings',
    ...standardBar,
    title: Strings.title_info_app,
    borderBottom: true,
    load: () => import('./account/AccountSection').then((m) => m.AccountSection),
  },
  {
    key: 'menu',
    ...standardBar,
    title: Strings.label_settings,
    hasShadowHeader: true,
    load: () => import('./menu/Menu').then((m) => m.Menu),
  },
  {
    key: 'connectSocial',
    ...standardBar,
    titleCustomStyle: FontStyle.text_medium_17,
    load: () => import('./tiktok/ConnectSocial').then((m) => m.ConnectSocial),
  },
  { key: 'verifySocial', load: () => import('./tiktok/VerifySocial').then((m) => m.VerifySocial) },
]
