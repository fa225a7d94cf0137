import { Strings } from '@/core/Strings'
import type { SceneRoute } from '@/navigation/SceneRoute'
import { standardBar } from '@/navigation/standardBar'
import type { ApplePage } from '@/platform/appleSignIn.types'
import type { SessionRecord } from '@/session/UserDataStorage'
import { FontStyle } from '@/theme/FontStyle'
import type { RegistrationParams } from './registration/userInfo'

export interface AccountScenes {
  resetPassword: undefined
  registration: RegistrationParams
  /** `hasPassword` asks for the current password first; the other two come from a reset link. */
  changePassword: { hasPassword?: boolean; resetToken?: string; email?: string }
  phoneNumber: { hasNumber?: boolean }
  /** `state` is the sign-in request. If missing, the Instagram account is linked to the signed-in user. */
  instagramLogin: { clientId?: string; state?: Record<string, unknown> }
  appleLogin: ApplePage
  registrationPrompt: { data: SessionRecord }
  boarding: undefined
}

export const accountScenes: SceneRoute[] = [
  {
    key: 'resetPassword',
    load: () => import('@/account/ResetPassword').then((m) => m.ResetPassword),
    ...standardBar,
    title: Strings.label_forgot_your_password,
    borderBottom: true,
  },
  // The wizard sets the action of the back button itself.
  {
    key: 'registration',
    ...standardBar,
    leftAction: { icon: 'back' },
    titleCustomStyle: FontStyle.text_medium_17,
    load: () => import('@/account/registration/Registration').then((m) => m.Registration),
  },
  {
    key: 'changePassword',
    load: () => import('@/account/ChangePassword').then((m) => m.ChangePassword),
    ...standardBar,
    title: Strings.title_set_password,
    borderBottom: true,
  },
  {
    key: 'phoneNumber',
    load: () => import('@/account/PhoneNumber').then((m) => m.PhoneNumber),
    ...standardBar,
    title: Strings.placeholder_phone,
    borderBottom: true,
  },
  { key: 'appleLogin', load: () => import('@/account/AppleLogin').then((m) => m.AppleLogin) },
  { key: 'instagramLogin', load: () => import('@/account/InstagramLogin').then((m) => m.InstagramLogin) },
  {
    key: 'registrationPrompt',
    load: () => import('@/account/registration/RegistrationPrompt').then((m) => m.RegistrationPrompt),
  },
  {
    key: 'boarding',
    swipeBack: false, // a swipe turns the page
    load: () => import('@/account/onboarding/Boarding').then((m) => m.Boarding),
  },
]
