import type { CampaignDetailReply, CampaignPhotosPage, GeneralRulesReply } from '../../src/campaign-detail/records.ts'
import type { PhotoRecord } from '../../src/photos/records.ts'
import type { WorldCampaign } from '../builders.ts'
import { pageOf } from '../lists.ts'
import { refuse, reply, requireFound, route, type ServiceRequest } from '../routes.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { authorFor, campaignFor, isOpenTo, photoItemFor, rankedPhotos, starsOf, visiblePhotos } from '../world/views.ts'
import type { CampaignReading } from '../world/world.ts'

function wanted({ world, account, params }: ServiceRequest): WorldCampaign {
  const campaign = requireFound(world.campaign(params.id), 'campaign')
  if (!isOpenTo(account, campaign)) throw refuse(404, { message: 'campaign not found' })
  return campaign
}

function detail(request: ServiceRequest): CampaignDetailReply {
  const { account, world } = request
  const campaign = wanted(request)
  const owner = requireFound(world.account(campaign.owner.id), 'owner')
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

/** The campaign's photos in the order for this viewer. If there is a ranking, the best ones are listed separately. */
function photosFor({ world, account }: ServiceRequest, campaign: WorldCampaign): CampaignReading {
  const { isChallenge, isChallengeVersion2, hasStartedRandomRanking, hasStartedRanking } = campaign
  const photos = visiblePhotos(world, [campaign])
  if (hasStartedRandomRanking) {
    const wasSeen = ({ id }: PhotoRecord) => !!isChallengeVersion2 && !!account?.seenPhotos.includes(id)
    const shuffled = ({ id }: PhotoRecord) => (id * 7919 + (account?.id ?? 0) * 104729) % 1009
    return { list: photos.filter((photo) => !wasSeen(photo)).sort((a, b) => shuffled(a) - shuffled(b)) }
  }
  if (isChallenge && !hasStartedRanking) return { list: photos }

  const best = rankedPhotos(world, campaign).map((photo, index) => ({
    ...photo,
    challengeRanking: index + 1,
    challengeStars: starsOf(campaign, photo),
  }))
  // There is no top ten unless there are more than ten photos.
  const top = best.length > TOP ? best.splice(0, TOP) : []
  const others = new Set(best.map(({ id }) => id))
  return {
    list: hasStartedRanking ? best : photos.filter(({ id }) => others.has(id)),
    top,
    hot: top.length ? best.slice(0, 7) : [],
  }
}

/**
 * The list is saved when a viewer loads the first page, so that later pages match it. `requestDate` is the same for
 * all of them.
 */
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

const rulesOfAll = localized(
  `<h3>Your photo, your rights</h3>
<p>Only send what you have taken yourself. It stays yours: <strong>nobody prints or sells it without asking you</strong>.</p>
<h3>People and places</h3>
<ul><li>Ask before you photograph somebody.</li><li>No children without their parents’ yes.</li><li>Leave animals and plants in peace.</li></ul>`,
  `<h3>La tua foto, i tuoi diritti</h3>
<p>Invia solo quello che hai scattato tu. Resta tuo: <strong>nessuno lo stampa o lo vende senza chiedertelo</strong>.</p>
<h3>Persone e luoghi</h3>
<ul><li>Chiedi prima di fotografare qualcuno.</li><li>Niente bambini senza il sì dei genitori.</li><li>Lascia in pace animali e piante.</li></ul>`,
  `<h3>Tu foto, tus derechos</h3>
<p>Envía solo lo que hayas hecho tú. Sigue siendo tuyo: <strong>nadie lo imprime ni lo vende sin preguntarte</strong>.</p>
<h3>Personas y lugares</h3>
<ul><li>Pregunta antes de fotografiar a alguien.</li><li>Nada de niños sin el sí de sus padres.</li><li>Deja en paz a los animales y las plantas.</li></ul>`,
)

const rulesOfNetworks = [
  [
    'isFacebook',
    localized('On Facebook', 'Su Facebook', 'En Facebook'),
    localized(
      'Your profile or the post has to be public until the campaign ends.',
      'Il tuo profilo o il post deve restare pubblico fino alla fine della campagna.',
      'Tu perfil o la publicación tienen que ser públicos hasta que termine la campaña.',
    ),
  ],
  [
    'isInstagram',
    localized('On Instagram', 'Su Instagram', 'En Instagram'),
    localized(
      'Keep the post, and its hashtags, until the campaign ends. Stories don’t count.',
      'Tieni il post, con i suoi hashtag, fino alla fine della campagna. Le storie non contano.',
      'Mantén la publicación, con sus hashtags, hasta que termine la campaña. Las historias no cuentan.',
    ),
  ],
  [
    'isSurvey',
    localized('Answers', 'Risposte', 'Respuestas'),
    localized(
      'They are counted, never shown with your name.',
      'Vengono contate, mai mostrate con il tuo nome.',
      'Se cuentan, pero nunca se muestran con tu nombre.',
    ),
  ],
] as const

/**
 * The rules for the campaign's kind, or the general ones if the campaign doesn't exist yet. The answer is empty if the
 * app has the current version.
 */
route<GeneralRulesReply>('GET', '/api/campaigns/:id/generalRules', (request) => {
  const campaign = request.world.campaign(request.params.id)
  const { rulesVersion: version } = request.world.settings
  if (request.query.version === String(version)) return reply(200, '')
  const more = rulesOfNetworks.flatMap(([kind, title, text]) =>
    campaign?.[kind] ? `<h3>${title}</h3><p>${text}</p>` : [],
  )
  return { version, rules: [rulesOfAll, ...more].join('') }
})
