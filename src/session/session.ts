import { Api } from '@/api/Api'
import { notRemoveFromStorage, notRemoveFromUserStorage, setEnvironment } from '@/core/AppConstants'
import { getDeviceInfo } from '@/core/deviceFacts'
import { GLOBAL_USER_ID, GlobalState } from '@/core/GlobalState'
import { inOrder } from '@/core/inOrder'
import { Router } from '@/navigation/Router'
import { attribution } from '@/platform/attribution'
import { facebook } from '@/platform/facebook'
import { hostApp } from '@/platform/hostApp'
import { storage } from '@/platform/storage'
import { forgetUploadContents } from '@/session/storedLists'
import { setFirstStackKey } from '@/session/tabHistory'
import { SeenStoriesStorage, type SessionRecord, sessionOf, UserDataStorage } from '@/session/UserDataStorage'

export const checkLoggedUser = () => !!Api.API_TOKEN

/** The bearer token, for requests that don't go out from here; absent for a guest. */
export const userToken = () => Api.API_TOKEN ?? undefined

export const checkAdminUser = () => UserDataStorage.getData()?.type === 2

export const getCampaignsLocales = () => UserDataStorage.getData()?.locales ?? null

let followSignOut = () => {}

/** The app root sets what else forgets the user, once none of their scenes is left that would ask for it anew. */
export function setSignOutHandler(handler: () => void) {
  followSignOut = handler
}

/** Signs out. With a `baseUrl` every later request goes there. */
export function logout(baseUrl?: string) {
  // First, since it needs the token and the address that end here.
  if (checkLoggedUser()) Api.get('api/v5/removeAssociatedUserDevice', { deviceinfo: getDeviceInfo() }).catch(() => {}) // signed out anyway
  if (baseUrl) setEnvironment(baseUrl)
  Api.API_TOKEN = null
  attribution.logout()
  GlobalState.forgetUser()
  forgetUser()
}

async function forgetUser() {
  const keys = await storage.getAllKeys().catch(() => [])
  // Each in its key's own order: a change under way would else write the old user's list back.
  const removals = keys
    .filter((key) => !notRemoveFromStorage.includes(key))
    .map((key) => inOrder(key, () => storage.removeItem(key)))
  inOrder(SeenStoriesStorage.storageKey, () => SeenStoriesStorage.setData(null)).catch(() => {})
  UserDataStorage.setData(withoutUser(UserDataStorage.getData())).catch(() => {})
  setFirstStackKey()
  await Promise.allSettled(removals)
  facebook.logOut()
  const left = Router.allGone()
  Router.reset('main')
  await left
  followSignOut()
}

/** What the app keeps of a session record for whoever comes next; null for nothing. */
export function withoutUser(session: SessionRecord | null): SessionRecord | null {
  const kept = notRemoveFromUserStorage.filter((field) => session?.[field] !== undefined)
  return kept.length ? Object.fromEntries(kept.map((field) => [field, session?.[field]])) : null
}

/**
 * Who signs in or out on one page of the browser does so on all. A page that went on with the former user would store
 * that session over the present one.
 */
export const followOtherPages = () =>
  storage.watch(UserDataStorage.storageKey, (text) => {
    const { user_id = null } = sessionOf(JSON.parse(text ?? 'null'))
    if (user_id !== GlobalState.get(GLOBAL_USER_ID)) hostApp.restart()
  })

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
  forgetUploadContents() // their campaigns are the other service's
  storage.setItem('env', url).catch(() => {}) // the next start is back at the usual one
}
