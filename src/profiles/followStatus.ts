import type { FollowStatusRecord } from './records'

interface Followed {
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

/** The follow state as photos and campaigns carry it with their people. */
export const followStatusOf = ({ isFollowing, isWaiting, isBlocked }: Followed): FollowStatusRecord => ({
  following: !!isFollowing,
  is_waiting: !!isWaiting,
  blocked: !!isBlocked,
})

const answered = new WeakSet<FollowStatusRecord>()

/** Whether a list tells of a request to follow the viewer that they haven't answered since. */
export const awaitsAnswer = (status?: FollowStatusRecord | null) => !!status?.waiting && !answered.has(status)

/** Holds for as long as the list does, whose rows come and go. */
export const noteAnswer = (status: FollowStatusRecord) => void answered.add(status)
