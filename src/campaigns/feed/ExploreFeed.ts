import { Latest } from '@/core/Latest'
import { Model } from '@/core/Model'
import { Strings } from '@/core/Strings'
import { showMessage, showRefusal, whileHere } from '@/navigation/message'
import { CampaignFeedService, type CampaignFeedTemplate } from '../CampaignFeedService'
import { FeedRows } from './FeedRows'
import { arrivedFirstFeed, consumeFirstFeed } from './firstFeed'

interface State {
  feed: CampaignFeedTemplate | null
  /** The last request has failed, and there is no feed to show. */
  hasFailed: boolean
  /** Increases with every loaded feed, so that all rows reload. */
  requestKey: number
  /** Replaced when the feed's id changes, or when failed rows are to be requested again. */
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
    this.state = { feed, hasFailed: false, requestKey: 0, rows: new FeedRows(feed?.id ?? 0) }
  }

  start() {
    const request = consumeFirstFeed()
    if (!this.state.feed) this.load(request ?? CampaignFeedService.requestTemplate())
  }

  stop() {
    this.loads.stop()
  }

  reload = () => this.load(CampaignFeedService.requestTemplate())

  /** Requests only what has failed. */
  retry() {
    if (this.state.hasFailed) return this.reload()
    const rows = this.state.rows.retry()
    if (rows !== this.state.rows) this.set({ rows })
  }

  private async load(request: Promise<CampaignFeedTemplate>) {
    const isLatest = this.loads.begin()
    const report = whileHere(this.state.feed ? showLoadError : showRefusal)
    if (this.state.hasFailed) this.set({ hasFailed: false })
    let feed: CampaignFeedTemplate
    try {
      feed = await request
      if (!feed.template) throw new Error('The feed has no template')
    } catch (failure) {
      if (!isLatest()) return
      if (!this.state.feed) this.set({ hasFailed: true })
      report(failure)
      return
    }
    if (!isLatest()) return
    const { feed: before, requestKey, rows } = this.state
    this.set({ feed, requestKey: requestKey + 1, rows: feed.id === before?.id ? rows : new FeedRows(feed.id) })
  }
}
