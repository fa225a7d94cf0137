/** The signed-in user's relation to one other user. */
export interface FollowStatusRecord {
  following: boolean
  /** The request to follow waits for the other user's answer. */
  is_waiting: boolean
  blocked: boolean
  /** The other user has asked to follow the signed-in one. Only rows and notifications carry it. */
  waiting?: boolean
}
