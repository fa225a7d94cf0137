import { Api, type ApiParams } from '@/api/Api'
import { textsOf } from '@/api/read'
import { getDeviceCountryAndLocale, getDeviceInfo } from '@/core/deviceFacts'
import { Router } from '@/navigation/Router'
import { device } from '@/platform/device'
import { facebook } from '@/platform/facebook'
import type { FacebookLogin } from '@/platform/facebook.types'
import { push } from '@/platform/push'
import { AccountService } from '@/session/AccountService'
import { branchCampaigns } from '@/session/storedLists'

/** What a sign-in or a registration tells about the device. */
export type AuthParams = {
  params: ApiParams & {
    device_token: string
    device_info: string
    device_locale: string
    /** 0 is Android. */
    device_platform: 0 | 1
    device_app_version: string
    /** JSON of the attributed links not yet reported. */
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
  | { success: true; data: FacebookLogin } // which the user may have cancelled
  | { success: false; showMessage: boolean }

/** Signs in to Facebook with the permissions that the service asks for. Never fails. */
export async function modalLoginFb(igb = false): Promise<FacebookAttempt> {
  let permissions: string[]
  try {
    permissions = (await AccountService.getFbPermissions(igb)).data.fbPermissions
  } catch {
    return { success: false, showMessage: false }
  }
  try {
    return { success: true, data: await facebook.logIn(permissions) }
  } catch {
    return { success: false, showMessage: true }
  }
}

/** Changes when the sheet opens: a guest who taps again while the service is slow gets one sheet, and none later on. */
let sheets = 0

/** Opens the sign-in sheet: what a guest gets who tries something that needs an account. */
export function modalauthentication() {
  const before = sheets
  Api.get('api/users/socialToLogin').then(
    ({ data }) => {
      if (before !== sheets) return
      sheets++
      Router.push('modalauthentication', { social: textsOf(data) })
    },
    () => {}, // the guest stays where he is
  )
}
