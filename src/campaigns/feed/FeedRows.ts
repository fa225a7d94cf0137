import { type CampaignFeedSection, CampaignFeedService } from '../CampaignFeedService'
import type { CampaignRecord } from '../records'

type Id = CampaignFeedSection['id']

export interface RowContent {
  /** Null until it has arrived; an empty one hides the row. */
  list: CampaignRecord[] | null
  title: string | null
}

interface Row {
  requestKey: number
  reply: Promise<RowContent>
  shown: RowContent
}

/** What the rows of one feed have loaded: a row that was scrolled away comes back with it. */
export class FeedRows {
  private rows = new Map<Id, Row>()
  private templateId: Id

  constructor(templateId: Id) {
    this.templateId = templateId
  }

  /** Until a new reply has arrived, that is the last one. */
  shown = (id: Id): RowContent => this.rows.get(id)?.shown ?? { list: null, title: null }

  /** Asks the service once for each key. */
  request(id: Id, requestKey: number) {
    const known = this.rows.get(id)
    if (known?.requestKey === requestKey) return known.reply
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
