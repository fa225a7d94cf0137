import type { PaginatedPage } from '@/api/Paginator'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import type { PhotoItemRecord } from '@/photos/records'

export interface CampaignDetailReply {
  campaign: CampaignRecord
  owner: CampaignOwnerRecord
}

export interface CampaignPhotosPage {
  /** Without the photos in `top`. */
  list: PaginatedPage<PhotoItemRecord>
  /** The best ones, in the first page only. */
  top?: PhotoItemRecord[]
  hot?: PhotoItemRecord[]
  dynamicsRanking?: { data: unknown[] }
}

/** The general rules for all campaigns of one kind. */
export interface GeneralRulesReply {
  /** Sent with the next request. If the rules haven't changed, the service responds with an empty body. */
  version: string | number
  /** HTML */
  rules: string
}
