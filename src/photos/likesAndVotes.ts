import { refusalOf } from '@/api/Api'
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

/** By mark and photo, while requests are under way: what the service has, and what the viewer wants by now. */
const underWay = new Map<string, { has: boolean; wants: boolean }>()

// The service can only toggle: two requests at once could end either way.
async function settle(photo: PhotoRecord, mark: Mark, wants: boolean, showAtOnce: boolean) {
  const key = `${mark} ${photo.id}`
  const state = underWay.get(key) ?? { has: !!footerOf(photo)[mark], wants }
  state.wants = wants
  if (showAtOnce) show(photo, mark, wants)
  if (underWay.has(key)) return // whoever sends the present request goes on from there
  underWay.set(key, state)
  try {
    while (state.has !== state.wants) {
      await toggle[mark](photo.id)
      state.has = !state.has
    }
    return state.has
  } finally {
    underWay.delete(key)
    show(photo, mark, state.has)
  }
}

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
