import type { PaginatedPage } from '@/api/Paginator'
import type { CampaignOwnerRecord, CampaignRecord } from '@/campaigns/records'
import type { PhotoItemRecord } from '@/photos/records'

/** A campaign with its owner, as the detail asks for it. */
export interface CampaignDetailReply {
  campaign: CampaignRecord
  owner: CampaignOwnerRecord
}

/** One page of a campaign's photos. */
export interface CampaignPhotosPage {
  /** Without the photos in `top`. */
  list: PaginatedPage<PhotoItemRecord>
  /** The best ones, in the first page only. */
  top?: PhotoItemRecord[]
  hot?: PhotoItemRecord[]
  dynamicsRanking?: { data: unknown[] }
}

/** The rules that hold for every campaign of one kind. */
export interface GeneralRulesReply {
  /** Sent back with the next request: the service answers with an empty body while it still holds. */
  version: string | number
  /** HTML */
  rules: string
}
