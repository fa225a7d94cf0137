import type { PhotoRecord } from '../../src/photos/records.ts'
import type { MatchRecord } from '../../src/voting/records.ts'
import { type Done, isTrue, refuse, requireFound, route, type ServiceRequest } from '../routes.ts'
import type { Account } from '../world/accounts.ts'
import { signedIn } from '../world/sessions.ts'
import { localized } from '../world/texts.ts'
import { visiblePhotos } from '../world/views.ts'
import { toggle } from './photos.ts'

/** Returns the signed-in user if they may vote for the photo now; otherwise refuses the request. */
function voterOf(request: ServiceRequest, photo: PhotoRecord): Account {
  const account = signedIn(request)
  const campaign = request.world.campaign(photo.campaignId)
  if (!campaign?.hasStartedRandomRanking)
    throw refuse(403, {
      title: localized('Too late!', 'Troppo tardi!', '¡Demasiado tarde!'),
      message: localized(
        'The votes for this challenge are over.',
        'Le votazioni di questa sfida sono finite.',
        'Las votaciones de este reto han terminado.',
      ),
    })
  if (photo.userId === account.id)
    throw refuse(403, {
      message: localized(
        'It is yours: let the others vote for it.',
        'È tua: lascia che la votino gli altri.',
        'Es tuya: deja que la voten los demás.',
      ),
    })
  if (!campaign.isChallengeVersion2 || account.votedPhotos.includes(photo.id)) return account
  if (!account.city)
    throw refuse(403, {
      title: localized('Where are you from?', 'Di dove sei?', '¿De dónde eres?'),
      message: localized(
        'In this challenge votes count by city, and your profile has none yet.',
        'In questa sfida i voti contano per città, e nel tuo profilo non c’è ancora.',
        'En este reto los votos cuentan por ciudad, y en tu perfil aún no hay ninguna.',
      ),
      showConfirmButton: true,
      confirmText: localized('Complete your profile', 'Completa il profilo', 'Completa tu perfil'),
    })
  const votes = account.votedPhotos.filter((id) => request.world.photo(id)?.campaignId === campaign.id).length
  if (votes >= request.world.settings.votesPerChallenge)
    throw refuse(403, {
      title: localized('No votes left', 'Hai finito i voti', 'No te quedan votos'),
      message: localized(
        'Take one back to give it to another photo.',
        'Togline uno per darlo a un’altra foto.',
        'Retira uno para dárselo a otra foto.',
      ),
    })
  return account
}

route<Done>('POST', '/api/match-photos/vote/:id', (request) => {
  const photo = requireFound(request.world.photo(request.params.id), 'photo')
  photo.votesCount += toggle(voterOf(request, photo).votedPhotos, photo.id) ? 1 : -1
  return {}
})

const SKIPS = 6

/** Pairs neighbours in the campaign's list until all photos have been shown. Guests always get the same two. */
route<MatchRecord>('GET', '/api/match-photos/match/:campaign', ({ account, world, params }) => {
  const campaign = requireFound(world.campaign(params.campaign), 'campaign')
  const remainingShuffles = SKIPS - (account?.skippedMatches[campaign.id] ?? 0)
  if (!campaign.hasStartedRandomRanking) return { remainingShuffles }
  const [matchPhotoOne, matchPhotoTwo] = visiblePhotos(world, [campaign])
    .filter(({ id, userId }) => userId !== account?.id && !account?.matchedPhotos.includes(id))
    .map(({ id, pictureMedium }) => ({ photoId: id, picture: pictureMedium }))
  return matchPhotoTwo ? { matchPhotoOne, matchPhotoTwo, remainingShuffles } : { remainingShuffles }
})

/**
 * With `shuffle` the pair is skipped and nobody wins. If the answer was lost and the app sends the request again, it
 * counts once.
 */
route<{ numberOfVotes?: number }>('POST', '/api/match-photos/vote/:id/against/:loser', (request) => {
  const { world, params, query } = request
  const winner = requireFound(world.photo(params.id), 'photo')
  const loser = requireFound(world.photo(params.loser), 'photo')
  const account = isTrue(query.shuffle) ? signedIn(request) : voterOf(request, winner)
  if (account.matchedPhotos.includes(winner.id)) return {}

  if (isTrue(query.shuffle)) {
    const skipped = account.skippedMatches[winner.campaignId] ?? 0
    if (skipped >= SKIPS) throw refuse(403, { message: 'no skips left' })
    account.skippedMatches[winner.campaignId] = skipped + 1
    account.matchedPhotos.push(winner.id, loser.id)
    return {}
  }
  winner.votesCount++
  account.votedPhotos.push(winner.id)
  account.matchedPhotos.push(winner.id, loser.id)
  const votes = account.votedPhotos.length
  return votes % 5 ? {} : { numberOfVotes: votes }
})
