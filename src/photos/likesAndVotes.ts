import { refusalOf } from '@/api/Api'
import { settleMark } from '@/api/settleMark'
import { GlobalState } from '@/core/GlobalState'
import { showFailure } from '@/core/message'
import { Strings } from '@/core/Strings'
import { openNamedScene, Router } from '@/navigation/Router'
import { MatchVoteService } from '@/voting/MatchVoteService'
import { footerOf, PhotoService } from './PhotosService'
import type { PhotoRecord } from './records'

type Mark = 'hasLiked' | 'hasVoted'

function show(photo: PhotoRecord, mark: Mark, isOn: boolean) {
  const footer = footerOf(photo)
  if (!!footer[mark] === isOn) return
  const { toggleLike, toggleVote } = PhotoService
  GlobalState.updatePhoto(mark === 'hasLiked' ? toggleLike(footer, photo.creatorCampaignId) : toggleVote(footer))
}

const toggle = { hasLiked: PhotoService.sendLikeRequest, hasVoted: MatchVoteService.toggleVote }

const settle = (photo: PhotoRecord, mark: Mark, wants: boolean, showAtOnce: boolean) =>
  settleMark(
    {
      key: `${mark} ${photo.id}`,
      isSet: !!footerOf(photo)[mark],
      send: () => toggle[mark](photo.id),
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
  if (hasVoted) MatchVoteService.trackVote(true)
  return hasVoted
}

/** Tells why a vote was refused. Some refusals lead to what is to be done first, mostly to the own profile. */
export function showVoteRefusal(failure: unknown) {
  const { showConfirmButton, confirmText, redirectTo } = refusalOf(failure) ?? {}
  const onConfirm = () => (redirectTo ? openNamedScene(redirectTo) : Router.push('editProfile'))
  showFailure(failure, Strings.message_general_error, { showConfirmButton, confirmText, onConfirm })
}
