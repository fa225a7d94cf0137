import { createRef, PureComponent } from 'react'
import { View } from 'react-native'
import { isRefused, refusalOf } from '@/api/Api'
import Loader from '@/assets/Loader.webp'
import match_report from '@/assets/match_report.webp'
import No_photo from '@/assets/No_photo.webp'
import { openInfoSheet } from '@/campaign-detail/openInfoSheet'
import type { CampaignRecord } from '@/campaigns/records'
import { GlyphButton } from '@/components/GlyphButton'
import { Pager, type PagerHandle } from '@/components/Pager'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { showFailure } from '@/navigation/message'
import type { SceneProps } from '@/navigation/SceneRoute'
import { showVoteRefusal } from '@/photos/likesAndVotes'
import { preloadImages, RemoteImage } from '@/platform/RemoteImage'
import { checkLoggedUser, updateUserDataKey } from '@/session/session'
import { modalauthentication } from '@/session/signIn'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { BriefNotice } from '../BriefNotice'
import { MatchVoteService } from '../MatchVoteService'
import type { MatchPair } from '../records'
import { SideShade } from '../SideShade'
import { MatchButtons } from './MatchButtons'
import { MatchItem } from './MatchItem'
import { TourMask } from './TourMask'

export interface MatchVotingParams {
  campaign: CampaignRecord
}

interface Props extends MatchVotingParams, Partial<SceneProps> {
  /** It is a page among others, which has the way out. */
  noHeader?: boolean
  /** On such a page: the service takes no more votes. */
  toggleVoteErrorCallback?: () => void
}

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

/** So long the loser darkens before the vote is sent. */
const DARKENING = 350
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

const votesMask = (numberOfVotes: number) => ({
  title: Strings.formatString(Strings.label_number_of_votes_title, numberOfVotes),
  text: Strings.label_number_of_votes_text,
  numberOfVotes,
  buttonText: Strings.label_number_of_votes_button,
})

const endMask = {
  title: Strings.label_no_more_match_title,
  text: Strings.label_no_more_match_text,
  image: No_photo,
  imageSize: 'big',
  buttonText: Strings.label_no_more_match_button,
} as const

const reportTour = {
  title: Strings.label_match_tour_voting_title_1,
  text: Strings.label_match_tour_voting_text_1,
  image: match_report,
  buttonText: Strings.label_match_tour_voting_button_1,
}

/** True at the fifth opening, and never again. */
function takeReportTour() {
  const count = UserDataStorage.getData()?.counterVoting ?? 0
  if (count === true) return false
  const isFifth = count >= 4
  updateUserDataKey('counterVoting', isFifth || count + 1)
  return isFifth
}

/** Photos in pairs: a double tap votes for one of the two, a swipe skips them. */
export class MatchVoting extends PureComponent<Props, State> {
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
  private pager = createRef<PagerHandle>()
  private pair = createRef<MatchItem>()
  private isGone = false
  private toldNoSkips = false

  componentDidMount() {
    const { scene, noHeader } = this.props
    scene?.onEnter(setLightStatusBar)
    if (takeReportTour() && !noHeader) this.setState({ showsReportTour: true })
    this.loadMatch()
  }

  componentWillUnmount() {
    this.isGone = true
  }

  private fetchMatch = async () => {
    const match = await MatchVoteService.getMatch(this.props.campaign.id)
    if (match.images) preloadImages(match.images.map(({ picture }) => picture))
    return match
  }

  /** The next pair is on its way while the old one leaves. */
  private loadMatch = async () => {
    if (this.isGone) return
    this.setState({ loading: true })
    const [reply] = await Promise.allSettled([this.fetchMatch(), this.pair.current?.leave()])
    if (this.isGone) return
    this.pager.current?.scrollTo(0, false)
    if (reply.status === 'rejected') {
      this.setState({ images: null, loser: null, loading: false })
      // A page among others is loaded before it is reached: it is silent until it has had a pair.
      if (!this.props.noHeader || this.state.counter) showFailure(reply.reason, Strings.message_general_error)
      return
    }
    const { images, remainingShuffles } = reply.value
    const showsNoSkips = !!images && remainingShuffles === 0 && !this.toldNoSkips
    this.toldNoSkips ||= showsNoSkips
    this.setState(({ counter, showsMask }) => ({
      images,
      counter: counter + 1,
      loading: false,
      loser: null,
      numberOfShuffles: remainingShuffles,
      finishedPhotos: !images,
      showsMask: showsMask || !images,
      showsNoSkips,
    }))
  }

