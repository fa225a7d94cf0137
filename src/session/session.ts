import { Api } from '@/api/Api'
import { notRemoveFromStorage, notRemoveFromUserStorage, setEnvironment } from '@/core/AppConstants'
import { getDeviceInfo } from '@/core/deviceFacts'
import { GLOBAL_USER_ID, GLOBAL_USER_INFO_PICTURE, GlobalState } from '@/core/GlobalState'
import { inOrder } from '@/core/keyedQueue'
import { Router } from '@/navigation/Router'
import { attribution } from '@/platform/attribution'
import { facebook } from '@/platform/facebook'
import { storage } from '@/platform/storage'
import { setFirstStackKey } from '@/session/tabHistory'
import { SeenStoriesStorage, type SessionRecord, UserDataStorage } from '@/session/UserDataStorage'

export const checkLoggedUser = () => !!Api.API_TOKEN

export const checkAdminUser = () => UserDataStorage.getData()?.type === 2

export const getCampaignsLocales = () => UserDataStorage.getData()?.locales ?? null

/** Signs out. With a `baseUrl` every later request goes there. */
export function logout(baseUrl?: string) {
  // First, since it needs the token and the address that end here.
  if (checkLoggedUser()) Api.get('api/v5/removeAssociatedUserDevice', { deviceinfo: getDeviceInfo() }).catch(() => {}) // signed out anyway
  if (baseUrl) setEnvironment(baseUrl)
  Api.API_TOKEN = null
  attribution.logout()
  GlobalState.set({ [GLOBAL_USER_ID]: null, [GLOBAL_USER_INFO_PICTURE]: null })
  GlobalState.clearPhotoFooters()
  forgetUser()
}

async function forgetUser() {
  const keys = await storage.getAllKeys().catch(() => [])
  // Each in its key's own order: a change under way would else write the old user's list back.
  const removals = keys
    .filter((key) => !notRemoveFromStorage.includes(key))
    .map((key) => inOrder(key, () => storage.removeItem(key)))
  inOrder(SeenStoriesStorage.storageKey, () => SeenStoriesStorage.setData(null)).catch(() => {})
  removeUserDataStorage()
  setFirstStackKey()
  try {
    await Promise.all(removals)
  } catch {
    return
  }
  facebook.logOut()
  Router.reset('main')
}

/** Cuts the session record down to what the app keeps for guests. */
function removeUserDataStorage() {
  const session = UserDataStorage.getData() ?? {}
  const kept = notRemoveFromUserStorage.filter((field) => session[field] !== undefined)
  const record = Object.fromEntries(kept.map((field) => [field, session[field]]))
  UserDataStorage.setData(kept.length ? record : null).catch(() => {})
}

export function updateUserDataKey<K extends keyof SessionRecord>(key: K, value: SessionRecord[K]) {
  UserDataStorage.updateData({ [key]: value }).catch(() => {}) // it holds until the app ends
}

/** For one campaign, or for all. */
export function updateNoLongerDisplayDetail(value: boolean, campaignId?: number) {
  if (campaignId === undefined) return updateUserDataKey('noLongerDisplayDetail', value)
  const campaigns = UserDataStorage.getData()?.noLongerDisplayDetailPerCampaign
  updateUserDataKey('noLongerDisplayDetailPerCampaign', { ...campaigns, [campaignId]: value })
}

/** For one campaign, or for all. */
export function updateNoLongerDisplayList(value: boolean, campaignId?: number) {
  if (campaignId === undefined) return updateUserDataKey('noLongerDisplayList', value)
  const campaigns = UserDataStorage.getData()?.noLongerDisplayListPerCampaign
  updateUserDataKey('noLongerDisplayListPerCampaign', { ...campaigns, [campaignId]: value })
}

export const updateNoLongerDisplayPostCreation = (value: boolean) =>
  updateUserDataKey('noLongerDisplayPostCreation', value)

export const updateNoShowPopUpHideCampaign = (value: boolean) =>
  updateUserDataKey('noShowAgainPopupHideCampaign', value)

export const updateQuelvorPhotoPermission = (value: boolean) => updateUserDataKey('quelvor_photo_permission', value)

/** Moves a beta account to another service, also for later starts. */
export function switchEnvironment(url: string) {
  logout(url)
  storage.setItem('env', url).catch(() => {}) // the next start is back at the usual one
}
