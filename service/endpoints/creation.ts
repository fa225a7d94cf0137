import type { CampaignRecord, ChallengeType, RuleRecord, StoryRecord } from '../../src/campaigns/records.ts'
import { aCampaign, type WorldCampaign } from '../builders.ts'
import { type Done, isTrue, nested, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import { introduction, ownerOf } from '../world/campaigns.ts'
import { onFacebook, onInstagram, onTikTok } from '../world/kinds.ts'
import type { Fields } from '../world/phases.ts'
import { SERVICE } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { dateTimeText } from '../world/times.ts'
import { campaignFor } from '../world/views.ts'

/** Other people's campaigns, as examples for a new one. */
route<CampaignRecord[]>('GET', '/api/campaigns/examples', ({ world, account }) =>
  world.campaigns.slice(0, 5).map((campaign) => campaignFor(world, account, campaign)),
)

function creator(request: ServiceRequest) {
  const account = signedIn(request)
  if (!account.canCreateCampaigns) throw refuse(403, { message: 'may not create campaigns' })
  return account
}

function ownCampaign(request: ServiceRequest, campaigns: WorldCampaign[]) {
  const { id } = signedIn(request)
  const found = campaigns.find((campaign) => campaign.id === Number(request.params.id) && campaign.owner.id === id)
  return requireFound(found, 'own campaign')
}

const listIn = <Item>(text = '[]'): Item[] => JSON.parse(text)

/**
 * Returns the kept and the new stories, in the order sent. `storiesOrder` numbers the stored stories from 0, then the
 * new ones.
 */
function storiesOf({ query, files, world, origin }: ServiceRequest, stored: StoryRecord[]): StoryRecord[] {
  const removed = listIn<string>(query.deletedStories)
  const added = files
    .filter(({ field }) => field === 'stories[]')
    .map(({ content, type }) => ({ url: world.keepFile(content, type === 'video/mp4'), isVideo: type === 'video/mp4' }))
  const stories = new Map([...stored, ...added].entries())
  for (const [id, { url }] of stories) if (removed.includes(url.replace(SERVICE, origin))) stories.delete(id)
  const order = ((nested(query, 'storiesOrder') ?? []) as string[]).map(Number)
  const ids = new Set([...order, ...stories.keys()])
  return [...ids].flatMap((id) => stories.get(id) ?? [])
}

const flagsOf = (type: ChallengeType, network?: string): Fields => ({
  isChallenge: true,
  challengeType: type,
  isChallengeVersion2: type.endsWith('_2') || type === 'CHALLENGE_SOCIAL_SCORE',
  isChallengeSocialScore: type === 'CHALLENGE_SOCIAL_SCORE',
  isMatch: type.includes('MATCH'),
  ...(type.includes('TIKTOK') && onTikTok),
  ...(network === 'facebook' && onFacebook),
  ...(network === 'instagram' && onInstagram),
})

/** Fields that aren't sent become empty, except the picture and the stories. */
function fieldsOf(request: ServiceRequest, { stories = [], detailPicture }: Partial<WorldCampaign> = {}): Fields {
  const { query, files, world } = request
  const cover = files.find(({ field }) => field === 'picture')
  const kept = isTrue(query.isPictureDeleted) ? null : detailPicture
  const picture = cover ? world.keepFile(cover.content) : (kept ?? null)
  const timeOf = (date?: string, time?: string) => (date && time ? `${date} ${time}` : null)
  const closing = timeOf(query.dateEnd, query.timeEnd)
  return {
    ...flagsOf(query.challengeType as ChallengeType, query.socialList),
    title: query.title ?? '',
    description: query.description ?? '',
    hashtags: query.hashtags?.split(',').filter(Boolean) ?? [],
    tags: listIn<string>(query.tags).map((label) => ({ label })),
    rules: listIn<RuleRecord>(query.rules),
    stories: storiesOf(request, stories),
    detailPicture: picture,
    picture: picture ?? '',
    availableAt: timeOf(query.dateStart, query.timeStart),
    participationEndAt: timeOf(query.dateStart2, query.timeStart2),
    enableRankingAt: closing,
    endAt: closing,
  }
}

/** Puts the campaign first among the drafts or, with `publish`, first among the published ones. */
function store({ world, query }: ServiceRequest, { extra_data, draft_updated_at, ...campaign }: WorldCampaign): Done {
  const isPublished = isTrue(query.publish)
  if (isPublished && !(campaign.title && campaign.description && campaign.picture && campaign.endAt))
    throw refuse(400, { message: 'not ready to be published' })
  world.drafts = world.drafts.filter(({ id }) => id !== campaign.id)
  if (isPublished) world.campaigns.unshift(campaign)
  else {
    world.drafts.unshift({
      ...campaign,
      tags: [],
      extra_data: { tags: campaign.tags.map(({ label }) => label) },
      draft_updated_at: dateTimeText(new Date()).slice(0, 16),
    })
  }
  return {}
}

route<Done>('POST', '/api/users/users-campaigns', (request) =>
  store(request, aCampaign({ ...introduction(), ...fieldsOf(request), owner: ownerOf(creator(request)) })),
)

route<Done>('POST', '/api/users/users-campaigns/:id', (request) => {
  const draft = ownCampaign(request, request.world.drafts)
  return store(request, { ...draft, ...fieldsOf(request, draft) })
})

route<Done>('DELETE', '/api/users/users-campaigns/:id', (request) => {
  const draft = ownCampaign(request, request.world.drafts)
  request.world.drafts = request.world.drafts.filter((other) => other !== draft)
  return {}
})

route<Done>('POST', '/api/users/campaigns/:id', (request) => {
  const campaign = ownCampaign(request, request.world.campaigns)
  Object.assign(campaign, fieldsOf(request, campaign))
  return {}
})
