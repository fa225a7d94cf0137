import { flagOf, isTrue, numberOf, numberOrZero, recordOf, recordsOf, textOf, textOrEmpty, withFlags } from '@/api/read'
import { campaignOf } from '@/campaigns/campaignOf'
import type { CampaignRecord } from '@/campaigns/records'
import { followStatusOf } from '@/profiles/followStatus'
import type { BadgeRecord, PhotoAuthorRecord, PhotoItemRecord, PhotoRecord } from './records'

const numberOrNull = (value: unknown) => numberOf(value) ?? null

const photoFields = {
  id: numberOrZero,
  userId: numberOrZero,
  campaignId: numberOrZero,
  creatorCampaignId: numberOrNull,
  message: textOrEmpty,
  likesCount: numberOrZero,
  votesCount: numberOrZero,
  commentsCount: numberOrZero,
  creatorCampaignLike: isTrue,
  creatorCampaignUserPicture: textOrEmpty,
  width: numberOrNull,
  height: numberOrNull,
  pictureSmall: textOrEmpty,
  pictureMedium: textOrEmpty,
  picture: textOf,
  videoUrl: textOrEmpty,
  approvalDate: textOrEmpty,
  approvalStatus: numberOrZero,
  foundByScan: flagOf,
  reportedMessage: textOf,
  badges: (value: unknown) =>
    recordsOf<BadgeRecord>(value, { title: textOrEmpty, picture: textOrEmpty, color: textOrEmpty }),
  tags: (value: unknown) => recordsOf<{ label: string }>(value, { label: textOrEmpty }),
  challengeRanking: numberOf,
  challengeStars: numberOf,
}

const authorFields = {
  id: numberOrZero,
  name: textOrEmpty,
  picture: textOrEmpty,
  level: numberOrZero,
  quality: numberOrZero,
  firstname: textOf,
  lastname: textOf,
}

/** Whoever isn't known has the id 0. */
export const authorOf = (value: unknown) => withFlags(recordOf<PhotoAuthorRecord>(value, authorFields))

function knownAuthorOf(value: unknown) {
  const author = authorOf(value)
  if (!author.id) return
  followStatusOf(author) // read now: the photo can come into view much later
  return author
}

/** The photos of a list that can be drawn, each once. */
export function photoItemsOf(value: unknown): PhotoItemRecord[] {
  const items = recordsOf<PhotoItemRecord>(value, {
    photo: (photo) => withFlags(recordOf<PhotoRecord>(photo, photoFields)),
    user: knownAuthorOf,
    // A campaign's own lists needn't say which it is.
    campaign: (campaign) => campaignOf(campaign) ?? ({ id: 0, title: '' } as CampaignRecord),
  })
  const ids = new Set([0])
  return items.filter(({ photo: { id } }) => !ids.has(id) && ids.add(id))
}
