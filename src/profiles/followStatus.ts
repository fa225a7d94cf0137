import { readFollowStatus } from '@/store/otherProfile'
import type { FollowStatusRecord } from './records'

interface Followed {
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

const statuses = new WeakMap<Followed, FollowStatusRecord | undefined>()

/**
 * Reads the follow state of a photo's or campaign's user. Each record is read only once: a second reading would count
 * as newer, though its data is old.
 */
export function followStatusOf(person: Followed) {
  if (!statuses.has(person)) {
    const { isFollowing, isWaiting, isBlocked } = person
    statuses.set(person, readFollowStatus({ following: isFollowing, is_waiting: isWaiting, blocked: isBlocked }))
  }
  return statuses.get(person)
}
