import type { PaginatedPage } from '../../src/api/Paginator.ts'
import type { CampaignOwnerRecord } from '../../src/campaigns/records.ts'
import type { PhotoItemRecord } from '../../src/photos/records.ts'
import type { CreatedCampaignsRecord, ProfileCampaignRowRecord, UserProfileRecord } from '../../src/profiles/records.ts'
import { pageOf } from '../lists.ts'
import { requireFound, route, type ServiceRequest } from '../routes.ts'
import { ownerOf } from '../world/campaigns.ts'
import { entriesThisMonth, profileOf, publishedBy, publishedEntries } from '../world/profiles.ts'
import { signedIn } from '../world/sessions.ts'
import { campaignFor, photoItemFor, visiblePhotos } from '../world/views.ts'

route<UserProfileRecord>('GET', '/api/v5/getProfile', (request) => {
  const { world, account, query } = request
  return profileOf(world, account, query.id ? requireFound(world.account(query.id), 'user') : signedIn(request))
})

route<CampaignOwnerRecord>('GET', '/api/users/me', (request) => ownerOf(signedIn(request)))

/**
 * Users see all their own entries. Of others they see only published ones, except in challenges with a running vote,
 * which are anonymous.
 */
function entriesOf(request: ServiceRequest, isVideo: boolean): PaginatedPage<PhotoItemRecord> {
  const { world, account, params } = request
  const { id } = requireFound(world.account(params.id), 'user')
  const named = world.campaigns.filter(({ hasStartedRandomRanking }) => !hasStartedRandomRanking)
  const photos = id === account?.id ? world.photos.filter(({ isDelete }) => !isDelete) : visiblePhotos(world, named)
  const items = photos
    .filter(({ userId }) => userId === id)
    .flatMap((photo) => photoItemFor(world, account, photo))
    .filter(({ campaign }) => (campaign.mediaType === 'video') === isVideo)
  return pageOf(items, request, 24)
}

route<PaginatedPage<PhotoItemRecord>>('GET', '/api/users/:id/photos', (request) => entriesOf(request, false))
route<PaginatedPage<PhotoItemRecord>>('GET', '/api/users/:id/videos', (request) => entriesOf(request, true))

/**
 * One row for each published entry, sorted by stars or quality. With the order "level", only entries that count for the
 * level.
 */
route<PaginatedPage<ProfileCampaignRowRecord>>('GET', '/api/v5/getProfileCampaignsList', (request) => {
  const { world, query } = request
  const owner = query.user_id ? requireFound(world.account(query.user_id), 'user') : signedIn(request)
  const rows = publishedEntries(world, owner).flatMap((photo): ProfileCampaignRowRecord[] => {
    const campaign = world.campaign(photo.campaignId)
    if (!campaign) return []
    return [
      {
        id: photo.id,
        campaign_id: campaign.id,
        picture: photo.pictureSmall ?? '',
        picture_details: photo.pictureMedium ?? '',
        title: campaign.title,
        tags: photo.tags.map(({ label }) => label).join(','),
        score: 4 + (photo.id % 13) / 2,
        ratings_number: Number(photo.likesCount),
        is_clickable: true,
        searchable: campaign.isSearchable,
      },
    ]
  })
  if (query.order === 'level') return pageOf(rows.slice(0, entriesThisMonth(rows.length)), request)
  const received = query.order === 'quality' ? 'score' : 'ratings_number'
  return pageOf(
    rows.sort((a, b) => Number(b[received]) - Number(a[received])),
    request,
  )
})

route<CreatedCampaignsRecord>('GET', '/api/v5/getUserCreatedCampaigns', ({ world, account, query }) => {
  const owner = requireFound(world.account(query.user_id), 'user')
  return {
    campaigns: publishedBy(world, account, owner).map((campaign) => campaignFor(world, account, campaign)),
    drafts: owner === account ? world.drafts.filter((draft) => draft.owner.id === owner.id) : [],
  }
})
