import { flagOf, idOf, isTrue, numberOf, partOf, textOf } from '@/api/read'
import { trophiesOf } from '@/profiles/trophiesOf'
import { linksOf } from '@/store/readChatMessage'
import type { BannerPopup, BannerUser, PushBannerData, PushExtraData, PushMessageDetail } from './records'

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

const bannerOf = partOf<PushBannerData>({
  template: textOf,
  message: textOf,
  text: textOf,
  to_all: isTrue,
  data: partOf({ popup: popupOf, follower: userOf, links: linksOf }),
})

const extraOf = partOf<PushExtraData>({
  section: textOf,
  // Without `isPhoto` it is a photo.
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

/** Null if a push message has no detail, or an unreadable one. */
export function readDetail(message: Record<string, string>): PushMessageDetail | null {
  try {
    return detailOf(JSON.parse(message.data ?? '')) ?? null
  } catch {
    return null
  }
}
