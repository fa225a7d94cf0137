import { CATEGORY_CAMPAIGNS, notificationType } from '@/core/AppConstants'
import { tellChange } from '@/navigation/changes'
import { Router } from '@/navigation/Router'
import { eventCampaignsList, eventChatNotification } from '@/notifications/pushActions'
import type { PushMessageDetail } from './records'

function eventProfileNotification() {
  if (Router.currentScene === '_userProfile') {
    tellChange('userProfilePhotos', 'now')
    tellChange('userProfileVideos', 'now')
  } else {
    tellChange('userProfilePhotos')
    tellChange('userProfileVideos')
  }
}

/** Applies a push message while the app is looked at: what it concerns reloads now, or when it is entered. */
export function onMessageActions({ badges, room_params, pushNotification }: PushMessageDetail) {
  const category = room_params?.category
  if (badges.length) {
    eventProfileNotification() // while the profile is still the scene on top
    Router.push('badgeSlider', { badges })
  } else if (category !== undefined && notificationType.includes(category)) {
    eventChatNotification({ room_params: { category } })
    if (category === CATEGORY_CAMPAIGNS) {
      eventProfileNotification()
      eventCampaignsList(pushNotification?.data?.popup?.campaign?.id)
    }
  } else return
  tellChange('chat', 'now') // last: the centre, when it is open, then looks at what was marked
}
