import { Api, type ApiResponse } from '@/api/Api'
import { NewestAnswer } from '@/api/NewestAnswer'
import type { PaginatedPage } from '@/api/Paginator'
import { recordOf } from '@/api/read'
import type { CreditTransactionRecord, TokenMovementsRecord } from '@/economy/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction, Thunk } from './RootState'

type CreditsPage = PaginatedPage<CreditTransactionRecord>

/** Pages aren't merged here: each list has its first page and the latest further one, which the screen appends. */
export interface WalletState {
  loading: boolean
  error: boolean
  transactions?: CreditsPage
  ethTransactions?: TokenMovementsRecord
  creditsTransactionsNext?: CreditsPage | null
  QVTTransactionsNext?: TokenMovementsRecord | null
  loadingCreditsTransactionsNext: boolean
  errorCreditsTransactionsNext: boolean
  loadingQVTTransactionsNext: boolean
  errorQVTTransactionsNext: boolean
}

export type WalletAction =
  | ActionOf<
      | 'GET_TRANSACTIONS_WALLET_LOADING'
      | 'GET_TRANSACTIONS_WALLET_ERROR'
      | 'GET_NEXT_CREDITS_TRANSACTIONS_WALLET_LOADING'
      | 'GET_NEXT_CREDITS_TRANSACTIONS_WALLET_ERROR'
      | 'GET_NEXT_QVT_TRANSACTIONS_WALLET_LOADING'
      | 'GET_NEXT_QVT_TRANSACTIONS_WALLET_ERROR'
    >
  | ActionOf<
      'GET_TRANSACTIONS_WALLET_SUCCESS',
      { transactions: [ApiResponse<CreditsPage>, ApiResponse<TokenMovementsRecord>] }
    >
  | ActionOf<'GET_NEXT_CREDITS_TRANSACTIONS_WALLET_SUCCESS', { transactions: ApiResponse<CreditsPage> }>
  | ActionOf<'GET_NEXT_QVT_TRANSACTIONS_WALLET_SUCCESS', { transactions: ApiResponse<TokenMovementsRecord> }>

const firstPages = new NewestAnswer()

export const getTransactionsWallet = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.GET_TRANSACTIONS_WALLET_LOADING })
  try {
    const transactions = await firstPages.of(
      Promise.all([
        Api.get<CreditsPage>('/api/v5/getUserTransactions'),
        Api.get<TokenMovementsRecord>('/api/v3/restricted/getMovementsReact'),
      ]),
    )
    if (transactions) dispatch({ type: ActionTypes.GET_TRANSACTIONS_WALLET_SUCCESS, transactions })
  } catch {
    dispatch({ type: ActionTypes.GET_TRANSACTIONS_WALLET_ERROR })
  }
}

/**
 * `path` is the last page's `next_page_url` without the service's base URL. Also returns the page, so that the caller
 * doesn't confuse it with the page of an earlier request; null after a failure.
 */
export const nextCreditsTransactions =
  (path: string): Thunk<Promise<CreditsPage | null>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.GET_NEXT_CREDITS_TRANSACTIONS_WALLET_LOADING })
    try {
      const transactions = await Api.get<CreditsPage>(path)
      dispatch({ type: ActionTypes.GET_NEXT_CREDITS_TRANSACTIONS_WALLET_SUCCESS, transactions })
      return transactions.data
    } catch {
      dispatch({ type: ActionTypes.GET_NEXT_CREDITS_TRANSACTIONS_WALLET_ERROR })
      return null
    }
  }

/** Like `nextCreditsTransactions`, with the `next_page_url` of the last `movements`. */
export const nextQVTTransactions =
  (path: string): Thunk<Promise<TokenMovementsRecord | null>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.GET_NEXT_QVT_TRANSACTIONS_WALLET_LOADING })
    try {
      const transactions = await Api.get<TokenMovementsRecord>(path)
      dispatch({ type: ActionTypes.GET_NEXT_QVT_TRANSACTIONS_WALLET_SUCCESS, transactions })
      return transactions.data
    } catch {
      dispatch({ type: ActionTypes.GET_NEXT_QVT_TRANSACTIONS_WALLET_ERROR })
      return null
    }
  }

const initialState: WalletState = {
  loading: true,
  error: false,
  loadingCreditsTransactionsNext: false,
  errorCreditsTransactionsNext: false,
  loadingQVTTransactionsNext: false,
  errorQVTTransactionsNext: false,
}

export function wallet(state = initialState, action: AppAction): WalletState {
  switch (action.type) {
    case ActionTypes.GET_TRANSACTIONS_WALLET_LOADING:
      return { ...state, loading: true, error: false }
    case ActionTypes.GET_TRANSACTIONS_WALLET_SUCCESS: {
      const [credits, tokens] = action.transactions
      return {
        ...state,
        loading: false,
        error: false,
        transactions: recordOf<CreditsPage>(credits.data),
        ethTransactions: recordOf<TokenMovementsRecord>(tokens.data, { movements: recordOf }),
        creditsTransactionsNext: null,
        QVTTransactionsNext: null,
      }
    }
    case ActionTypes.GET_TRANSACTIONS_WALLET_ERROR:
      return { ...state, loading: false, error: true }
    case ActionTypes.GET_NEXT_CREDITS_TRANSACTIONS_WALLET_LOADING:
      return { ...state, loadingCreditsTransactionsNext: true }
    case ActionTypes.GET_NEXT_CREDITS_TRANSACTIONS_WALLET_SUCCESS:
      return { ...state, loadingCreditsTransactionsNext: false, creditsTransactionsNext: action.transactions.data }
    case ActionTypes.GET_NEXT_CREDITS_TRANSACTIONS_WALLET_ERROR:
      return { ...state, loadingCreditsTransactionsNext: false, errorCreditsTransactionsNext: true }
    case ActionTypes.GET_NEXT_QVT_TRANSACTIONS_WALLET_LOADING:
      return { ...state, loadingQVTTransactionsNext: true }
    case ActionTypes.GET_NEXT_QVT_TRANSACTIONS_WALLET_SUCCESS:
      return { ...state, loadingQVTTransactionsNext: false, QVTTransactionsNext: action.transactions.data }
    case ActionTypes.GET_NEXT_QVT_TRANSACTIONS_WALLET_ERROR:
      return { ...state, loadingQVTTransactionsNext: false, errorQVTTransactionsNext: true }
    default:
      return state
  }
}
