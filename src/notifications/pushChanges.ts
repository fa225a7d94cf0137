import {
  CATEGORY_CAMPAIGNS,
  MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST,
  notificationType,
  offsetCampaignsList,
} from '@/core/AppConstants'
import { notifyChange } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import { readDetail } from './readMessage'
import type { PushMessageDetail } from './records'

// Marks the content that a push message changes, so that its screens reload.

/** Marks a category's messages as changed, and with them the list of all messages. */
export function markChat(category: number) {
  notifyChange(`chat/${category}`)
  notifyChange('chat/All')
}

/** Marks campaigns as changed: the screen in view reloads now, the others when they are entered. */
export function markCampaigns(campaignId?: number) {
  const scene = Router.currentScene
  if (scene === '_campaignsList' && offsetCampaignsList < MAX_OFFSET_TO_REFRESH_CAMPAIGNS_LIST)
    return notifyChange('campaignsList', 'now')
  if (scene === '_dashboard') return notifyChange('dashboard', 'now')
  if (scene === 'campaignDetails' && campaignId !== undefined) notifyChange(`campaignDetails/${campaignId}`, 'now')
  notifyChange('campaignsList')
  notifyChange('dashboard')
}

function markProfileLists() {
  const when = Router.currentScene === '_userProfile' ? 'now' : 'onEntry'
  notifyChange('userProfilePhotos', when)
  notifyChange('userProfileVideos', when)
}

/** Marks the content that the message is about. Returns false if there is none. */
function markContent({ room_params, pushNotification }: PushMessageDetail, markProfile: () => void) {
  const category = room_params?.category
  if (category === undefined || !notificationType.includes(category)) return false
  markChat(category)
  if (category === CATEGORY_CAMPAIGNS) {
    markProfile()
    markCampaigns(pushNotification?.data?.popup?.campaign?.id)
  }
  return true
}

/** Applies a push message while the app is open: screens with the changed content reload now, or when entered. */
export function applyPush(detail: PushMessageDetail) {
  const { badges } = detail
  if (badges.length) {
    markProfileLists() // while the profile is still the scene on top
    Router.push('badgeSlider', { badges })
  } else if (!markContent(detail, markProfileLists)) return
  notifyChange('chat', 'now') // last, because an open notification centre then checks the marks
}

/** Applies a push message that arrives while the app is in the background. */
export function applyUnseenPush(data: Record<string, string> = {}) {
  const detail = readDetail(data)
  if (!detail) return
  const markProfile = () => notifyChange('userProfile')
  if (detail.badges.length) markProfile()
  else markContent(detail, markProfile)
}
