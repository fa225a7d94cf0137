import type { ChallengesPage, FeedPage, FeedSearchUser } from '../../src/photos/FeedService.ts'
import type { ChallengeSliderItem, PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import { pageOf } from '../lists.ts'
import { requireFound, route, type ServiceRequest } from '../routes.ts'
import { signedIn } from '../world/sessions.ts'
import { dateTimeText, inUTC } from '../world/times.ts'
import { isOpenTo, listedCampaigns, openCampaigns, photoItemFor, visiblePhotos } from '../world/views.ts'

function feed(request: ServiceRequest, photos: PhotoRecord[]): FeedPage {
  const page = pageOf(photos, request)
  return { list: { ...page, data: page.data.flatMap((photo) => photoItemFor(request.world, request.account, photo)) } }
}

const allPhotos = ({ world, account }: ServiceRequest) => visiblePhotos(world, openCampaigns(world, account), account)

route<FeedPage>('GET', '/api/feed', (request) => feed(request, allPhotos(request)))

/** Includes the viewer's own photos. */
route<FeedPage>('GET', '/api/feed/followers', (request) => {
  const { id, following } = signedIn(request)
  return feed(
    request,
    allPhotos(request).filter(({ userId }) => userId === id || following.includes(userId)),
  )
})

route<FeedPage>('GET', '/api/feed/filtered', (request) => {
  const { world, account, query } = request
  const campaign = requireFound(world.campaign(query.campaignId), 'campaign')
  return feed(request, isOpenTo(account, campaign) ? visiblePhotos(world, [campaign], account) : [])
})

function sliderItem(campaign: WorldCampaign): ChallengeSliderItem {
  const { id, title, picture, isMatch, mediaType, isChallengeVersion2, hasStartedRandomRanking } = campaign
  const { isFacebook, isInstagram, isTiktok, participation, participationEndAt, availableAt } = campaign
  const { stories, rules, hashtags } = campaign
  return {
    id,
    title,
    picture,
    mediaType: isMatch ? 'match' : (mediaType ?? 'photo'),
    challengeVersion: isChallengeVersion2 ? 2 : 1,
    challengeStep: hasStartedRandomRanking ? 'STEP_3_VOTE_RANDOM_PHOTO' : 'STEP_1_SEND_PHOTO',
    canParticipate: !!participation?.canParticipate,
    openAt: inUTC((isChallengeVersion2 && participationEndAt) || availableAt) ?? '',
    isFacebook,
    isInstagram,
    isTiktok,
    stories,
    rules,
    hashtags,
  }
}

/** Challenges with a running vote come first, then those that still wait for entries or for their approval. */
route<ChallengesPage>('GET', '/api/feed/challenges', (request) => {
  const tomorrow = dateTimeText(new Date(Date.now() + 24 * 3600_000))
  const challenges = listedCampaigns(request.world, request.account).filter(
    ({ isChallenge, hasStartedRanking }) => isChallenge && !hasStartedRanking,
  )
  const inVote = challenges.filter(({ hasStartedRandomRanking }) => hasStartedRandomRanking)
  const next = challenges.filter(
    ({ hasStartedRandomRanking, participationEndAt }) =>
      !hasStartedRandomRanking && (!participationEndAt || participationEndAt < tomorrow),
  )
  return pageOf([...inVote, ...next].map(sliderItem), request, 8)
})

/** Searches names by their beginning, with or without "@". The photo's author is never found. */
route<FeedSearchUser[]>('GET', '/api/feed/search', (request) => {
  signedIn(request)
  const { query = '', user_id_photo } = request.query
  const text = query.replace(/^@/, '').toLowerCase()
  return request.world.accounts
    .filter(({ id, name, state }) => state === 'active' && id !== Number(user_id_photo) && name.startsWith(text))
    .slice(0, 20)
    .map(({ id, name, picture }) => ({ id, title: name, picture }))
})
