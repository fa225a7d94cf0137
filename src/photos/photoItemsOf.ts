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

/** An unknown author has the id 0. */
export const authorOf = (value: unknown) => withFlags(recordOf<PhotoAuthorRecord>(value, authorFields))

function knownAuthorOf(value: unknown) {
  const author = authorOf(value)
  if (!author.id) return
  followStatusOf(author) // remembers which answer it is from: the photo may be rendered much later
  return author
}

/** Reads a list of photos, without duplicates and photos without an id. */
export function photoItemsOf(value: unknown): PhotoItemRecord[] {
  const items = recordsOf<PhotoItemRecord>(value, {
    photo: (photo) => withFlags(recordOf<PhotoRecord>(photo, photoFields)),
    user: knownAuthorOf,
    // Lists of a single campaign may leave it out.
    campaign: (campaign) => campaignOf(campaign) ?? ({ id: 0, title: '' } as CampaignRecord),
  })
  const ids = new Set([0])
  return items.filter(({ photo: { id } }) => !ids.has(id) && ids.add(id))
}
