import { Api, type ApiResponse } from '@/api/Api'
import type { FollowStatusRecord } from '@/profiles/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { StoreAction, Thunk } from './RootState'

type ByUser<T> = Readonly<Record<number, T | undefined>>

/** What every follow button shows, by user id. */
export interface OtherProfileState {
  followingStatus: ByUser<FollowStatusRecord>
  loadingFollowingStatus: ByUser<boolean>
  errorFollowingStatus: ByUser<boolean>
}

export type OtherProfileAction =
  | ActionOf<'USER_OTHER_UPDATE_FOLLOWING_STATUS', { userId: number; payload: FollowStatusRecord }>
  | ActionOf<'USER_OTHER_GETTING_FOLLOWING_STATUS' | 'USER_OTHER_FAIL_FOLLOWING_STATUS', { userId: number }>
  | ActionOf<'USER_OTHER_GOT_FOLLOWING_STATUS', { userId: number; payload: ApiResponse<FollowStatusRecord> }>
  | ActionOf<'UPDATE_OTHER_PROFILE_STAR_COUNT', { userId: number; amount: 1 | -1 }>

const requestFollow =
  (path: string, params: { id: number; confirm?: number }): Thunk<Promise<void>> =>
  async (dispatch) => {
    const userId = params.id
    dispatch({ type: ActionTypes.USER_OTHER_GETTING_FOLLOWING_STATUS, userId })
    try {
      const payload = await Api.get<FollowStatusRecord>(path, params)
      dispatch({ type: ActionTypes.USER_OTHER_GOT_FOLLOWING_STATUS, payload, userId })
    } catch {
      dispatch({ type: ActionTypes.USER_OTHER_FAIL_FOLLOWING_STATUS, userId })
    }
  }

/** Follows a user who isn't followed, and the other way round. */
export const toggleFollowOther = (params: { id: number }) => requestFollow('/api/v5/toggleFollow', params)

/** Answers a user's request to follow: 0 accepts, -1 refuses. */
export const toggleConfirmFollower = (params: { id: number; confirm: 0 | -1 }) =>
  requestFollow('/api/v5/confirmFollowerUser', params)

/** Takes the state that a list's reply carried for a user. */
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
}

export function otherProfile(state = initialState, action: StoreAction): OtherProfileState {
  const settle = (userId: number, loading: boolean, error: boolean) => ({
    ...state,
    loadingFollowingStatus: { ...state.loadingFollowingStatus, [userId]: loading },
    errorFollowingStatus: { ...state.errorFollowingStatus, [userId]: error },
  })
  const statusWith = (userId: number, status: FollowStatusRecord) => ({ ...state.followingStatus, [userId]: status })

  switch (action.type) {
    case ActionTypes.USER_OTHER_UPDATE_FOLLOWING_STATUS:
      return { ...state, followingStatus: statusWith(action.userId, action.payload) }
    case ActionTypes.USER_OTHER_GETTING_FOLLOWING_STATUS:
      return settle(action.userId, true, false)
    case ActionTypes.USER_OTHER_GOT_FOLLOWING_STATUS:
      return {
        ...settle(action.userId, false, false),
        followingStatus: statusWith(action.userId, action.payload.data),
      }
    case ActionTypes.USER_OTHER_FAIL_FOLLOWING_STATUS:
      return settle(action.userId, false, true)
    default:
      return state
  }
}
