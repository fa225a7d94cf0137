import type { PaginatedPage } from '@/api/Paginator'

/** The user's own invitations, and the invitation that the user has received. */
export interface InviteInfoRecord {
  /** A friend's code can no longer be entered. */
  registerForMoreThan24Hours: boolean
  haveFriendCode: boolean
  user_code: string
  /** Earned per invited user. */
  credits_invite_friend: number
  /** Earned so far. */
  credits: number
  num_invited: number
  /** Always set if `haveFriendCode` is true. */
  userInviter?: InviterRecord
  titleSection?: string
  /** Name of a text style. */
  titleSize?: string
  /** A credits icon follows the heading. */
  icon?: boolean
  steps?: InviteStepRecord[]
}

export interface InviterRecord {
  id?: number
  picture: string
  level: number
  name: string
  firstname: string
  lastname: string
  quality: number | string
  isDeleted: boolean
}

export interface InviteStepRecord {
  /** "hide", "warning" or any other value */
  status: string
  title: string
  text: string
  warning?: string
}

/** One user of a ranking of inviters or of a list of invited users. */
export interface ItemFriendRecord {
  user_id?: number
  picture?: string
  name?: string
  credits?: number
}

export interface InviteRankingRecord {
  week_ranking: ItemFriendRecord[]
  total_ranking: ItemFriendRecord[]
}

export interface InvitedFriendsPageRecord {
  records: PaginatedPage<ItemFriendRecord>
  active_friends_count?: number
  inactive_friends_count?: number
  waiting_friends_count?: number
}
