import { Api, type ApiResponse, errorKey } from '@/api/Api'
import { requireSuccess } from '@/api/requireSuccess'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction, Thunk } from './RootState'

export interface TokenSenderState {
  loading: boolean
  error: boolean
  /** The service's error key for the last refused transfer. */
  errorMessage: string | null
}

export type TokenSenderAction =
  | ActionOf<'SEND_TOKENS_LOADING'>
  | ActionOf<'SEND_TOKENS_SUCCESS', { payload: ApiResponse }>
  | ActionOf<'SEND_TOKENS_FAIL', { errorMessage: string | null }>

/** `to` is the receiving wallet's address. Never rejects: it resolves with the error, if there was one. */
export const sendTokens =
  (params: { amount: number; to: string }): Thunk<Promise<unknown>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.SEND_TOKENS_LOADING })
    try {
      const payload = await requireSuccess(Api.post('/api/v5/sendTokens', params))
      dispatch({ type: ActionTypes.SEND_TOKENS_SUCCESS, payload })
    } catch (failure) {
      dispatch({ type: ActionTypes.SEND_TOKENS_FAIL, errorMessage: errorKey(failure) })
      return failure
    }
  }

const initialState: TokenSenderState = { loading: false, error: false, errorMessage: null }

export function tokenSender(state = initialState, action: AppAction): TokenSenderState {
  switch (action.type) {
    case ActionTypes.SEND_TOKENS_LOADING:
      return { loading: true, error: false, errorMessage: null }
    case ActionTypes.SEND_TOKENS_SUCCESS:
      return { loading: false, error: false, errorMessage: null }
    case ActionTypes.SEND_TOKENS_FAIL:
      return { loading: false, error: true, errorMessage: action.errorMessage }
    default:
      return state
  }
}
