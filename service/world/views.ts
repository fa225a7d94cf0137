import type { BadgeRecord, PhotoAuthorRecord, PhotoItemRecord, PhotoRecord } from '../../src/photos/records.ts'
import type { FollowStatusRecord, UserRowRecord } from '../../src/profiles/records.ts'
import type { WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import { showsPhotos } from './phases.ts'
import { item } from './pictures.ts'
import { localized } from './texts.ts'
import { inUTC } from './times.ts'
import type { World } from './world.ts'

/** The campaign as sent to this viewer. */
export function campaignFor(world: World, viewer: Account | null, { code, ...campaign }: WorldCampaign): WorldCampaign {
  if (!viewer) {
    const { availableAt, participationEndAt, enableRankingAt } = campaign
    return {
      ...campaign,
      availableAt: inUTC(availableAt),
      participationEndAt: inUTC(participationEndAt),
      enableRankingAt: inUTC(enableRankingAt),
    }
  }
  const last = world.photos.find(({ userId, campaignId }) => userId === viewer.id && campaignId === campaign.id)
  return {
    ...campaign,
    isFavourited: viewer.favourites.includes(campaign.id),
    isArchived: viewer.archived.includes(campaign.id),
    userUpgrades: viewer.upgrades.filter(({ campaignId }) => campaignId === campaign.id),
    lastPhotoInfo: last
      ? {
          approved: last.approvalStatus,
          photo_id: last.id,
          campaign_id: campaign.id,
          thumbnail: last.pictureSmall,
          approvedByModerator: false,
          delete: last.isDelete,
        }
      : null,
  }
}

/** Not secret, or unlocked by the viewer. */
export const isOpenTo = (viewer: Account | null, { id, code }: WorldCampaign) =>
  !code || !!viewer?.unlocked.includes(id)

/** The campaigns that the search and the tags can find. */
export const openCampaigns = (world: World, viewer: Account | null) =>
  world.campaigns.filter((campaign) => isOpenTo(viewer, campaign))

/** The campaigns in lists: without those that the viewer has archived. */
export const listedCampaigns = (world: World, viewer: Account | null) =>
  openCampaigns(world, viewer).filter(({ id }) => !viewer?.archived.includes(id))

/**
 * The photos of these campaigns that the viewer may see: published and not deleted. Hidden ones are visible only to
 * their author.
 */
export function visiblePhotos(world: World, campaigns: WorldCampaign[], viewer: Account | null = null) {
  const showing = new Set(campaigns.filter(showsPhotos).map(({ id }) => id))
  return world.photos.filter(
    ({ campaignId, approvalStatus, isHide, isDelete, userId }) =>
      showing.has(campaignId) &&
      [-2, 1, 2, 7, 8].includes(approvalStatus) &&
      (!isHide || userId === viewer?.id) &&
      !isDelete,
  )
}

/** The number that decides an entry's place in the ranking. */
export const starsOf = ({ isChallenge }: WorldCampaign, { votesCount, likesCount }: PhotoRecord) =>
  Number(isChallenge ? votesCount : likesCount)

/** The campaign's visible photos, the best first. */
export const rankedPhotos = (world: World, campaign: WorldCampaign) =>
  visiblePhotos(world, [campaign]).toSorted((a, b) => starsOf(campaign, b) - starsOf(campaign, a))

const trophy: BadgeRecord = {
  picture: item('trophy'),
  title: localized('First place', 'Primo posto', 'Primer puesto'),
  color: '#F5B301',
}

/** The photo's own badges, after the trophy if it leads an official ranking. */
export function badgesOf(world: World, photo: PhotoRecord): BadgeRecord[] {
  const campaign = world.campaign(photo.campaignId)
  const hasWon = campaign?.hasStartedRanking && rankedPhotos(world, campaign)[0]?.id === photo.id
  return hasWon ? [trophy, ...photo.badges] : photo.badges
}

export const followStatus = (viewer: Account | null, person: Account): Required<FollowStatusRecord> => ({
  following: !!viewer?.following.includes(person.id),
  is_waiting: !!viewer && person.followRequests.includes(viewer.id),
  blocked: false,
  waiting: !!viewer?.followRequests.includes(person.id),
})

/** Lists show a person's quality with one decimal, profiles and results with more. */
const shortQuality = ({ quality }: Account) => Number(quality.toFixed(1))

/** A person in a list of likers. */
export function userRowFor(viewer: Account | null, person: Account): UserRowRecord {
  const { id, name, picture, level, isQuelvor, isBrand } = person
  const quality = shortQuality(person)
  return { id, name, picture, level, isQuelvor, isBrand, quality, following_status: followStatus(viewer, person) }
}

/** A person as the author of a photo or the owner of a campaign. */
export function authorFor(viewer: Account | null, person: Account): PhotoAuthorRecord {
  const { id, name, firstname, lastname, picture, level, isQuelvor, type } = person
  const quality = shortQuality(person)
  const { following, is_waiting, blocked } = followStatus(viewer, person)
  const status = { isFollowing: following, isWaiting: is_waiting, isBlocked: blocked }
  return { id, name, firstname, lastname, picture, level, quality, isQuelvor, isAppModerator: type === 2, ...status }
}

export function photoItemFor(world: World, viewer: Account | null, photo: PhotoRecord): PhotoItemRecord[] {
  const campaign = world.campaign(photo.campaignId)
  const author = world.account(photo.userId)
  if (!campaign || !author) return []
  return [
    {
      photo: {
        ...photo,
        badges: badgesOf(world, photo),
        hasLiked: !!viewer?.likedPhotos.includes(photo.id),
        hasVoted: !!viewer?.votedPhotos.includes(photo.id),
        hasReported: !!viewer?.reportedPhotos.includes(photo.id),
      },
      campaign: campaignFor(world, viewer, campaign),
      ...(!campaign.hasStartedRandomRanking && { user: authorFor(viewer, author) }),
    },
  ]
}
