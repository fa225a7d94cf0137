import type { CampaignDetailReply, CampaignPhotosPage, GeneralRulesReply } from '../../src/campaign-detail/records.ts'
import type { PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import { pageOf } from '../lists.ts'
import { known, refuse, reply, route, type ServiceRequest } from '../routes.ts'
import { signedIn } from '../world/sessions.ts'
import { authorFor, campaignFor, isOpenTo, photoItemFor, visiblePhotos } from '../world/views.ts'
import type { CampaignReading } from '../world/world.ts'

function wanted({ world, account, params }: ServiceRequest): WorldCampaign {
  const campaign = known(world.campaign(params.id), 'campaign')
  if (!isOpenTo(account, campaign)) throw refuse(404, { message: 'campaign not found' })
  return campaign
}

function detail(request: ServiceRequest): CampaignDetailReply {
  const { account, world } = request
  const campaign = wanted(request)
  const owner = known(world.account(campaign.owner.id), 'owner')
  return {
    campaign: campaignFor(world, account, campaign),
    owner: { ...authorFor(account, owner), isBrand: owner.isBrand },
  }
}

route<CampaignDetailReply>('GET', '/api/campaigns/:id', detail)
route<CampaignDetailReply>('GET', '/api/wizard-campaigns/:id', (request) => {
  if (signedIn(request).type !== 2) throw refuse(403, { message: 'for administrators' })
  return detail(request)
})

const TOP = 10

/** In which order a viewer gets the campaign's photos, with the best ones apart where a ranking tells them. */
function photosFor({ world, account }: ServiceRequest, campaign: WorldCampaign): CampaignReading {
  const { isChallenge, isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking } = campaign
  const photos = visiblePhotos(world, [campaign])
  if (hasStartedRandomRanking) {
    const wasSeen = ({ id }: PhotoRecord) => !!isChallengeVersion2 && !!account?.seenPhotos.includes(id)
    const shuffled = ({ id }: PhotoRecord) => (id * 7919 + (account?.id ?? 0) * 104729) % 1009
    return { list: photos.filter((photo) => !wasSeen(photo)).sort((a, b) => shuffled(a) - shuffled(b)) }
  }
  if (isChallenge && !hasStartedRanking) return { list: photos }

  const starsOf = ({ votesCount, likesCount }: PhotoRecord) => Number(isChallenge ? votesCount : likesCount)
  const best = photos
    .toSorted((a, b) => starsOf(b) - starsOf(a))
    .map((photo, index) => ({ ...photo, challengeRanking: index + 1, challengeStars: starsOf(photo) }))
  // A handful of photos is no top ten.
  const top = best.length > TOP ? best.splice(0, TOP) : []
  const others = new Set(best.map(({ id }) => id))
  return {
    list: hasStartedRanking ? best : photos.filter(({ id }) => others.has(id)),
    top,
    hot: top.length ? best.slice(0, 7) : [],
  }
}

/** All pages of one reader, known by its `requestDate`, are as they were when it began. */
route<CampaignPhotosPage>('GET', '/api/campaigns/:id/photos', (request) => {
  const { world, account, query } = request
  const campaign = wanted(request)
  const reader = `${campaign.id} ${account?.id} ${query.requestDate}`
  const { list, top, hot } = world.readings.get(reader) ?? photosFor(request, campaign)
  if (query.requestDate) world.readings.set(reader, { list, top, hot })
  const itemsOf = (photos?: PhotoRecord[]) => photos?.flatMap((photo) => photoItemFor(world, account, photo))
  const page = { list: pageOf(itemsOf(list) ?? [], request, 12) }
  return page.list.current_page > 1 ? page : { ...page, top: itemsOf(top), hot: itemsOf(hot) }
})

const rulesOfAll = `<h3>Your photo, your rights</h3>
<p>Only send what you have taken yourself. It stays yours: <strong>nobody prints or sells it without asking you</strong>.</p>
<h3>People and places</h3>
<ul><li>Ask before you photograph somebody.</li><li>No children without their parents’ yes.</li><li>Leave animals and plants in peace.</li></ul>`

const rulesOfNetworks = [
  ['isFacebook', 'On Facebook', 'Your profile or the post has to be public until the campaign ends.'],
  ['isInstagram', 'On Instagram', 'Keep the post, and its hashtags, until the campaign ends. Stories don’t count.'],
  ['isSurvey', 'Answers', 'They are counted, never shown with your name.'],
] as const

/** The rules of the campaign's kind, or those for a campaign to come; nothing when the app has their current version. */
route<GeneralRulesReply>('GET', '/api/campaigns/:id/generalRules', (request) => {
  const campaign = request.world.campaign(request.params.id)
  const { rulesVersion: version } = request.world.settings
  if (request.query.version === String(version)) return reply(200, '')
  const more = rulesOfNetworks.flatMap(([kind, title, text]) =>
    campaign?.[kind] ? `<h3>${title}</h3><p>${text}</p>` : [],
  )
  return { version, rules: [rulesOfAll, ...more].join('') }
})
