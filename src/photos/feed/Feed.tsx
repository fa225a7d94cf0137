import { createRef, PureComponent } from 'react'
import type { FlatList } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { datedPages } from '@/api/Paginator'
import { GLOBAL_REFRESH_DASHBOARD_CHALLENGES, GlobalState, withGlobal } from '@/core/GlobalState'
import { setDarkStatusBarBackTransparent } from '@/core/statusBar'
import { takeRefresh } from '@/navigation/refreshWishes'
import type { SceneProps } from '@/navigation/SceneRoute'
import { challengesOf, FeedService } from '../FeedService'
import type { ChallengeSliderItem, PhotoItemRecord } from '../records'
import { ChallengesFeedSlider } from './ChallengesFeedSlider'
import { FeedList } from './FeedList'

interface Props extends SceneProps {
  /** A message has told that a challenge has changed. */
  shouldRefresh: boolean
}

/** The challenges that have just been asked for needn't be asked for again. */
const FRESH = 1000

/** The tab with the photos of those whom the user follows, below the challenges to vote in. */
class Wall extends PureComponent<Props> {
  private challenges = new PagedItems<ChallengeSliderItem>(datedPages(FeedService.buildChallengesFeedPaginator), {
    read: challengesOf,
  })
  private list = createRef<FlatList<PhotoItemRecord>>()
  private openedAt = Date.now()

  componentDidMount() {
    const { scene } = this.props
    scene.onEnter(this.enter)
    scene.setParams({ scrollToTop: () => this.list.current?.scrollToOffset({ offset: 0 }) })
  }

  componentDidUpdate(before: Props) {
    if (!this.props.shouldRefresh || before.shouldRefresh) return
    this.challenges.reload()
    GlobalState.setDashboardChallengesRefresh(false)
  }

  componentWillUnmount() {
    this.challenges.stop()
  }

  private enter = () => {
    setDarkStatusBarBackTransparent()
    if (Date.now() - this.openedAt >= FRESH && takeRefresh('dashboard')) this.challenges.reload()
  }

  render() {
    return (
      <FeedList
        apiUrl="/api/feed/followers"
        listRef={this.list}
        header={<ChallengesFeedSlider challenges={this.challenges} />}
        onRefresh={this.challenges.reload}
      />
    )
  }
}

export const Feed = withGlobal((get) => ({ shouldRefresh: get(GLOBAL_REFRESH_DASHBOARD_CHALLENGES) }))(Wall)
