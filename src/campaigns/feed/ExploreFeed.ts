import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showMessage } from '@/navigation/message'
import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'
import { FeedRows } from './FeedRows'
import { arrivedFirstFeed, takeFirstFeed } from './firstFeed'

interface State {
  feed: CampaignFeedTemplate | null
  /** New with each feed that has arrived: every row loads again. */
  requestKey: number
  /** New with each other feed. */
  rows: FeedRows
}

const tellFailure = () => showMessage({ title: Strings.label_error, message: Strings.message_error_try_again })

/** What the explore tab shows. */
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
    const request = takeFirstFeed()
    // The skeleton of a first load that failed can be pulled down to try again.
    if (!this.state.feed) this.load(request ?? CampaignFeedService.requestTemplate())
  }

  stop() {
    this.loads.stop()
  }

  reload = () => this.load(CampaignFeedService.requestTemplate(), tellFailure)

  private async load(request: Promise<CampaignFeedTemplate>, tellFailure?: () => void) {
    const isLatest = this.loads.begin()
    const feed = await request.catch(() => null)
    if (!isLatest()) return
    if (!feed) return tellFailure?.()
    if (!feed.template) return
    const { feed: before, requestKey, rows } = this.state
    this.set({ feed, requestKey: requestKey + 1, rows: feed.id === before?.id ? rows : new FeedRows(feed.id) })
  }
}
