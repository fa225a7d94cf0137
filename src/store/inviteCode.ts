import { Api, type ApiResponse } from '@/api/Api'
import type {
  InvitedFriendsPageRecord,
  InviteInfoRecord,
  InviteRankingRecord,
  ItemFriendRecord,
} from '@/invitations/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import { joinPage } from './joinPage'
import type { StoreAction, Thunk } from './RootState'

export interface InvitedUsers {
  currentPage: number
  hasNextPage: boolean
  list: ItemFriendRecord[]
}

/** Null data are not loaded yet. */
export interface InviteCodeState {
  data: InviteInfoRecord | null
  loading: boolean
  error: boolean
  dataRanking: InviteRankingRecord | null
  loadingRanking: boolean
  errorRanking: boolean
  dataActiveInvited: InvitedUsers | null
  loadingActiveInvited: boolean
  errorActiveInvited: boolean
  dataInactiveInvited: InvitedUsers | null
  loadingInactiveInvited: boolean
  errorInactiveInvited: boolean
  dataWaitingInvited: InvitedUsers | null
  loadingWaitingInvited: boolean
  errorWaitingInvited: boolean
  /** The counts come with every list, whichever it is. */
  active_friends_count?: number
  inactive_friends_count?: number
  waiting_friends_count?: number
}

export type InviteCodeAction =
  | ActionOf<
      | 'GET_INVITE_CODE_DATA_LOADING'
      | 'GET_INVITE_CODE_DATA_ERROR'
      | 'GET_RANKING_INVITE_FRIENDS_LOADING'
      | 'GET_RANKING_INVITE_FRIENDS_ERROR'
      | 'GET_INVITED_FRIENDS_ACTIVE_LOADING'
      | 'GET_INVITED_FRIENDS_ACTIVE_ERROR'
      | 'GET_INVITED_FRIENDS_INACTIVE_LOADING'
      | 'GET_INVITED_FRIENDS_INACTIVE_ERROR'
      | 'GET_INVITED_FRIENDS_WAITING_LOADING'
      | 'GET_INVITED_FRIENDS_WAITING_ERROR'
    >
  | ActionOf<'GET_INVITE_CODE_DATA_SUCCESS', { data: ApiResponse<InviteInfoRecord> }>
  | ActionOf<'GET_RANKING_INVITE_FRIENDS_SUCCESS', { data: ApiResponse<InviteRankingRecord> }>
  | ActionOf<
      | 'GET_INVITED_FRIENDS_ACTIVE_SUCCESS'
      | 'GET_INVITED_FRIENDS_INACTIVE_SUCCESS'
      | 'GET_INVITED_FRIENDS_WAITING_SUCCESS',
      { data: InvitedFriendsPageRecord }
    >

export const getInviteCodeData = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.GET_INVITE_CODE_DATA_LOADING })
  try {
    const data = await Api.get<InviteInfoRecord>('api/v5/getUserInviteFriendsInfo')
    dispatch({ type: ActionTypes.GET_INVITE_CODE_DATA_SUCCESS, data })
  } catch {
    dispatch({ type: ActionTypes.GET_INVITE_CODE_DATA_ERROR })
  }
}

export const getRankingInviteFriends = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.GET_RANKING_INVITE_FRIENDS_LOADING })
  try {
    const data = await Api.get<InviteRankingRecord>('api/v5/getRankingInviteFriends')
    dispatch({ type: ActionTypes.GET_RANKING_INVITE_FRIENDS_SUCCESS, data })
  } catch {
    dispatch({ type: ActionTypes.GET_RANKING_INVITE_FRIENDS_ERROR })
  }
}

const kindOf = (type: number) => (type === 1 ? 'INACTIVE' : type === 2 ? 'WAITING' : 'ACTIVE')

/** `type`: 0 active, 1 inactive, 2 waiting. Without `page` the first page comes and replaces the list. */
export const getUserInviteFriends =
  (params: { type: number; page?: number }): Thunk<Promise<void>> =>
  async (dispatch) => {
    const kind = kindOf(params.type)
    dispatch({ type: ActionTypes[`GET_INVITED_FRIENDS_${kind}_LOADING`] })
    try {
      const { data } = await Api.get<InvitedFriendsPageRecord>('api/v5/getUserInviteFriendsByType', params)
      dispatch({ type: ActionTypes[`GET_INVITED_FRIENDS_${kind}_SUCCESS`], data })
    } catch {
      dispatch({ type: ActionTypes[`GET_INVITED_FRIENDS_${kind}_ERROR`] })
    }
  }

