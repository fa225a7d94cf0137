import type { TagCampaignsPage, TagInfo, TagPhotosPage } from '../../src/campaigns/tag/TagService.ts'
import { pageOf } from '../lists.ts'
import { route, type ServiceRequest } from '../routes.ts'
import { signedIn } from '../world/sessions.ts'
import { campaignFor, openCampaigns, photoItemFor, visiblePhotos } from '../world/views.ts'

function tagged({ world, account, params }: ServiceRequest) {
  const has = ({ tags }: { tags: { label: string }[] }) => tags.some(({ label }) => label === params.label)
  const campaigns = openCampaigns(world, account)
  return { photos: visiblePhotos(world, campaigns).filter(has), campaigns: campaigns.filter(has) }
}

route<TagInfo>('GET', '/api/tags/:label', (request) => {
  const { photos, campaigns } = tagged(request)
  const { label = '' } = request.params
  return {
    isFollowing: !!request.account?.followedTags.includes(label),
    likeCount: photos.reduce((sum, { likesCount }) => sum + Number(likesCount), 0),
    photoCount: photos.length,
    campaignCount: campaigns.length,
    followerCount: request.world.accounts.filter(({ followedTags }) => followedTags.includes(label)).length,
  }
})

route<TagPhotosPage>('GET', '/api/tags/:label/photos', (request) => {
  const items = tagged(request).photos.flatMap((photo) => photoItemFor(request.world, request.account, photo))
  return pageOf(items, request, 24)
})

route<TagCampaignsPage>('GET', '/api/tags/:label/campaigns', (request) => {
  const { world, account } = request
  const items = tagged(request).campaigns.map((campaign) => ({ campaign: campaignFor(world, account, campaign) }))
  return pageOf(items, request)
})

route<boolean>('POST', '/api/tags/:label/follow', (request) => {
  const account = signedIn(request)
  const { label = '' } = request.params
  const follows = account.followedTags.includes(label)
  account.followedTags = follows
    ? account.followedTags.filter((other) => other !== label)
    : [...account.followedTags, label]
  return !follows
})
