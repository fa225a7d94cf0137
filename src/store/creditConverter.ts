import { Api } from '@/api/Api'
import { NewestAnswer } from '@/api/NewestAnswer'
import { numberOf, recordOf } from '@/api/read'
import type { WalletInfoRecord } from '@/economy/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction, Thunk } from './RootState'

export interface CreditConverterState {
  loading: boolean
  error: boolean
  walletInfo: WalletInfoRecord | null
}

export type CreditConverterAction =
  | ActionOf<'GET_WALLET_INFO_LOADING' | 'GET_WALLET_INFO_ERROR' | 'RESET_CREDITS_AND_TOKEN'>
  | ActionOf<'GET_WALLET_INFO_SUCCESS', { walletInfo: WalletInfoRecord }>

const walletInfos = new NewestAnswer()

export const getWalletInfo = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.GET_WALLET_INFO_LOADING })
  try {
    // This endpoint returns the record itself, without the usual envelope.
    const reply = await walletInfos.of(Api.get('api/v3/restricted/getWalletInfo'))
    if (reply === null) return
    const walletInfo = recordOf<WalletInfoRecord>(reply, { user_credits: numberOf, change: numberOf })
    dispatch({ type: ActionTypes.GET_WALLET_INFO_SUCCESS, walletInfo })
  } catch {
    dispatch({ type: ActionTypes.GET_WALLET_INFO_ERROR })
  }
}

export const resetCreditsAndToken = (): CreditConverterAction => ({ type: ActionTypes.RESET_CREDITS_AND_TOKEN })

const initialState: CreditConverterState = { loading: false, error: false, walletInfo: null }

export function creditConverter(state = initialState, action: AppAction): CreditConverterState {
  switch (action.type) {
    case ActionTypes.GET_WALLET_INFO_LOADING:
      return { ...state, loading: true, error: false }
    case ActionTypes.GET_WALLET_INFO_SUCCESS:
      return { loading: false, error: false, walletInfo: action.walletInfo }
    case ActionTypes.GET_WALLET_INFO_ERROR:
      return { ...state, loading: false, error: true }
    case ActionTypes.RESET_CREDITS_AND_TOKEN:
      return { ...initialState }
    default:
      return state
  }
}
