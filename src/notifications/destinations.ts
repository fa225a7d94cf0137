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

/** What a notification tells about a photo or video and the comment on it. */
type PhotoPlace = PushExtraData['sectionExtraData']

/** The notification centre, on a category's tab. */
const openCentre = (category?: number) =>
  requireSignIn(() => {
    if (category !== undefined && notificationType.includes(category))
      store.dispatch(setPositionAndTabIndexChat(category))
    Router.push('chat')
    markRead(store.getState().chat.index) // it may be in view already, and isn't entered then
  })

export function openComments({ photoId, campaignId, commentId }: PhotoPlace = {}) {
  if (photoId && campaignId) Router.push('photoCommentsDetail', { focusInput: false, photoId, campaignId, commentId })
}

export const openPhoto = (id: number, place?: PhotoPlace) => goToSinglePhoto(id, null, place?.isPhoto !== false)

/** Above all that is open, be it the campaign itself: a jump back to it would close a post that is being written. */
export function openCampaign(id?: number) {
  if (id) Router.push('campaignDetails', { id })
}

/** The press on a user's name or picture. */
export const toUser = (id?: number) => (id ? () => goToOtherProfile(id) : undefined)

/** An entry of the user's own: what it has brought, or where it stands. */
export function openEntry({ photo, campaign }: BannerPopup, isApproved: boolean) {
  const { id } = photo ?? {}
  if (!id) return
  requireSignIn(() => {
    // One in view turns to this entry; above anything else it opens as a campaign does.
    const open = Router.currentScene === 'workflowPhoto' ? Router.jump : Router.push
    if (isApproved) openCampaignApproved(id)
    else if (campaign?.id) openPopupWorkflow({ photo: { id }, campaign: { id: campaign.id } }, open)
  })
}

/** Where a tap on a system notification leads, for guests too. `type` and `campaignId` count where no popup does. */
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

/** Where a tap on the in-app banner leads a member. */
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
