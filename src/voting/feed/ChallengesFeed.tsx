import { PureComponent } from 'react'
import { Animated, View } from 'react-native'
import type { PagedItems } from '@/api/PagedItems'
import swipeLeft from '@/assets/Swipe-left.webp'
import swipeUp from '@/assets/swipe-up.webp'
import vote from '@/assets/Vote.webp'
import { GlyphButton } from '@/components/GlyphButton'
import { Pager } from '@/components/Pager'
import { SceneHeader } from '@/components/SceneHeader'
import { isLoggedIn } from '@/core/GlobalState'
import { Strings } from '@/core/Strings'
import { setLightStatusBar } from '@/core/statusBar'
import { Router } from '@/navigation/Router'
import type { SceneProps } from '@/navigation/SceneRoute'
import type { ChallengeSliderItem } from '@/photos/records'
import { Gradient } from '@/platform/Gradient'
import { UserDataStorage } from '@/session/UserDataStorage'
import { Colors } from '@/theme/Colors'
import { ScaledSheet, scale } from '@/theme/scale'
import { PaddingFromTop } from '@/theme/sizes'
import { NextPage } from '../NextPage'
import { withNews } from '../withNews'
import { ChallengeChip } from './ChallengeChip'
import { ChallengesFeedItem } from './ChallengesFeedItem'

export interface ChallengesFeedParams {
  selectedIndex: number
  /** The opener's own list, which goes on loading for both. */
  paginator: PagedItems<ChallengeSliderItem>
}

interface State {
  challenges: PagedItems<ChallengeSliderItem>['state']
  shown: number
  isInSight: boolean
}

/** Pages left when the next ones are asked for. */
const AHEAD = 3
/** A quick second swipe begins before the first has ended. */
const CHIPS_BESIDE = 2
const TOUR_WAIT = 500

const homeTourSteps = [
  { title: Strings.title_home_tour_1, text: Strings.text_home_tour_1, image: vote },
  { title: Strings.title_home_tour_2, text: Strings.text_home_tour_2, image: swipeUp },
  { title: Strings.title_home_tour_3, text: Strings.text_home_tour_3, image: swipeLeft },
]

const idOf = ({ id }: ChallengeSliderItem) => id

/** The challenges side by side, each with its entries to vote for. */
export class ChallengesFeed extends PureComponent<ChallengesFeedParams & SceneProps, State> {
  state: State = { challenges: this.props.paginator.state, shown: this.props.selectedIndex, isInSight: false }
  private position = new Animated.Value(this.props.selectedIndex)
  private unfollow?: () => void
  private tour?: ReturnType<typeof setTimeout>

  componentDidMount() {
    const { scene, paginator } = this.props
    scene.onEnter(setLightStatusBar)
    scene.onSight((isInSight) => this.setState({ isInSight }))
    this.unfollow = paginator.subscribe(this.follow)
    this.loadAhead()
    if (isLoggedIn() && !UserDataStorage.getData()?.notShowHomeTour) this.tour = setTimeout(this.openTour, TOUR_WAIT)
  }

  componentDidUpdate(_: ChallengesFeedParams, { challenges, shown }: State) {
    const isNew = challenges !== this.state.challenges && !this.state.challenges.failure
    if (isNew || shown !== this.state.shown) this.loadAhead()
  }

  componentWillUnmount() {
    this.unfollow?.()
    clearTimeout(this.tour)
  }

  // Whoever has gone on meanwhile is shown it next time.
  private openTour = () => {
    if (Router.currentScene === 'challengesFeed')
      Router.push('tour', { asyncStorageKey: 'notShowHomeTour', steps: homeTourSteps })
  }

  private follow = () =>
    this.setState(({ challenges }, { paginator }) => ({ challenges: withNews(challenges, paginator.state, idOf) }))

  private loadMore = () => this.props.paginator.loadMore()

  private loadAhead() {
    const { challenges, shown } = this.state
    if (shown > (challenges.items?.length ?? 0) - AHEAD) this.loadMore()
  }

  private show = (shown: number) => this.setState({ shown })

  render() {
    const { challenges, shown, isInSight } = this.state
    const items = challenges.items ?? []
    return (
      <View style={styles.feed}>
        <Pager horizontal initialPage={shown} position={this.position} onPage={this.show}>
          {items.map((item, index) => (
            <ChallengesFeedItem key={item.id} item={item} isViewable={isInSight && index === shown} />
          ))}
          {challenges.hasMore && (
            <View key="next" style={styles.next}>
              <NextPage failure={challenges.failure} onRetry={this.loadMore} />
            </View>
          )}
        </Pager>
        <SceneHeader overPicture left={null} style={styles.header}>
          <GlyphButton name="exit" size={scale(17)} color={Colors.white} onPress={this.props.scene.leave} />
        </SceneHeader>
        <View style={styles.chips}>
          {items.map(
            (item, index) =>
              Math.abs(index - shown) <= CHIPS_BESIDE && (
                <ChallengeChip
                  key={item.id}
                  item={item}
                  index={index}
                  position={this.position}
                  isShown={index === shown}
                />
              ),
          )}
        </View>
        <Gradient pointerEvents="none" colors={[Colors.transparent, Colors.totalBlack_o4]} style={styles.bottom} />
      </View>
    )
  }
}

const styles = ScaledSheet.create({
  feed: { flex: 1, backgroundColor: Colors.totalBlack },
  next: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  header: { alignItems: 'flex-start', height: PaddingFromTop + scale(75) },
  chips: { position: 'absolute', top: PaddingFromTop + scale(8), width: '100%', zIndex: 10, pointerEvents: 'box-none' },
  bottom: { position: 'absolute', bottom: 0, left: 0, right: 0, height: '45@s' },
})
