import { type CampaignFeedSection, CampaignFeedService } from '../CampaignFeedService'
import type { CampaignRecord } from '../records'

type Id = CampaignFeedSection['id']

export interface RowContent {
  /** Null until it is loaded. An empty list hides the row. */
  list: CampaignRecord[] | null
  title: string | null
}

interface Row {
  requestKey: number
  reply: Promise<RowContent>
  shown: RowContent
}

/** The loaded content of a feed's rows. A row that was scrolled out of view shows it at once when it comes back. */
export class FeedRows {
  private rows = new Map<Id, Row>()
  private templateId: Id

  constructor(templateId: Id) {
    this.templateId = templateId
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
      (): RowContent => ({ list: [], title: shown.title }),
    )
    const row = { requestKey, reply, shown }
    this.rows.set(id, row)
    reply.then((content) => {
      row.shown = content
    })
    return reply
  }
}
