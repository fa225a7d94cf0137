import { type CampaignFeedSection, CampaignFeedService } from '../CampaignFeedService'
import type { CampaignRecord } from '../records'

type Id = CampaignFeedSection['id']

export interface RowContent {
  /** Null until it is loaded. An empty list hides the row. */
  list: CampaignRecord[] | null
  title: string | null
}

interface Row {
  requestKey: number | null
  reply: Promise<RowContent>
  shown: RowContent
  hasFailed?: boolean
}

/** The loaded content of a feed's rows. A row that was scrolled out of view shows it at once when it comes back. */
export class FeedRows {
  constructor(
    private readonly templateId: Id,
    private readonly rows = new Map<Id, Row>(),
  ) {}

  /**
   * Lets failed rows be requested again; until then they stay hidden. Returns a new object if there are any, so that the
   * rows on the screen call `request`.
   */
  retry(): FeedRows {
    const failed = [...this.rows.values()].filter(({ hasFailed }) => hasFailed)
    for (const row of failed) row.requestKey = null
    return failed.length ? new FeedRows(this.templateId, this.rows) : this
  }

  /** The row's last loaded content, until a new response arrives. */
  shown = (id: Id): RowContent => this.rows.get(id)?.shown ?? { list: null, title: null }

  /** Loads a row, only once for each `requestKey`. */
  request(id: Id, requestKey: number) {
    const previous = this.rows.get(id)
    if (previous?.requestKey === requestKey) return previous.reply
    const shown = this.shown(id)
    const reply = CampaignFeedService.requestTemplateSection(this.templateId, id).then(
      ({ campaigns, title }): RowContent => ({ list: campaigns ?? null, title: title ?? null }),
      (): RowContent => {
        row.hasFailed = true
        return { list: [], title: shown.title }
      },
    )
    const row: Row = { requestKey, reply, shown }
    this.rows.set(id, row)
    reply.then((content) => {
      row.shown = content
    })
    return reply
  }
}