  /** The pair on the screen, for what a member may do with it now. A guest is asked to sign in. */
  private takePair() {
    const { images, loading } = this.state
    if (!images || loading) return null
    if (checkLoggedUser()) return images
    modalauthentication()
    return null
  }

  private vote = (first: boolean) => {
    const images = this.takePair()
    if (!images) return false
    const [winner, loser] = first ? images : [images[1], images[0]]
    this.setState({ loading: true, loser: first ? 'second' : 'first' })
    this.sendVote(winner.photoId, loser.photoId)
    return true
  }

  private async sendVote(winnerId: number, loserId: number) {
    await pause(DARKENING)
    try {
      const numberOfVotes = await MatchVoteService.vote(winnerId, loserId)
      MatchVoteService.trackVote(true)
      if (numberOfVotes) this.setState({ numberOfVotes, showsMask: true })
    } catch (failure) {
      return this.takeVoteBack(failure)
    }
    this.loadMatch()
  }

  private takeVoteBack(failure: unknown) {
    // Whoever has gone on believes that the vote counts.
    if (this.isGone) return showVoteRefusal(failure)
    this.setState({ loading: false, loser: null })
    const { toggleVoteErrorCallback } = this.props
    // A refusal that leads on to what is missing isn't the end of the votes.
    if (toggleVoteErrorCallback && isRefused(failure) && !refusalOf(failure)?.showConfirmButton)
      toggleVoteErrorCallback()
    else showVoteRefusal(failure)
  }

  private skip = async () => {
    const images = this.takePair()
    if (!images) return this.pager.current?.scrollTo(0)
    this.setState({ loading: true })
    try {
      await MatchVoteService.shuffle(images[0].photoId, images[1].photoId)
    } catch (failure) {
      if (this.isGone) return
      this.setState({ loading: false })
      this.pager.current?.scrollTo(0)
      return showFailure(failure, Strings.message_general_error)
    }
    this.loadMatch()
  }

  private handlePage = (page: number) => {
    if (page) this.skip()
  }

  private openInfo = () => openInfoSheet(this.props.campaign)
  private closeReportTour = () => this.setState({ showsReportTour: false })
  private endNoSkips = () => this.setState({ showsNoSkips: false })

  private onPressTourMask = () => {
    if (!this.state.finishedPhotos) this.setState({ showsMask: false })
    else this.props.scene?.leave()
  }

  private renderPair() {
    const { images, counter, loading, loser, finishedPhotos, showsNoSkips } = this.state
    if (images) {
      return (
        <MatchItem
          key={counter}
          ref={this.pair}
          images={images}
          campaign={this.props.campaign}
          loading={loading}
          darkened={loser}
          hasPlus={!showsNoSkips}
          onVote={this.vote}
        />
      )
    }
    return (
      !loading &&
      !finishedPhotos && (
        <GlyphButton
          name="update"
          size={scale(30)}
          color={Colors.white}
          style={styles.retry}
          onPress={this.loadMatch}
        />
      )
    )
  }

  render() {
    const { scene, noHeader } = this.props
    const { images, loading, numberOfShuffles, numberOfVotes, finishedPhotos, showsMask } = this.state
    return (
      <View style={styles.screen}>
        <Pager ref={this.pager} scrollEnabled={!!images && !loading && numberOfShuffles !== 0} onPage={this.handlePage}>
          <View key="pair" style={styles.page}>
            {this.renderPair()}
          </View>
          <View key="next" />
        </Pager>
        <SideShade />
        {loading && <RemoteImage source={Loader} resizeMode="stretch" style={styles.loader} />}
        {this.state.showsNoSkips && <BriefNotice text={Strings.label_skip_finished} onEnd={this.endNoSkips} />}
        <TourMask
          isShown={showsMask}
          {...(finishedPhotos ? endMask : votesMask(numberOfVotes))}
          noHeader={noHeader}
          onPress={this.onPressTourMask}
        />
        <TourMask isShown={this.state.showsReportTour} {...reportTour} onPress={this.closeReportTour} />
        <MatchButtons
          onClose={scene?.leave}
          onInfo={noHeader ? this.openInfo : undefined}
          numberOfShuffles={numberOfShuffles}
          disableShuffle={finishedPhotos}
          handlePressShuffle={this.skip}
        />
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  screen: { flex: 1, backgroundColor: Colors.totalBlack },
  page: { flex: 1 },
  retry: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loader: { position: 'absolute', top: '50%', width: '100%', height: '3@s', marginTop: '-1.5@s' },
})