function usersWith(held: InvitedUsers | null, { records: page }: InvitedFriendsPageRecord) {
  const list = joinPage(page, held?.list, held?.currentPage)
  return list ? { currentPage: page.current_page, hasNextPage: page.next_page_url !== null, list } : held
}

const countsOf = ({
  active_friends_count,
  inactive_friends_count,
  waiting_friends_count,
}: InvitedFriendsPageRecord) => ({
  active_friends_count,
  inactive_friends_count,
  waiting_friends_count,
})

const initialState: InviteCodeState = {
  data: null,
  loading: false,
  error: false,
  dataRanking: null,
  loadingRanking: false,
  errorRanking: false,
  dataActiveInvited: null,
  loadingActiveInvited: false,
  errorActiveInvited: false,
  dataInactiveInvited: null,
  loadingInactiveInvited: false,
  errorInactiveInvited: false,
  dataWaitingInvited: null,
  loadingWaitingInvited: false,
  errorWaitingInvited: false,
}

export function inviteCode(state = initialState, action: StoreAction): InviteCodeState {
  switch (action.type) {
    case ActionTypes.GET_INVITE_CODE_DATA_LOADING:
      return { ...state, loading: true, error: false }
    case ActionTypes.GET_INVITE_CODE_DATA_SUCCESS:
      return { ...state, loading: false, error: false, data: action.data.data }
    case ActionTypes.GET_INVITE_CODE_DATA_ERROR:
      return { ...state, loading: false, error: true }

    case ActionTypes.GET_RANKING_INVITE_FRIENDS_LOADING:
      return { ...state, loadingRanking: true, errorRanking: false }
    case ActionTypes.GET_RANKING_INVITE_FRIENDS_SUCCESS:
      return { ...state, loadingRanking: false, errorRanking: false, dataRanking: action.data.data }
    case ActionTypes.GET_RANKING_INVITE_FRIENDS_ERROR:
      return { ...state, loadingRanking: false, errorRanking: true }

    case ActionTypes.GET_INVITED_FRIENDS_ACTIVE_LOADING:
      return { ...state, loadingActiveInvited: true, errorActiveInvited: false }
    case ActionTypes.GET_INVITED_FRIENDS_ACTIVE_SUCCESS:
      return {
        ...state,
        ...countsOf(action.data),
        loadingActiveInvited: false,
        errorActiveInvited: false,
        dataActiveInvited: usersWith(state.dataActiveInvited, action.data),
      }
    case ActionTypes.GET_INVITED_FRIENDS_ACTIVE_ERROR:
      return { ...state, loadingActiveInvited: false, errorActiveInvited: true }

    case ActionTypes.GET_INVITED_FRIENDS_INACTIVE_LOADING:
      return { ...state, loadingInactiveInvited: true, errorInactiveInvited: false }
    case ActionTypes.GET_INVITED_FRIENDS_INACTIVE_SUCCESS:
      return {
        ...state,
        ...countsOf(action.data),
        loadingInactiveInvited: false,
        errorInactiveInvited: false,
        dataInactiveInvited: usersWith(state.dataInactiveInvited, action.data),
      }
    case ActionTypes.GET_INVITED_FRIENDS_INACTIVE_ERROR:
      return { ...state, loadingInactiveInvited: false, errorInactiveInvited: true }

    case ActionTypes.GET_INVITED_FRIENDS_WAITING_LOADING:
      return { ...state, loadingWaitingInvited: true, errorWaitingInvited: false }
    case ActionTypes.GET_INVITED_FRIENDS_WAITING_SUCCESS:
      return {
        ...state,
        ...countsOf(action.data),
        loadingWaitingInvited: false,
        errorWaitingInvited: false,
        dataWaitingInvited: usersWith(state.dataWaitingInvited, action.data),
      }
    case ActionTypes.GET_INVITED_FRIENDS_WAITING_ERROR:
      return { ...state, loadingWaitingInvited: false, errorWaitingInvited: true }
    default:
      return state
  }
}
