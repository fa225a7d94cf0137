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
  /** Tells one pair from the next. */
  counter: number
  /** A vote, a skip or the next pair is under way: nothing else begins. */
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
  /** Takes the old pair out of sight, while the next one is on its way. */
  clear: () => Promise<void> | undefined
  /** On a page among others, which is loaded before it is reached: it is silent until it has had a pair. */
  isPage?: boolean
  /** The service takes no more votes. The user is told in its place. */
  onEnd?: () => void
}

/** So long the loser darkens before the vote is sent. */
const DARKENING = 350

/** True at the fifth opening, and never again. */
function takeReportTour() {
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

/** One pair of a campaign after another, each to be voted or skipped. */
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
  private toldNoSkips = false

  constructor(
    private readonly campaignId: number,
    private readonly options: Options,
  ) {
    super()
  }

  stop() {
    this.steps.stop()
  }

  /** Counts as one opening. */
  begin = () => {
    if (takeReportTour() && !this.options.isPage) this.set({ showsReportTour: true })
    this.load()
  }

  load = async () => {
    const isThere = this.steps.begin()
    this.set({ loading: true })
    const [reply] = await Promise.allSettled([fetchMatch(this.campaignId), this.options.clear()])
    if (!isThere()) return
    const { counter, showsMask } = this.state
    if (reply.status === 'rejected') {
      this.set({ images: null, loser: null, loading: false })
      if (counter || !this.options.isPage) showFailure(reply.reason, Strings.message_general_error)
      return
    }
    const { images, remainingShuffles } = reply.value
    const showsNoSkips = !!images && remainingShuffles === 0 && !this.toldNoSkips
    this.toldNoSkips ||= showsNoSkips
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

  /** The pair on the screen, for what a member may do with it now. A guest is asked to sign in. */
  private takePair() {
    const { images, loading } = this.state
    if (!images || loading) return null
    if (checkLoggedUser()) return images
    modalauthentication()
    return null
  }

  /** For the upper photo or the lower one. False: it was no vote. */
  vote = (first: boolean) => {
    const images = this.takePair()
    if (!images) return false
    const [winner, loser] = first ? images : [images[1], images[0]]
    this.set({ loading: true, loser: first ? 'second' : 'first' })
    this.sendVote(winner.photoId, loser.photoId)
    return true
  }

  private async sendVote(winnerId: number, loserId: number) {
    const isThere = this.steps.begin()
    await pause(DARKENING)
    try {
      const numberOfVotes = await MatchVoteService.vote(winnerId, loserId)
      analyticsLogEvent('dashboard_vote_pressed')
      if (numberOfVotes) this.set({ numberOfVotes, showsMask: true })
    } catch (failure) {
      // Whoever has gone on believes that the vote counts.
      return isThere() ? this.takeVoteBack(failure) : showVoteRefusal(failure)
    }
    if (isThere()) this.load()
  }

  private takeVoteBack(failure: unknown) {
    this.set({ loading: false, loser: null })
    const { onEnd } = this.options
    // A refusal that leads on to what is missing isn't the end of the votes.
    if (onEnd && isRefused(failure) && !refusalOf(failure)?.showConfirmButton) onEnd()
    else showVoteRefusal(failure)
  }

  /** False: the pair stays. */
  skip = async () => {
    const images = this.takePair()
    if (!images) return false
    const isThere = this.steps.begin()
    this.set({ loading: true })
    try {
      await MatchVoteService.shuffle(images[0].photoId, images[1].photoId)
    } catch (failure) {
      if (!isThere()) return false
      this.set({ loading: false })
      showFailure(failure, Strings.message_general_error)
      return false
    }
    if (isThere()) this.load()
    return true
  }

  closeMask = () => this.set({ showsMask: false })
  closeReportTour = () => this.set({ showsReportTour: false })
  endNoSkips = () => this.set({ showsNoSkips: false })
}
