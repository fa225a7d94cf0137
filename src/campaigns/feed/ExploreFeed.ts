import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showMessage, whileHere } from '@/navigation/message'
import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'
import { FeedRows } from './FeedRows'
import { arrivedFirstFeed, consumeFirstFeed } from './firstFeed'

interface State {
  feed: CampaignFeedTemplate | null
  /** Increases with every loaded feed, so that all rows reload. */
  requestKey: number
  /** Replaced when the feed's id changes. */
  rows: FeedRows
}

const showLoadError = () => showMessage({ title: Strings.label_error, message: Strings.message_error_try_again })

/** Loads the content of the explore tab. */
export class ExploreFeed extends Model<State> {
  state: State
  private loads = new Latest()

  constructor() {
    super()
    const first = arrivedFirstFeed()
    const feed = first?.template ? first : null
    this.state = { feed, requestKey: 0, rows: new FeedRows(feed?.id ?? 0) }
  }

  start() {
    const request = consumeFirstFeed()
    // No error message if the first load fails: the user can pull down the skeleton to try again.
    if (!this.state.feed) this.load(request ?? CampaignFeedService.requestTemplate())
  }

  stop() {
    this.loads.stop()
  }

  reload = () => this.load(CampaignFeedService.requestTemplate(), whileHere(showLoadError))

  private async load(request: Promise<CampaignFeedTemplate>, onFailure?: (failure: unknown) => void) {
    const isLatest = this.loads.begin()
    let feed: CampaignFeedTemplate
    try {
      feed = await request
    } catch (failure) {
      if (isLatest()) onFailure?.(failure)
      return
    }
    if (!isLatest() || !feed.template) return
    const { feed: before, requestKey, rows } = this.state
    this.set({ feed, requestKey: requestKey + 1, rows: feed.id === before?.id ? rows : new FeedRows(feed.id) })
  }
}
