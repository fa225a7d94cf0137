import { Api } from '@/api/Api'
import { numberOf, recordOf } from '@/api/read'
import { onBoardingVersion } from '@/core/AppConstants'
import { getDeviceInfo } from '@/core/deviceFacts'
import { sameUserCheck } from '@/core/GlobalState'
import { Router } from '@/navigation/Router'
import type { TrophyRecord } from '@/profiles/records'
import { trophiesOf } from '@/profiles/trophiesOf'
import { type SessionRecord, sessionOf, UserDataStorage } from '@/session/UserDataStorage'
import { loadChatCategories, setFCMToken, setUnreadNotifications } from '@/store/ActionCreators'
import { store } from '@/store/store'

/** What the service tells about the user whenever the app comes to the foreground. */
export type AppStatus = Pick<
  SessionRecord,
  | 'user_name'
  | 'user_level'
  | 'user_quality'
  | 'user_picture'
  | 'is_quelvor'
  | 'isAppModerator'
  | 'quelvor_photo_permission'
  | 'canCreateCampaigns'
  | 'canCreateMatchCampaigns'
> & {
  /** Trophies newly won. */
  badges?: TrophyRecord[]
  /** 0 when the service has no push token of this device. */
  has_fcm_token?: number
  /** Its presence alone counts. */
  is_beta?: boolean
  unreadedNotificationsNew?: number
  login_streak?: number
}

/** Only over a tab: whoever types, reads or follows a link gets the tour with the next return to the app. */
const openTour = () =>
  Router.whenReady(() => {
    if (Router.currentScene.startsWith('_')) Router.push('boarding')
  })

const unreadByCategory = () =>
  store.getState().chat.chatCategories.reduce((sum, { unread_count }) => sum + unread_count, 0)

/**
 * Categories that don't add up to the new total are from before. Asked for again, they have the last word: messages may
 * have been read while the service was counting.
 */
async function takeUnreadCount(total: number) {
  store.dispatch(setUnreadNotifications(total))
  if (!store.getState().chat.chatCategories.length || unreadByCategory() === total) return
  const isSameUser = sameUserCheck()
  await store.dispatch(loadChatCategories())
  if (isSameUser() && !store.getState().chat.errorCategories) store.dispatch(setUnreadNotifications(unreadByCategory()))
}

/** Asks the service what is new for the user. A failure changes nothing: the next return to the app asks again. */
export async function checkAppStatus() {
  const token = Api.API_TOKEN
  const query = { deviceinfo: getDeviceInfo() }
  const reply = await Api.get('api/v5/checkApplicationStatus', query, 0).catch(() => null)
  // Signed in or out meanwhile: the answer is about somebody else.
  if (!reply?.data || token !== Api.API_TOKEN) return
  const status = recordOf<AppStatus>(sessionOf(reply.data), {
    badges: trophiesOf,
    login_streak: numberOf,
    unreadedNotificationsNew: numberOf,
  })

  const isKnown = UserDataStorage.getData() !== null
  const seenOnBoarding = UserDataStorage.getData()?.onBoardingVersion
  UserDataStorage.updateData({
    user_name: status.user_name,
    user_level: status.user_level,
    user_quality: status.user_quality,
    user_picture: status.user_picture,
    is_quelvor: status.is_quelvor,
    isAppModerator: status.isAppModerator,
    loginStreak: status.login_streak,
    quelvor_photo_permission: status.quelvor_photo_permission,
    canCreateCampaigns: status.canCreateCampaigns,
    canCreateMatchCampaigns: status.canCreateMatchCampaigns,
  }).catch(() => {}) // the next check stores them

  if (!isKnown || !('is_beta' in status)) {
    if (seenOnBoarding !== onBoardingVersion) openTour()
    return
  }
  if (status.has_fcm_token === 0) store.dispatch(setFCMToken())
  if (status.badges?.length) Router.push('badgeSlider', { badges: status.badges })
  const unread = status.unreadedNotificationsNew
  if (unread !== undefined) takeUnreadCount(unread)
}
