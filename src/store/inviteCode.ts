import { Api, type ApiResponse } from '@/api/Api'
import type { PaginatedPage } from '@/api/Paginator'
import {
  countOf,
  flagOf,
  idOf,
  isTrue,
  numberOf,
  numberOrZero,
  partOf,
  recordOf,
  recordsOf,
  textOf,
  textOrEmpty,
} from '@/api/read'
import { requireData } from '@/api/requireData'
import type {
  InvitedFriendsPageRecord,
  InviteInfoRecord,
  InviteRankingRecord,
  InviterRecord,
  InviteStepRecord,
  ItemFriendRecord,
} from '@/invitations/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import { joinPage } from './joinPage'
import type { AppAction, Thunk } from './RootState'

export interface InvitedUsers {
  currentPage: number
  hasNextPage: boolean
  list: ItemFriendRecord[]
}

/** Data that isn't loaded yet is null. */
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
  /** Every list's response contains all three counts. */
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

const readInfo = (sent: unknown) =>
  recordOf<InviteInfoRecord>(sent, {
    registerForMoreThan24Hours: isTrue,
    haveFriendCode: isTrue,
    user_code: textOrEmpty,
    credits_invite_friend: numberOrZero,
    credits: numberOrZero,
    num_invited: numberOrZero,
    userInviter: partOf<InviterRecord>({
      id: idOf,
      picture: textOrEmpty,
      level: numberOrZero,
      name: textOrEmpty,
      firstname: textOrEmpty,
      lastname: textOrEmpty,
      quality: (value) => countOf(value) ?? 0,
      isDeleted: isTrue,
    }),
    titleSection: textOf,
    titleSize: textOf,
    icon: flagOf,
    steps: (value) =>
      recordsOf<InviteStepRecord>(value, {
        status: textOrEmpty,
        title: textOrEmpty,
        text: textOrEmpty,
        warning: textOf,
      }),
  })

const readFriends = (sent: unknown) =>
  recordsOf<ItemFriendRecord>(sent, { user_id: idOf, picture: textOf, name: textOf, credits: numberOf })

const readRanking = (sent: unknown) =>
  recordOf<InviteRankingRecord>(sent, { week_ranking: readFriends, total_ranking: readFriends })

const readPage = (sent: unknown, requestedPage = 1) =>
  recordOf<InvitedFriendsPageRecord>(sent, {
    records: (page) =>
      recordOf<PaginatedPage<ItemFriendRecord>>(page, {
        current_page: (value) => numberOf(value) ?? requestedPage,
        next_page_url: (value) => textOf(value) ?? null,
        data: readFriends,
      }),
    active_friends_count: numberOf,
    inactive_friends_count: numberOf,
    waiting_friends_count: numberOf,
  })

export const getInviteCodeData = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.GET_INVITE_CODE_DATA_LOADING })
  try {
    const reply = await requireData(Api.get('api/v5/getUserInviteFriendsInfo'))
    dispatch({ type: ActionTypes.GET_INVITE_CODE_DATA_SUCCESS, data: { ...reply, data: readInfo(reply.data) } })
  } catch {
    dispatch({ type: ActionTypes.GET_INVITE_CODE_DATA_ERROR })
  }
}

export const getRankingInviteFriends = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.GET_RANKING_INVITE_FRIENDS_LOADING })
  try {
    const reply = await requireData(Api.get('api/v5/getRankingInviteFriends'))
    dispatch({
      type: ActionTypes.GET_RANKING_INVITE_FRIENDS_SUCCESS,
      data: { ...reply, data: readRanking(reply.data) },
    })
  } catch {
    dispatch({ type: ActionTypes.GET_RANKING_INVITE_FRIENDS_ERROR })
  }
}

const kindOf = (type: number) => (type === 1 ? 'INACTIVE' : type === 2 ? 'WAITING' : 'ACTIVE')

/**
 * `type`: 0 active, 1 inactive, 2 waiting. Without `page` it loads the first page, which replaces the list. Returns the
 * loaded page, or null after a failure.
 */
export const getUserInviteFriends =
  (params: { type: number; page?: number }): Thunk<Promise<InvitedFriendsPageRecord | null>> =>
  async (dispatch) => {
    const kind = kindOf(params.type)
    dispatch({ type: ActionTypes[`GET_INVITED_FRIENDS_${kind}_LOADING`] })
    try {
      const data = readPage((await requireData(Api.get('api/v5/getUserInviteFriendsByType', params))).data, params.page)
      dispatch({ type: ActionTypes[`GET_INVITED_FRIENDS_${kind}_SUCCESS`], data })
      return data
    } catch {
      dispatch({ type: ActionTypes[`GET_INVITED_FRIENDS_${kind}_ERROR`] })
      return null
    }
  }

function usersWith(loaded: InvitedUsers | null, { records: page }: InvitedFriendsPageRecord) {
  const list = joinPage(page, loaded?.list, loaded?.currentPage)
  return list ? { currentPage: page.current_page, hasNextPage: page.next_page_url !== null, list } : loaded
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

export function inviteCode(state = initialState, action: AppAction): InviteCodeState {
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
