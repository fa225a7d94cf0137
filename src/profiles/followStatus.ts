import { readFollowStatus } from '@/store/otherProfile'
import type { FollowStatusRecord } from './records'

interface Followed {
  isFollowing?: boolean
  isWaiting?: boolean
  isBlocked?: boolean
}

const statuses = new WeakMap<Followed, FollowStatusRecord | undefined>()

/** The follow state as photos and campaigns carry it with their people: for the same record the same one, read once. */
export function followStatusOf(person: Followed) {
  if (!statuses.has(person)) {
    const { isFollowing, isWaiting, isBlocked } = person
    statuses.set(person, readFollowStatus({ following: isFollowing, is_waiting: isWaiting, blocked: isBlocked }))
  }
  return statuses.get(person)
}
