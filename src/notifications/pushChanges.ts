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

// What a push message changes on the app's screens.

/** The list of all messages has changed with a category's. */
export function markChat(category: number) {
  notifyChange(`chat/${category}`)
  notifyChange('chat/All')
}

/** Something about campaigns has changed: the screen in view reloads now, the others when they are entered. */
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

/** Answers whether the message concerns any screen. */
function markConcerned({ room_params, pushNotification }: PushMessageDetail, markProfile: () => void) {
  const category = room_params?.category
  if (category === undefined || !notificationType.includes(category)) return false
  markChat(category)
  if (category === CATEGORY_CAMPAIGNS) {
    markProfile()
    markCampaigns(pushNotification?.data?.popup?.campaign?.id)
  }
  return true
}

/** Applies a push message while the app is looked at: what it concerns reloads now, or when it is entered. */
export function applyPush(detail: PushMessageDetail) {
  const { badges } = detail
  if (badges.length) {
    markProfileLists() // while the profile is still the scene on top
    Router.push('badgeSlider', { badges })
  } else if (!markConcerned(detail, markProfileLists)) return
  notifyChange('chat', 'now') // last: the centre, when it is open, then looks at what was marked
}

/** Applies a push message that no screen has seen. */
export function applyUnseenPush(data: Record<string, string> = {}) {
  const detail = readDetail(data)
  if (!detail) return
  const markProfile = () => notifyChange('userProfile')
  if (detail.badges.length) markProfile()
  else markConcerned(detail, markProfile)
}
