import { Api, isRefused } from '@/api/Api'
import { flagOf, isTrue, partOf } from '@/api/read'
import { requireData } from '@/api/requireData'
import { showFailure } from '@/navigation/message'
import type { FollowStatusRecord } from '@/profiles/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction, Thunk } from './RootState'

type ByUser<T> = Readonly<Record<number, T | undefined>>

/** The state of all follow buttons, by user id. */
export interface OtherProfileState {
  followingStatus: ByUser<FollowStatusRecord>
  loadingFollowingStatus: ByUser<boolean>
  errorFollowingStatus: ByUser<boolean>
  /**
   * Responses to API requests up to this number may still contain a user's request to follow the viewer, who has
   * answered it since.
   */
  answeredUntil: ByUser<number>
  /**
   * The answer to the viewer's last follow or unfollow was lost. Responses to API requests up to this number don't say
   * whether it counts.
   */
  unsureUntil: ByUser<number>
}

/** `isAnswer`: the viewer answers the user's request to follow them. */
type FollowRequest = { userId: number; isAnswer: boolean }

export type OtherProfileAction =
  | ActionOf<'USER_OTHER_UPDATE_FOLLOWING_STATUS', { userId: number; payload: FollowStatusRecord }>
  | ActionOf<'USER_OTHER_GETTING_FOLLOWING_STATUS', FollowRequest>
  | ActionOf<'USER_OTHER_FAIL_FOLLOWING_STATUS', FollowRequest & { unsureUntil?: number }>
  | ActionOf<'USER_OTHER_GOT_FOLLOWING_STATUS', FollowRequest & { payload: FollowStatusRecord }>
  | ActionOf<'UPDATE_OTHER_PROFILE_STAR_COUNT', { userId: number; amount: 1 | -1 }>

const statusOf = partOf<FollowStatusRecord>({
  following: isTrue,
  is_waiting: isTrue,
  blocked: isTrue,
  waiting: flagOf,
})

/**
 * The number of the API request that returned each follow state. For each user the state from the latest request is
 * shown, even if an older one is displayed after it.
 */
const requestNumbers = new WeakMap<FollowStatusRecord, number>()

const requestOf = (status: FollowStatusRecord) => requestNumbers.get(status) ?? 0

const isNewer = (status: FollowStatusRecord, current?: FollowStatusRecord) =>
  !current || requestOf(status) > requestOf(current)

/** Whether `status` contains a request to follow the viewer that they haven't answered since. */
export const awaitsAnswer = (status?: FollowStatusRecord, answeredUntil = -1) =>
  !!status?.waiting && requestOf(status) > answeredUntil

/** Reads a follow state, which the service sends alone or in a user's row. Rows for guests have none. */
export function readFollowStatus(sent: unknown) {
  const status = statusOf(sent)
  if (status) requestNumbers.set(status, Api.lastAnswered)
  return status
}

/** Whether the viewer follows the user or has asked to. */
const isAskedFor = ({ following, is_waiting, blocked }: FollowStatusRecord) => !blocked && (following || is_waiting)

async function requestStatus(path: string, params: { id: number; confirm?: number }) {
  const { data } = await requireData(Api.get<{ following?: unknown }>(path, params))
  const status = readFollowStatus(data)
  if (!status || flagOf(data.following) === undefined) throw 'The follow state can’t be read'
  return status
}

/** `isWanted`: requests the user's follow state first, and sends nothing more if it is as the viewer wants it. */
const requestFollow =
  (path: string, params: { id: number; confirm?: number }, isWanted?: boolean): Thunk<Promise<void>> =>
  async (dispatch) => {
    const about = { userId: params.id, isAnswer: params.confirm !== undefined }
    dispatch({ type: ActionTypes.USER_OTHER_GETTING_FOLLOWING_STATUS, ...about })
    try {
      const current =
        isWanted === undefined ? null : await requestStatus('/api/v5/getFollowingStatus', { id: params.id })
      const payload = current && isAskedFor(current) === isWanted ? current : await requestStatus(path, params)
      requestNumbers.set(payload, Api.lastRequest) // newer than all requests sent before this response came
      dispatch({ type: ActionTypes.USER_OTHER_GOT_FOLLOWING_STATUS, payload, ...about })
    } catch (failure) {
      const unsureUntil = about.isAnswer || isRefused(failure) ? undefined : Api.lastRequest
      dispatch({ type: ActionTypes.USER_OTHER_FAIL_FOLLOWING_STATUS, unsureUntil, ...about })
      showFailure(failure) // not in the button: there may be several, or none left
    }
  }

/**
 * Follows or unfollows a user: the opposite of `shown`, the state on the pressed button. The service only knows
 * "toggle": after a lost answer, the same request again could undo what the viewer wants.
 */
export function toggleFollowOther({ id }: { id: number }, shown?: FollowStatusRecord | null, unsureUntil = -1) {
  const isUnsure = (shown ? requestOf(shown) : 0) <= unsureUntil
  return requestFollow('/api/v5/toggleFollow', { id }, isUnsure ? !(shown && isAskedFor(shown)) : undefined)
}

/** Answers a user's request to follow the viewer: 0 accepts, -1 refuses. */
export const toggleConfirmFollower = (params: { id: number; confirm: 0 | -1 }) =>
  requestFollow('/api/v5/confirmFollowerUser', params)

/** Stores a user's follow state from a response, unless there is a newer one. */
export const updateFollowingStatus = (payload: FollowStatusRecord, userId: number): OtherProfileAction => ({
  type: ActionTypes.USER_OTHER_UPDATE_FOLLOWING_STATUS,
  payload,
  userId,
})

export const updateStarCount = (userId: number, amount: 1 | -1): OtherProfileAction => ({
  type: ActionTypes.UPDATE_OTHER_PROFILE_STAR_COUNT,
  userId,
  amount,
})

const initialState: OtherProfileState = {
  followingStatus: {},
  loadingFollowingStatus: {},
  errorFollowingStatus: {},
  answeredUntil: {},
  unsureUntil: {},
}

export function otherProfile(state = initialState, action: AppAction): OtherProfileState {
  const update = ({ userId, isAnswer }: FollowRequest, loading: boolean, error: boolean, answeredUntil?: number) => ({
    ...state,
    loadingFollowingStatus: { ...state.loadingFollowingStatus, [userId]: loading },
    errorFollowingStatus: { ...state.errorFollowingStatus, [userId]: error },
    ...(isAnswer && { answeredUntil: { ...state.answeredUntil, [userId]: answeredUntil } }),
  })
  const withStatus = (userId: number, status: FollowStatusRecord) => ({
    followingStatus: { ...state.followingStatus, [userId]: status },
  })

  switch (action.type) {
    case ActionTypes.USER_OTHER_UPDATE_FOLLOWING_STATUS:
      if (!isNewer(action.payload, state.followingStatus[action.userId])) return state
      return { ...state, ...withStatus(action.userId, action.payload) }
    case ActionTypes.USER_OTHER_GETTING_FOLLOWING_STATUS:
      return update(action, true, false, Number.POSITIVE_INFINITY)
    case ActionTypes.USER_OTHER_GOT_FOLLOWING_STATUS:
      return {
        ...update(action, false, false, requestOf(action.payload)),
        ...withStatus(action.userId, action.payload),
      }
    case ActionTypes.USER_OTHER_FAIL_FOLLOWING_STATUS: {
      const { userId, unsureUntil = state.unsureUntil[userId] } = action
      return { ...update(action, false, true), unsureUntil: { ...state.unsureUntil, [userId]: unsureUntil } }
    }
    default:
      return state
  }
}
