import {
  CATEGORY_CAMPAIGNS,
  MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST,
  notificationType,
  offsetCampaignsList,
} from '@/core/AppConstants'
import { tellChange } from '@/navigation/changes'
import { Router } from '@/navigation/Router'

type RoomParams = { category: number; [field: string]: unknown }

/** The part of a push message's detail that tells whom it concerns. */
type PushMessageDetail = {
  badges?: unknown[]
  room_params?: RoomParams
  pushNotification?: { data?: { popup?: { campaign?: { id?: number } } } }
}

const eventProfileNotification = () => tellChange('userProfile')

/** The list of all messages has changed with a category's. */
export function markChat(category: number) {
  tellChange(`chat/${category}`)
  tellChange('chat/All')
}

export const eventChatNotification = (detail: { room_params: RoomParams }) => markChat(detail.room_params.category)

/** Something about campaigns has changed: the screen in view reloads now, the others when they are entered. */
export function eventCampaignsList(campaignId: number | null = null) {
  const scene = Router.currentScene
  if (scene === '_campaignsList' && offsetCampaignsList < MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST)
    return tellChange('campaignsList', 'now')
  if (scene === '_dashboard') return tellChange('dashboard', 'now')
  if (scene === 'campaignDetails' && campaignId !== null) tellChange(`campaignDetails/${campaignId}`, 'now')
  tellChange('campaignsList')
  tellChange('dashboard')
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
