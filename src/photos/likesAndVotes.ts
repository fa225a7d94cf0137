import { refusalOf } from '@/api/Api'
import { syncToggle } from '@/api/syncToggle'
import { analyticsLogEvent } from '@/core/analytics'
import { GlobalState } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { openNamedScene, Router } from '@/navigation/Router'
import { footerOf, PhotoService } from './PhotoService'
import type { PhotoRecord } from './records'

type Mark = 'hasLiked' | 'hasVoted'

function show(photo: PhotoRecord, mark: Mark, isOn: boolean) {
  const footer = footerOf(photo)
  if (!!footer[mark] === isOn) return
  const { toggleLike, toggleVote } = PhotoService
  GlobalState.updatePhoto(mark === 'hasLiked' ? toggleLike(footer, photo.creatorCampaignId) : toggleVote(footer))
}

/**
 * The service turns a star over, whatever is wanted. Of a photo seen long ago the app may not know the viewer's star any
 * more, and would take it away by giving it: the answer tells, and the request goes out once more.
 */
async function sendLike(photoId: number, isLiked: boolean) {
  const { has_liked } = await PhotoService.sendLikeRequest(photoId)
  if (has_liked === !isLiked) await PhotoService.sendLikeRequest(photoId)
}

const send = { hasLiked: sendLike, hasVoted: PhotoService.sendVoteRequest }

const settle = (photo: PhotoRecord, mark: Mark, wants: boolean, showAtOnce: boolean) =>
  syncToggle(
    {
      key: `${mark} ${photo.id}`,
      isSet: !!footerOf(photo)[mark],
      send: (isSet) => send[mark](photo.id, isSet),
      show: (isSet) => show(photo, mark, isSet),
      showAtOnce,
    },
    wants,
  )

/** Gives the photo the viewer's star, or takes it back. It shows at once, and a refused one is put back in silence. */
export function setLiked(photo: PhotoRecord, isLiked: boolean) {
  settle(photo, 'hasLiked', isLiked, true).catch(() => {}) // the star is back where it was
}

/**
 * Gives the photo the viewer's vote, or takes it back. Resolves with what the service has in the end, and with nothing
 * for a press during an earlier one's request, which then tells for both. Rejects when the service refuses; what is
 * shown is right again by then.
 */
export async function setVoted(photo: PhotoRecord, isVoted: boolean, showAtOnce = true) {
  const hasVoted = await settle(photo, 'hasVoted', isVoted, showAtOnce)
  if (hasVoted) analyticsLogEvent('dashboard_vote_pressed')
  return hasVoted
}

/** Tells why a vote was refused. Some refusals lead to what is to be done first, mostly to the own profile. */
export function showVoteRefusal(failure: unknown) {
  const { showConfirmButton, confirmText, redirectTo } = refusalOf(failure) ?? {}
  const onConfirm = () => (redirectTo ? openNamedScene(redirectTo) : Router.push('editProfile'))
  showFailure(failure, Strings.message_general_error, { showConfirmButton, confirmText, onConfirm })
}
