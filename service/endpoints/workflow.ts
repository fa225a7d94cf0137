import type {
  PhotoResultRecord,
  RepublishCheckRecord,
  SocialBonusRecord,
  WorkflowPopupRecord,
} from '../../src/entries/records.ts'
import { type Done, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import { SERVICE } from '../world/pictures.ts'
import { levelOf, publishedEntries } from '../world/profiles.ts'
import { qualityGainOf } from '../world/rewards.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { inHours } from '../world/times.ts'
import { badgesOf, rankedPhotos } from '../world/views.ts'
import { moveCredits, reasons } from '../world/wallet.ts'
import { goToStep, stepOf } from '../world/workflow.ts'

/** The user's own entry, and its campaign. */
function entryOf(request: ServiceRequest, id: unknown) {
  const account = signedIn(request)
  const photo = request.world.photo(id)
  if (!photo || photo.userId !== account.id || photo.isDelete) throw refuse(404, { data: ['photo_not_found'] })
  return { account, photo, campaign: requireFound(request.world.campaign(photo.campaignId), 'campaign') }
}

const statuses = { closed: 0, active: 1, paused: 2 }

route<{ popup: WorkflowPopupRecord }>('GET', '/api/v5/getPopupInfo', (request) => {
  const { account, photo, campaign } = entryOf(request, request.query.photo_id)
  const step = stepOf(photo)
  const { id, title, isChallenge, isChallengeVersion2, isChallengeSocialScore, isFacebook, isTiktok, social } = campaign
  return {
    popup: {
      type: step.name,
      photo: {
        id: photo.id,
        url: photo.pictureMedium,
        message: photo.message,
        publishFacebook: isFacebook,
        endPublicationDate: step.deadline,
        social: isFacebook ? 'Facebook' : 'Instagram',
        whyRefusal: localized(
          'The photo is out of focus__There is a logo in the picture',
          'La foto è sfocata__Nella foto c’è un logo',
          'La foto está desenfocada__Hay un logotipo en la foto',
        ),
        campaign_state: localized(
          'The campaign goes on without it',
          'La campagna continua senza',
          'La campaña sigue sin ella',
        ),
        ...step.photo,
      },
      campaign: {
        id,
        title,
        status: statuses[campaign.status ?? 'active'],
        notify: account.awaitedCampaigns.includes(id),
        canPartecipate: campaign.participation?.canParticipate,
        isChallenge,
        isChallengeVersion2,
        isChallengeSocialScore,
        isFacebook,
        isTiktok,
        isDoubleSocial: false,
        waitingTime: false,
        hours_start: 0,
        hours_end: 24,
        publicationTimeEndAt: step.deadline,
        social,
        ...step.campaign,
      },
    },
  }
})

route<PhotoResultRecord>('GET', '/api/v5/getPopupPhotoApproved', (request) => {
  const { world, query } = request
  const { account, photo, campaign } = entryOf(request, query.photoId)
  const { isChallenge, hasStartedRanking, hasStartedRandomRanking, isChallengeSocialScore, isFacebook } = campaign
  const ranking = rankedPhotos(world, campaign)
  const qualityGain = qualityGainOf(campaign)
  const isApproved = stepOf(photo).name === 'approved_photo'
  const bonus: SocialBonusRecord = {
    socialType: isFacebook ? 'facebook' : 'instagram',
    imageSocialUrl: `${SERVICE}/public/uploads/images/score_${isFacebook ? 'facebook' : 'instagram'}.webp`,
    publicationTimeEndAt: inHours(26),
    canPublish: !isApproved,
    hasApprovedSocialScan: isApproved,
    hasExpiredBonus: false,
  }
  return {
    url: photo.pictureMedium,
    mediaType: campaign.mediaType,
    campaignId: campaign.id,
    campaignName: campaign.title,
    isChallenge,
    isChallengeVersion2: campaign.isChallengeVersion2,
    isMatch: campaign.isMatch,
    hasStartedRanking,
    hasStartedRandomRanking,
    isCampaignInvisible: false,
    quality: qualityGain ? account.quality.toFixed(3) : null,
    variateQuality: qualityGain,
    vote: 4,
    credits: account.credits,
    variateCredits: campaign.credits ?? 0,
    likes: Number(photo.likesCount),
    challengePoints: photo.votesCount,
    position: ranking.indexOf(photo) + 1 || null,
    totalParticipantsChallenge: ranking.length,
    badges: badgesOf(world, photo).map(({ picture, title }) => ({ picture, extra_data: { title } })),
    user_level: account.level,
    ...levelOf(publishedEntries(world, account).length),
    extra_data: {
      reached_new_level: false,
      improvements: {
        data: [
          localized(
            'Get closer to what you want to show',
            'Avvicinati a quello che vuoi mostrare',
            'Acércate a lo que quieres mostrar',
          ),
          localized(
            'Wait until the light comes from the side',
            'Aspetta che la luce arrivi di lato',
            'Espera a que la luz venga de lado',
          ),
        ],
      },
      data: {
        popup: {
          photo: {
            why_approval: localized(
              'A clear idea, and colours that were really there.',
              'Un’idea chiara, e colori che c’erano davvero.',
              'Una idea clara, y colores que estaban ahí de verdad.',
            ),
          },
        },
      },
    },
    ...(isChallengeSocialScore && { challengeSocialScoreInfo: bonus }),
    ...stepOf(photo).result,
  }
})

route<{ result: number }>('POST', '/api/v5/removePhotoWaiting', (request) => {
  const { account, photo, campaign } = entryOf(request, request.query.photo_id)
  const { name } = stepOf(photo)
  const isPublished = name === 'approved_photo'
  // The app has warned the user that this costs credits.
  if (name === 'publish_photo' && !campaign.isChallengeVersion2)
    moveCredits(request.world, account, -Math.min(5, account.credits), reasons.withdrawal)
  photo.isDelete = !isPublished
  return { result: isPublished ? -1 : 1 }
})

for (const [path, network] of [
  ['fb', 'facebook'],
  ['ig', 'instagram'],
] as const)
  route<Done>('GET', `/api/users/canShareOn/${path}`, (request) => {
    const name = network === 'facebook' ? 'Facebook' : 'Instagram'
    if (!signedIn(request)[network])
      throw refuse(403, {
        data: {
          message: localized(
            'Link your {0} account first.',
            'Prima collega il tuo account {0}.',
            'Conecta primero tu cuenta de {0}.',
            name,
          ),
        },
      })
    return {}
  })

/**
 * The service doesn't check whether the entry was really published: it pretends to search for it, and then finds it.
 */
for (const path of ['shareOnFacebook', 'shareOnInstagram', 'setPhotoInVerification'])
  route<Done>('GET', `/api/v5/${path}`, (request) => {
    goToStep(request.world, entryOf(request, request.query.photo_id).photo, 'searching_photo')
    return {}
  })

route<{ notify: boolean }>('GET', '/api/v5/setNotifyCampaign', (request) => {
  const account = signedIn(request)
  const { id } = requireFound(request.world.campaign(request.query.campaign_id), 'campaign')
  const notify = !account.awaitedCampaigns.includes(id)
  account.awaitedCampaigns = notify
    ? [...account.awaitedCampaigns, id]
    : account.awaitedCampaigns.filter((other) => other !== id)
  return { notify }
})

route<RepublishCheckRecord>('GET', '/api/v5/checkIfRepublishingIsPossible', (request) => {
  const { photo, campaign } = entryOf(request, request.query.photo_id)
  return {
    photo_id: photo.id,
    photo_url: photo.pictureMedium,
    campaign_hashtag: campaign.hashtags?.join(' ') ?? '',
    social_name: campaign.isFacebook ? 'Facebook' : 'Instagram',
    notification_type: 1,
  }
})
