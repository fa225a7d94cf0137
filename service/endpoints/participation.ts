import { createHash } from 'node:crypto'
import type { ParticipationCheck } from '../../src/entries/participation.ts'
import type { PhotoRecord } from '../../src/photos/records.ts'
import type { VerifiedVideo } from '../../src/settings/tiktok/TiktokAccountService.ts'
import type { UploadReply } from '../../src/store/uploadContent.ts'
import { aPhoto, type WorldCampaign } from '../builders.ts'
import { isTrue, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { PLACE_UPGRADE, TIMER_UPGRADE } from '../world/campaigns.ts'
import { sizeIn } from '../world/pictures.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { dateTimeText } from '../world/times.ts'
import { startWorkflow } from '../world/workflow.ts'
import { requireVideo } from './tiktok.ts'

const no = (message: string, buttonAction?: string): ParticipationCheck => ({
  canUserParticipate: false,
  message,
  buttonAction,
})

const linkFirst = (network: string) =>
  localized(
    'Link your {0} account to take part in this campaign.',
    'Collega il tuo account {0} per partecipare a questa campagna.',
    'Conecta tu cuenta de {0} para participar en esta campaña.',
    network,
  )

/** Possible answers to "Participate". `settings.participation` chooses one of them for everybody. */
export const participationAnswers = {
  accepted: () => null,
  refused: () =>
    no(
      localized(
        'This campaign is only for photographers from the moon.',
        'Questa campagna è solo per fotografi della luna.',
        'Esta campaña es solo para fotógrafos de la luna.',
      ),
    ),
  settings: () => no(linkFirst('Instagram'), 'go_to_settings'),
  button: () =>
    no(
      localized(
        'You have taken part three times today. Come back tomorrow!',
        'Oggi hai già partecipato tre volte. Torna domani!',
        'Hoy ya has participado tres veces. ¡Vuelve mañana!',
      ),
      'close',
    ),
  unfinished: () => {
    throw refuse(409, { message: 'registration_required' })
  },
  broken: () => {
    throw refuse(500)
  },
}

/** Returns why the user may not take part now; null if they may. */
function refusalFor({ world }: ServiceRequest, account: Account, campaign: WorldCampaign) {
  const { participation } = world.settings
  if (participation) return participationAnswers[participation]()
  const now = dateTimeText(new Date())
  const has = (upgrade: string) =>
    account.upgrades.some(({ campaignId, label }) => campaignId === campaign.id && label === upgrade)
  if (campaign.status === 'paused')
    return no(
      localized(
        'This campaign is taking a break. Come back soon!',
        'Questa campagna è in pausa. Torna presto!',
        'Esta campaña está en pausa. ¡Vuelve pronto!',
      ),
    )
  if (campaign.status === 'closed' || (campaign.endAt ?? '9') < now)
    return no(localized('This campaign is over.', 'Questa campagna è finita.', 'Esta campaña ha terminado.'))
  if ((campaign.availableAt ?? '') > now && !has(TIMER_UPGRADE))
    return no(
      localized(
        'This campaign has not started yet.',
        'Questa campagna non è ancora iniziata.',
        'Esta campaña aún no ha empezado.',
      ),
    )
  if ((campaign.participationEndAt ?? '9') < now)
    return no(
      localized(
        'The votes have begun: no more photos, please.',
        'Le votazioni sono iniziate: niente più foto.',
        'Las votaciones han empezado: ya no se admiten fotos.',
      ),
    )
  if ((campaign.completionPercentage ?? 0) >= 100 && !has(PLACE_UPGRADE))
    return no(localized('All places are taken.', 'I posti sono finiti.', 'No quedan plazas.'))
  if (campaign.isInstagram && !account.instagram) return no(linkFirst('Instagram'), 'go_to_settings')
  if (campaign.isFacebook && !account.facebook) return no(linkFirst('Facebook'), 'go_to_settings')
  return null
}

route<ParticipationCheck>('GET', '/api/campaigns/:id/canUserParticipate', (request) => {
  const account = signedIn(request)
  const campaign = requireFound(request.world.campaign(request.params.id), 'campaign')
  if (!account.registrationCompleted) throw refuse(409, { message: 'registration_required' })
  const refusal = refusalFor(request, account, campaign)
  if (refusal) throw refuse(403, { data: refusal })
  return { canUserParticipate: true }
})

const fingerprints = new WeakMap<PhotoRecord, string>()

/**
 * Stores an uploaded file. Videos, uploaded or linked, get the campaign's cover as their picture, since none is made
 * from the video.
 */
function storeFile({ world }: ServiceRequest, content: string | Buffer, isVideo: boolean, campaign: WorldCampaign) {
  const address = typeof content === 'string' ? '' : world.keepFile(content, isVideo)
  const pictureSmall = isVideo ? campaign.picture : address
  const pictureMedium = isVideo ? campaign.detailPicture || campaign.picture : address
  const videoUrl = isVideo ? address : ''
  return { pictureSmall, pictureMedium, picture: pictureMedium, videoUrl, ...sizeIn(pictureMedium) }
}

route<UploadReply & VerifiedVideo>('POST', '/api/v5/postPhoto', (request) => {
  const { query, files, world } = request
  const account = signedIn(request)
  const campaign = world.campaign(query.campaign_id)
  const file = files.find(({ field }) => field === 'photo')
  const content = query.url || file?.content
  if (!campaign || !content?.length) throw refuse(400, { data: ['error_upload_photo'] })

  const isVideo = isTrue(query.isVideo) || !!query.url
  const answer = (photo: PhotoRecord, isFirstUpload: boolean) => ({
    result: 2,
    photo_id: photo.id,
    message_in_approval: query.url
      ? localized(
          'Your video takes part in "{0}".',
          'Il tuo video partecipa a "{0}".',
          'Tu vídeo participa en "{0}".',
          campaign.title,
        )
      : localized(
          'Your photo for "{0}" is waiting for approval.',
          'La tua foto per "{0}" è in attesa di approvazione.',
          'Tu foto para "{0}" está pendiente de aprobación.',
          campaign.title,
        ),
    has_to_show_notification: true,
    isVideo,
    ...(isVideo && { preview_url: photo.pictureMedium }),
    ...(query.url && {
      text: localized('My entry to {0}', 'La mia partecipazione a {0}', 'Mi participación en {0}', campaign.title),
    }),
    isFirstUpload,
  })

  // If the app was closed or offline before the answer came, it sends the entry again. That is the same photo, not a
  // second one.
  const fingerprint = createHash('sha1').update(content).update(`${campaign.id} ${query.message}`).digest('hex')
  const own = world.photos.filter(({ userId }) => userId === account.id)
  const same = own.find((photo) => !photo.isDelete && fingerprints.get(photo) === fingerprint)
  if (same) return answer(same, false)

  if (world.settings.uploadRefusal) throw refuse(400, { data: [world.settings.uploadRefusal] })
  if (refusalFor(request, account, campaign)) throw refuse(403, { data: ['photo_rejected_closed'] })
  if (query.url) requireVideo(query.url)
  const photo = aPhoto({
    userId: account.id,
    campaignId: campaign.id,
    creatorCampaignId: campaign.owner.id,
    message: query.message ?? '',
    tags: campaign.tags,
    ...storeFile(request, content, isVideo, campaign),
    approvalDate: dateTimeText(new Date()),
    approvalStatus: 0,
  })
  fingerprints.set(photo, fingerprint)
  world.photos.unshift(photo)
  startWorkflow(world, photo, campaign)
  return answer(photo, own.length === 0)
})
