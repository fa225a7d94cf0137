import type { PaginatedPage } from '@/api/Paginator'
import type { UnfreezeCreditsData } from '@/campaigns/records'
import type { RichTextDocument } from './document/readDocument'

export interface StorePriceRecord {
  name: string
  /** In credits. */
  price: number
  award_id: number | string
}

/** Each colour is "rgb(r,g,b)" or "#rrggbb". */
export interface CardColors {
  start_color?: string
  end_color?: string
  icon_color?: string
  text_color?: string
}

/** A prize. */
export interface StoreEntryRecord {
  id: number | string
  name: string
  price: number
  /** Empty while the prize isn't on sale yet. */
  prices: StorePriceRecord[]
  /** Rendered by `JsonView`. */
  description: RichTextDocument | string | null
  header_image: string
  card_color?: CardColors
  icon_image: string
  /** A path of the service, or a full URL. */
  redeem_url: string
  category: string
  badge_image: string
  pattern_image?: string | null
  available: boolean
  totalQuantity: number
  type?: string
}

export interface StoreListRecord {
  entries: StoreEntryRecord[]
}

/** A prize that the user has redeemed. */
export interface StoreHistoryItemRecord {
  id: number | string
  name: string
  category: string
  badge_image: string
  created_at: string
  price: number
}

/** A campaign upgrade on sale. */
export interface UpgradeInfoRecord {
  name: string
  description: string
  picture: string
}

export interface UserCreditsRecord {
  user_money?: number
  user_qvt?: number
  /** Only while credits are frozen. */
  unfreezeCreditsData?: UnfreezeCreditsData
}

/** The limits for sending tokens to an external wallet. */
export interface TokenInfoRecord {
  amount: number
  fee: number
  min_transfer_amount: number
}

export interface CreditTransactionRecord {
  reason: string
  type: number
  amount: number | string
  credits_after: number | string
  created_at: string
}

/** A movement without `upgrade_id` and `to` is a conversion of credits. */
export interface TokenMovementRecord {
  upgrade_id?: number | string
  upgrade_name?: string
  to?: string
  amount: number | string
  current_amount: number | string
  created_at: string
}

export interface TokenMovementsRecord {
  movements: PaginatedPage<TokenMovementRecord>
}

/** The data for converting credits into tokens. */
export interface WalletInfoRecord {
  /** The credits that may be converted now. */
  user_credits?: number
  /** Tokens for one credit. */
  change?: number
}
