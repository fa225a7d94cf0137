import { isRefused, refusalOf } from '@/api/Api'
import { analyticsLogEvent } from '@/core/analytics'
import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showFailure } from '@/navigation/message'
import { showVoteRefusal } from '@/photos/likesAndVotes'
import { preloadImages } from '@/platform/RemoteImage'
import { checkLoggedUser, updateUserDataKey } from '@/session/session'
import { modalauthentication } from '@/session/signIn'
import { UserDataStorage } from '@/session/UserDataStorage'
import { MatchVoteService } from '../MatchVoteService'
import type { MatchPair } from '../records'

interface State {
  images: MatchPair | null
  /** Changes with each pair. */
  counter: number
  /** A vote, a skip or the next pair is loading: further votes and skips are ignored. */
  loading: boolean
  loser: 'first' | 'second' | null
  /** How many pairs may still be skipped. */
  numberOfShuffles: number | null
  numberOfVotes: number
  /** No pair is left. */
  finishedPhotos: boolean
  showsMask: boolean
  showsReportTour: boolean
  showsNoSkips: boolean
}

interface Options {
  /** Hides the old pair while the next one loads. */
  clear: () => Promise<void> | undefined
  /** It is a page of the challenges feed, which loads before it is visible: no error is shown until the first pair. */
  isPage?: boolean
  /** Called instead of showing the error when the service accepts no more votes. */
  onEnd?: () => void
}

/** Milliseconds in which the loser darkens before the vote is sent. */
const DARKENING = 350

/** Counts an opening. Returns true for the fifth one only. */
function consumeReportTour() {
  const count = UserDataStorage.getData()?.counterVoting ?? 0
  if (count === true) return false
  const isFifth = count >= 4
  updateUserDataKey('counterVoting', isFifth || count + 1)
  return isFifth
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

async function fetchMatch(campaignId: number) {
  const match = await MatchVoteService.getMatch(campaignId)
  if (match.images) preloadImages(match.images.map(({ picture }) => picture))
  return match
}

/** A campaign's pairs, one after another, to vote for or to skip. */
export class MatchRound extends Model<State> {
  state: State = {
    images: null,
    counter: 0,
    loading: true,
    loser: null,
    numberOfShuffles: null,
    numberOfVotes: 0,
    finishedPhotos: false,
    showsMask: false,
    showsReportTour: false,
    showsNoSkips: false,
  }
  private steps = new Latest()
  private hasShownNoSkips = false

  constructor(
    private readonly campaignId: number,
    private readonly options: Options,
  ) {
    super()
  }

  stop() {
    this.steps.stop()
  }

  begin = () => {
    if (consumeReportTour() && !this.options.isPage) this.set({ showsReportTour: true })
    this.load()
  }

  load = async () => {
    const isLatest = this.steps.begin()
    this.set({ loading: true })
    const [reply] = await Promise.allSettled([fetchMatch(this.campaignId), this.options.clear()])
    if (!isLatest()) return
    const { counter, showsMask } = this.state
    if (reply.status === 'rejected') {
      this.set({ images: null, loser: null, loading: false })
      if (counter || !this.options.isPage) showFailure(reply.reason, Strings.message_general_error)
      return
    }
    const { images, remainingShuffles } = reply.value
    const showsNoSkips = !!images && remainingShuffles === 0 && !this.hasShownNoSkips
    this.hasShownNoSkips ||= showsNoSkips
    this.set({
      images,
      counter: counter + 1,
      loading: false,
      loser: null,
      numberOfShuffles: remainingShuffles,
      finishedPhotos: !images,
      showsMask: showsMask || !images,
      showsNoSkips,
    })
  }

  /** Returns the pair on the screen, or null if the user must wait. Guests are asked to sign in. */
  private requirePair() {
    const { images, loading } = this.state
    if (!images || loading) return null
    if (checkLoggedUser()) return images
    modalauthentication()
    return null
  }

  /** Votes for the upper photo or for the lower one. Returns false if it doesn't count as a vote. */
  vote = (first: boolean) => {
    const images = this.requirePair()
    if (!images) return false
    const [winner, loser] = first ? images : [images[1], images[0]]
    this.set({ loading: true, loser: first ? 'second' : 'first' })
    this.sendVote(winner.photoId, loser.photoId)
    return true
  }

  private async sendVote(winnerId: number, loserId: number) {
    const isLatest = this.steps.begin()
    await pause(DARKENING)
    try {
      const numberOfVotes = await MatchVoteService.vote(winnerId, loserId)
      analyticsLogEvent('dashboard_vote_pressed')
      if (numberOfVotes) this.set({ numberOfVotes, showsMask: true })
    } catch (failure) {
      // Shows the error also to a user who has left the screen: they believe that the vote counts.
      return isLatest() ? this.undoVote(failure) : showVoteRefusal(failure)
    }
    if (isLatest()) this.load()
  }

  private undoVote(failure: unknown) {
    this.set({ loading: false, loser: null })
    const { onEnd } = this.options
    // If the refusal has a button, the user must do something first; the vote itself is not over.
    if (onEnd && isRefused(failure) && !refusalOf(failure)?.showConfirmButton) onEnd()
    else showVoteRefusal(failure)
  }

  /** Returns false if the pair stays. */
  skip = async () => {
    const images = this.requirePair()
    if (!images) return false
    const isLatest = this.steps.begin()
    this.set({ loading: true })
    try {
      await MatchVoteService.shuffle(images[0].photoId, images[1].photoId)
    } catch (failure) {
      if (!isLatest()) return false
      this.set({ loading: false })
      showFailure(failure, Strings.message_general_error)
      return false
    }
    if (isLatest()) this.load()
    return true
  }

  closeMask = () => this.set({ showsMask: false })
  closeReportTour = () => this.set({ showsReportTour: false })
  endNoSkips = () => this.set({ showsNoSkips: false })
}
