import { flagOf, idOf, isTrue, numberOf, partOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import { trophiesOf } from '@/profiles/trophiesOf'
import { readFollowStatus } from '@/store/otherProfile'
import type {
  BannerPopup,
  BannerUser,
  ChatExtraData,
  ChatMessage,
  ChatSender,
  NotificationLink,
  PushBannerData,
  PushExtraData,
  PushMessageDetail,
} from './records'

const userOf = partOf<BannerUser>({
  id: idOf,
  name: textOf,
  picture: textOf,
  level: numberOf,
  campaign_title: textOf,
  is_quelvor: isTrue,
})

const popupOf = partOf<BannerPopup>({
  photo: partOf({ id: idOf, picture: textOf, approved: numberOf, isApproved: isTrue }),
  campaign: partOf({ id: idOf, title: textOf, picture: textOf }),
  user: userOf,
})

const linksOf = (value: unknown) =>
  recordsOf<NotificationLink>(value, {
    type: textOf,
    ref: (ref) => textOf(ref) ?? numberOf(ref),
    title: textOf,
    image: textOf,
    preview: textOf,
    user_level: numberOf,
    external: isTrue,
    photo_id: idOf,
  })

const bannerOf = partOf<PushBannerData>({
  template: textOf,
  message: textOf,
  text: textOf,
  to_all: isTrue,
  data: partOf({ popup: popupOf, follower: userOf, links: linksOf }),
})

const extraOf = partOf<PushExtraData>({
  section: textOf,
  // Without the flag it is a photo.
  sectionExtraData: partOf({ photoId: idOf, campaignId: idOf, commentId: idOf, isPhoto: flagOf }),
  photo_id: idOf,
  url_photo: textOf,
  is_public_profile: isTrue,
  follower_id: idOf,
  badgeImg: textOf,
  photoUrlReport: textOf,
  isCorrectReport: isTrue,
})

const detailOf = partOf<PushMessageDetail>({
  pushNotification: bannerOf,
  room_params: partOf({
    category: (category) => (typeof category === 'number' ? category : undefined),
    extra_data: extraOf,
  }),
  badges: trophiesOf,
  isHidden: isTrue,
})

/** Null where a push message has no detail, or none that can be read. */
export function readDetail(message: Record<string, string>): PushMessageDetail | null {
  try {
    return detailOf(JSON.parse(message.data ?? '')) ?? null
  } catch {
    return null
  }
}

// Items of the notification centre

const senderOf = partOf<ChatSender>({
  id: idOf,
  picture: textOf,
  is_quelvor: isTrue,
  title: textOf,
  user_name: textOf,
  photo: partOf({ thumbnail: textOf }),
  user: partOf({ id: idOf, picture: textOf, level: numberOf }),
  name: textOf,
  user_level: numberOf,
  campaign_title: textOf,
  show_link_detail_campaign: isTrue,
  followingData: readFollowStatus,
})

const chatExtraOf = partOf<ChatExtraData>({
  template: textOf,
  message: textOf,
  data: partOf({ links: linksOf, popup: partOf(), badgeImg: textOf, url_photo: textOf }),
  section: textOf,
  sectionExtraData: partOf({
    time: textOf,
    typology: textOf,
    isReported: isTrue,
    title: textOf,
    campaignId: idOf,
    campaignImage: textOf,
    postId: idOf,
    commentId: idOf,
    photoId: idOf,
    isPhoto: flagOf,
    photoUrlReport: textOf,
    isCorrectReport: isTrue,
  }),
})

export const readChatMessage = (value: unknown) =>
  recordOf<ChatMessage>(value, {
    category_id: (id) => numberOf(id) ?? -1,
    message: textOrEmpty,
    date: textOrEmpty,
    id_photo: numberOf,
    id_campaign: numberOf,
    extra_data: (extra) => (Array.isArray(extra) ? recordsOf(extra, { name: textOf, id: idOf }) : chatExtraOf(extra)),
    from: senderOf,
  })
