import type { FollowStatusRecord } from './records'

interface Followed {
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

const statuses = new WeakMap<Followed, FollowStatusRecord>()

/** The follow state as photos and campaigns carry it with their people: for the same record the same one. */
export function followStatusOf(person: Followed) {
  const known = statuses.get(person)
  if (known) return known
  const { isFollowing, isWaiting, isBlocked } = person
  const status = { following: !!isFollowing, is_waiting: !!isWaiting, blocked: !!isBlocked }
  statuses.set(person, status)
  return status
}

const answered = new WeakSet<FollowStatusRecord>()

/** Whether a list tells of a request to follow the viewer that they haven't answered since. */
export const awaitsAnswer = (status?: FollowStatusRecord | null) => !!status?.waiting && !answered.has(status)

/** Holds for as long as the list does, whose rows come and go. */
export const noteAnswer = (status: FollowStatusRecord) => void answered.add(status)
