import {
  CATEGORY_COMMUNICATIONS,
  CATEGORY_FOLLOWERS,
  NOTIFICATION_CAMPAIGN,
  NOTIFICATION_COMMUNICATION_MONOLINK,
  NOTIFICATION_COMMUNICATION_TEXT,
  NOTIFICATION_FOLLOWER,
  notificationType,
  STATUSES_PUBLISHED,
} from '@/core/AppConstants'
import { goToOtherProfile, goToSinglePhoto, openCampaignApproved, openPopupWorkflow } from '@/navigation/openers'
import { Router } from '@/navigation/Router'
import { requireSignIn } from '@/session/requireSignIn'
import { setPositionAndTabIndexChat } from '@/store/ActionCreators'
import { store } from '@/store/store'
import { markRead } from './markRead'
import type { BannerPopup, PushBannerData, PushExtraData, PushMessageDetail } from './records'

export const COMMENTS = 'photo_comments_detail'

/** The photo or video that a notification is about, and the comment on it. */
type PhotoPlace = PushExtraData['sectionExtraData']

/** Opens the notification centre, on the category's tab if there is one. */
const openCentre = (category?: number) =>
  requireSignIn(() => {
    if (category !== undefined && notificationType.includes(category))
      store.dispatch(setPositionAndTabIndexChat(category))
    Router.push('chat')
    markRead(store.getState().chat.index) // if the centre is already in view, it isn't entered again
  })

export function openComments({ photoId, campaignId, commentId }: PhotoPlace = {}) {
  if (photoId && campaignId) Router.push('photoCommentsDetail', { focusInput: false, photoId, campaignId, commentId })
}

export const openPhoto = (id: number, place?: PhotoPlace) => goToSinglePhoto(id, null, place?.isPhoto !== false)

/** Opens a new scene even if the campaign is already open: going back there would close a post being written. */
export function openCampaign(id?: number) {
  if (id) Router.push('campaignDetails', { id })
}

/** Returns the `onPress` for a user's name or picture. */
export const toUser = (id?: number) => (id ? () => goToOtherProfile(id) : undefined)

/** Opens the results of one of the user's entries if it is approved, otherwise its status. */
export function openEntry({ photo, campaign }: BannerPopup, isApproved: boolean) {
  const { id } = photo ?? {}
  if (!id) return
  requireSignIn(() => {
    // If the scene in view shows an entry's status, it changes to this entry. Otherwise a new scene opens.
    const open = Router.currentScene === 'workflowPhoto' ? Router.jump : Router.push
    if (isApproved) openCampaignApproved(id)
    else if (campaign?.id) openPopupWorkflow({ photo: { id }, campaign: { id: campaign.id } }, open)
  })
}

/** Handles a tap on a system notification, also for guests. Without a popup, `type` and `campaignId` decide. */
export function openNotification(type?: number, campaignId?: number, detail?: PushMessageDetail | null) {
  const popup = detail?.pushNotification?.data?.popup
  const extra = detail?.room_params?.extra_data
  if (popup?.photo) return openEntry(popup, !!popup.photo.isApproved)
  if (popup?.campaign) return detail?.isHidden ? Router.push('campaignsList') : openCampaign(popup.campaign.id)
  switch (type) {
    case 0:
      return Router.push('campaignsList')
    case 1:
      return detail?.isHidden ? Router.push('campaignsList') : openCampaign(campaignId)
    case 5:
      return requireSignIn(() => Router.push('userProfile'))
    case 8:
      return detail?.room_params && openCentre(detail.room_params.category)
    case 9:
      if (extra?.section === COMMENTS) return openComments(extra.sectionExtraData)
      if (extra?.photo_id) return openPhoto(extra.photo_id, extra.sectionExtraData)
      if (extra?.is_public_profile && extra.follower_id) return goToOtherProfile(extra.follower_id)
      return openCentre(CATEGORY_FOLLOWERS)
  }
}

/** Handles a signed-in user's tap on the in-app banner. */
export function openBanner({ template, data, extra_data: extra }: PushBannerData) {
  const popup = data?.popup
  switch (template) {
    case NOTIFICATION_CAMPAIGN:
      if (popup?.photo) return openEntry(popup, STATUSES_PUBLISHED.includes(popup.photo.approved ?? 0))
      return openCampaign(popup?.campaign?.id)
    case NOTIFICATION_FOLLOWER:
      if (extra?.photo_id && extra.section === COMMENTS) return openComments(extra.sectionExtraData)
      if (extra?.photo_id) return openPhoto(extra.photo_id, extra.sectionExtraData)
      if (extra?.is_public_profile && data?.follower?.id) return goToOtherProfile(data.follower.id)
      return openCentre(CATEGORY_FOLLOWERS)
    case NOTIFICATION_COMMUNICATION_TEXT:
    case NOTIFICATION_COMMUNICATION_MONOLINK:
      return openCentre(CATEGORY_COMMUNICATIONS)
  }
}
