/** The signed-in user's relation to one other user. */
export interface FollowStatusRecord {
  following: boolean
  /** The request to follow waits for the other user's answer. */
  is_waiting: boolean
  blocked: boolean
  /** The other user has asked to follow the signed-in one. Only rows and notifications carry it. */
  waiting?: boolean
}

/** A user in a row, as likers' lists and a campaign's detail send them. */
export interface UserRowRecord {
  id: number
  name: string
  picture: string
  /** 0 wood to 4 platinum. */
  level: number
  /** Carries the app's own mark. */
  isQuelvor?: boolean
  /** Has no profile to open. */
  isBrand?: boolean
  /** 0 to 5 */
  quality?: number
  /** In likers' lists. */
  following_status?: FollowStatusRecord
  /** Has created the campaign that the liked photo is in. */
  creator_campaign_like?: boolean

  /** The follow state in a campaign's detail. */
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

/** A user in a row, as followers' lists and rankings send them. */
export interface UserEntryRecord {
  id: number
  name: string
  picture: string
  full_name?: string
  user_level: number
  is_quelvor?: boolean
  /** Some lists send 1 for true. */
  is_brand?: boolean | number
  /** In followers' lists. */
  following_status?: FollowStatusRecord
  /** Position and points in a ranking. */
  challengeRanking?: number
  challengeStars?: number
}

/** One user of a follower or followed list. */
export interface FollowerRowRecord {
  id: number
  name: string
  /** May be empty. */
  fullname: string
  picture_profile: string
  /** 0 wood, 1 bronze, 2 silver, 3 gold, 4 platinum */
  user_level: number
  is_quelvor: boolean
  /** A guest has none. */
  following_status?: FollowStatusRecord
}

export interface TrophyRecord {
  id: number
  name: string
  description: string
  image: string
  unlocked: boolean
}
