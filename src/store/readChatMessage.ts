import { flagOf, idOf, isTrue, numberOf, partOf, recordOf, recordsOf, textOf, textOrEmpty } from '@/api/read'
import type { ChatExtraData, ChatMessage, ChatSender, NotificationLink } from '@/notifications/records'
import { readFollowStatus } from './otherProfile'

export const linksOf = (value: unknown) =>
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

/** An item of the notification centre. */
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
