import { createRef, PureComponent } from 'react'
import type { FlatList } from 'react-native'
import { PagedItems } from '@/api/PagedItems'
import { datedPages } from '@/api/Paginator'
import { setDarkStatusBarBackTransparent } from '@/core/statusBar'
import { takeChange, whenChanged } from '@/navigation/changes'
import type { SceneProps } from '@/navigation/SceneRoute'
import { challengesOf, FeedService } from '../FeedService'
import type { ChallengeSliderItem, PhotoItemRecord } from '../records'
import { ChallengesFeedSlider } from './ChallengesFeedSlider'
import { FeedList } from './FeedList'

/** The challenges that have just been asked for needn't be asked for again. */
const FRESH = 1000

/** The tab with the photos of those whom the user follows, below the challenges to vote in. */
export class Feed extends PureComponent<SceneProps> {
  private challenges = new PagedItems<ChallengeSliderItem>(datedPages(FeedService.buildChallengesFeedPaginator), {
    read: challengesOf,
  })
  private list = createRef<FlatList<PhotoItemRecord>>()
  private openedAt = Date.now()
  private unfollow?: () => void

  componentDidMount() {
    const { scene } = this.props
    scene.onEnter(this.enter)
    this.unfollow = whenChanged('dashboard', this.challenges.reload)
    scene.setParams({ scrollToTop: () => this.list.current?.scrollToOffset({ offset: 0 }) })
  }

  componentWillUnmount() {
    this.unfollow?.()
    this.challenges.stop()
  }

  private enter = () => {
    setDarkStatusBarBackTransparent()
    if (Date.now() - this.openedAt >= FRESH && takeChange('dashboard')) this.challenges.reload()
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
