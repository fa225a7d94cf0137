import {
  CATEGORY_CAMPAIGNS,
  MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST,
  notificationType,
  offsetCampaignsList,
} from '@/core/AppConstants'
import { GlobalState } from '@/core/GlobalState'
import { Router } from '@/navigation/Router'
import { setRefreshOnEnterScene } from '@/navigation/refreshWishes'

type RoomParams = { category: number; [field: string]: unknown }

/** The part of a push message's detail that tells whom it concerns. */
type PushMessageDetail = {
  badges?: unknown[]
  room_params?: RoomParams
  pushNotification?: { data?: { popup?: { campaign?: { id?: number } } } }
}

const eventProfileNotification = () => setRefreshOnEnterScene('userProfile', true)

export const eventChatNotification = (detail: { room_params: RoomParams }) =>
  setRefreshOnEnterScene('chat', true, detail.room_params)

/** Something about campaigns has changed: the screen in view reloads now, the others when they are entered. */
export function eventCampaignsList(campaignId: number | null = null) {
  const scene = Router.currentScene
  if (scene === '_campaignsList' && offsetCampaignsList < MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST)
    return GlobalState.setCampaignFeedRefresh(true)
  if (scene === '_dashboard') return GlobalState.setDashboardChallengesRefresh(true)
  if (scene === 'campaignDetails' && campaignId !== null) GlobalState.setCampaignDetailsRefresh(true, campaignId)
  setRefreshOnEnterScene('campaignsList', true)
  setRefreshOnEnterScene('dashboard', true)
}

/** Applies a push message that no screen has seen. */
export function onMessageActions(data?: Record<string, string>) {
  if (!data?.data) return
  try {
    const detail: PushMessageDetail = JSON.parse(data.data)
    const campaignId = detail.pushNotification?.data?.popup?.campaign?.id ?? null
    if (detail.badges?.length) return eventProfileNotification()
    const { room_params } = detail
    if (!room_params || !notificationType.includes(room_params.category)) return
    eventChatNotification({ room_params })
    if (room_params.category !== CATEGORY_CAMPAIGNS) return
    eventProfileNotification()
    eventCampaignsList(campaignId)
  } catch {} // a message that can't be read concerns no screen
}
