import { Api, type ApiParams } from '@/api/Api'
import { textsOf } from '@/api/read'
import { getDeviceCountryAndLocale, getDeviceInfo } from '@/core/deviceFacts'
import { sameUserCheck } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showError } from '@/navigation/message'
import { Router } from '@/navigation/Router'
import { device } from '@/platform/device'
import { facebook } from '@/platform/facebook'
import type { FacebookLogin } from '@/platform/facebook.types'
import { push } from '@/platform/push'
import { AccountService } from '@/session/AccountService'
import { branchCampaigns } from '@/session/storedLists'

/** The parameters about the device that a sign-in or a registration sends. */
export type AuthParams = {
  params: ApiParams & {
    /** Empty if there is none yet: then the app registers it after the sign-in. */
    device_token: string
    device_info: string
    device_locale: string
    /** 0 is Android. */
    device_platform: 0 | 1
    device_app_version: string
    /** JSON of the opened links that aren't reported yet. */
    branchCampaigns: string | null
  }
}

export async function getAuthParam(extra: ApiParams | null = null): Promise<AuthParams> {
  const links = await branchCampaigns()
  const token = await push.getToken()
  return {
    params: {
      ...extra,
      device_token: token,
      device_info: getDeviceInfo(),
      device_locale: getDeviceCountryAndLocale(),
      device_platform: device.os === 'android' ? 0 : 1,
      device_app_version: device.buildNumber,
      branchCampaigns: links.length ? JSON.stringify(links) : null,
    },
  }
}

export type FacebookAttempt =
  | { success: true; data: FacebookLogin } // also if the user cancelled it
  | { success: false; showMessage: boolean }

/**
 * Signs in to Facebook with the permissions that the service asks for. Never fails. Shows nothing once `isWanted`
 * returns false.
 */
export async function modalLoginFb(igb = false, isWanted = sameUserCheck()): Promise<FacebookAttempt> {
  let permissions: string[]
  try {
    permissions = (await AccountService.getFbPermissions(igb)).data.fbPermissions
  } catch {
    return { success: false, showMessage: false }
  }
  if (!isWanted()) return { success: false, showMessage: false }
  try {
    if (await facebook.requestTracking()) return { success: true, data: await facebook.logIn(permissions) }
    if (isWanted()) showError(Strings.message_facebook_tracking)
    return { success: false, showMessage: false }
  } catch {
    return { success: false, showMessage: true }
  }
}

/** Counts the opened sheets, so that a guest who taps again while the service is slow gets only one. */
let openedSheets = 0

/** Opens the sign-in sheet, for guests who try something that needs an account. */
export function modalauthentication() {
  const before = openedSheets
  Api.get('api/users/socialToLogin').then(
    ({ data }) => {
      if (before !== openedSheets) return
      openedSheets++
      Router.push('modalauthentication', { social: textsOf(data) })
    },
    () => {}, // without an answer, no sheet opens
  )
}
