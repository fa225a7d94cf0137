import type { PushBannerData } from '@/notifications/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction } from './RootState'

export interface PushNotificationState {
  show: boolean
  /** Stays after the banner is hidden, so that it can fade out with its content. */
  data: PushBannerData | null
}

export type PushNotificationAction =
  ActionOf<'PUSH_NOTIFICATION_SHOW', { data: PushBannerData }> | ActionOf<'PUSH_NOTIFICATION_HIDE'>

export const showPushNotification = (data: PushBannerData): PushNotificationAction => ({
  type: ActionTypes.PUSH_NOTIFICATION_SHOW,
  data,
})

export const hidePushNotification = (): PushNotificationAction => ({ type: ActionTypes.PUSH_NOTIFICATION_HIDE })

const initialState: PushNotificationState = { show: false, data: null }

export function pushNotification(state = initialState, action: AppAction): PushNotificationState {
  switch (action.type) {
    case ActionTypes.PUSH_NOTIFICATION_SHOW:
      return { ...state, show: true, data: action.data }
    case ActionTypes.PUSH_NOTIFICATION_HIDE:
      return { ...state, show: false }
    default:
      return state
  }
}
