import type { PhotoItemRecord, PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import type { Account } from './accounts.ts'
import type { World } from './world.ts'

/** The campaign as this viewer gets it in a list. */
export function campaignFor(world: World, viewer: Account | null, { code, ...campaign }: WorldCampaign): WorldCampaign {
  if (!viewer) return campaign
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

/** What lists offer the viewer, who may have hidden some. */
export const visibleCampaigns = (world: World, viewer: Account | null) =>
  world.campaigns.filter((campaign) => isOpenTo(viewer, campaign) && !viewer?.archived.includes(campaign.id))

/** What lists show the viewer: published, neither hidden nor deleted, and no secret campaign's. */
export function visiblePhotos(world: World, viewer: Account | null) {
  const open = new Set(world.campaigns.filter((campaign) => isOpenTo(viewer, campaign)).map(({ id }) => id))
  return world.photos.filter(
    ({ campaignId, approvalStatus, isHide, isDelete }) =>
      open.has(campaignId) && [-2, 1, 2, 7, 8].includes(approvalStatus) && !isHide && !isDelete,
  )
}

export function photoItemFor(world: World, viewer: Account | null, photo: PhotoRecord): PhotoItemRecord[] {
  const campaign = world.campaign(photo.campaignId)
  const author = world.account(photo.userId)
  if (!campaign || !author) return []
  const { id, name, picture, level, quality, isQuelvor, type } = author
  return [
    {
      photo: {
        ...photo,
        hasLiked: !!viewer?.likedPhotos.includes(photo.id),
        hasVoted: !!viewer?.votedPhotos.includes(photo.id),
      },
      user: {
        id,
        name,
        picture,
        level,
        quality,
        isQuelvor,
        isFollowing: !!viewer?.following.includes(id),
        isWaiting: false,
        isBlocked: false,
        isAppModerator: type === 2,
      },
      campaign: campaignFor(world, viewer, campaign),
    },
  ]
}
