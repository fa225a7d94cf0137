import { Api, type ApiParams, type ApiResponse } from '@/api/Api'
import type { PaginatedPage } from '@/api/Paginator'
import {
  isTrue,
  numberOf,
  numberOrZero,
  partOf,
  type Readers,
  recordOf,
  recordsOf,
  textOf,
  textOrEmpty,
} from '@/api/read'
import { getDeviceCountryAndLocale } from '@/core/deviceFacts'
import type {
  CardColors,
  StoreEntryRecord,
  StoreHistoryItemRecord,
  StoreListRecord,
  StorePriceRecord,
  UpgradeInfoRecord,
} from '@/economy/records'
import { type ActionOf, ActionTypes } from './ActionTypes'
import { joinPage } from './joinPage'
import type { AppAction, Thunk } from './RootState'

type HistoryReply = ApiResponse<PaginatedPage<StoreHistoryItemRecord>>

export interface StoreHistory {
  currentPage: number
  lastPage: number
  list: StoreHistoryItemRecord[]
}

/** The prize store: prizes, purchases and upgrades. */
export interface StoreState {
  /** Also true before the first request, like `loadingHistory` and `loadingUpgrades`. */
  loading: boolean
  error: boolean
  storeList?: ApiResponse<StoreListRecord>
  loadingHistory: boolean
  errorHistory: boolean
  updatingHistory: boolean
  history?: StoreHistory
  loadingUpgrades: boolean
  errorUpgrades: boolean
  upgrades?: ApiResponse<UpgradeInfoRecord[]>
}

export type StoreSliceAction =
  | ActionOf<
      | 'STORE_LOADING'
      | 'STORE_LOADING_FAIL'
      | 'STORE_LOADING_HISTORY'
      | 'STORE_HISTORY_FAIL'
      | 'STORE_UPDATING_HISTROY'
      | 'STORE_LOADING_UPGRADES'
      | 'STORE_UPGRADES_FAIL'
    >
  | ActionOf<'STORE_LOADING_SUCCESS', { payload: ApiResponse<StoreListRecord> }>
  | ActionOf<'STORE_LOADED_HISTORY', { payload: HistoryReply }>
  /** Null: the request has failed, and the list stays as it is. */
  | ActionOf<'STORE_UPDATED_HISTROY', { payload: HistoryReply | null }>
  | ActionOf<'STORE_LOADED_UPGRADES', { payload: ApiResponse<UpgradeInfoRecord[]> }>

/** Only colours in formats that every phone can show and that `shadeColor` can lighten. */
const colorOf = (value: unknown) =>
  /^(#[\da-f]{6}|rgb\(\s*\d+\s*,\s*\d+\s*,\s*\d+\s*\))$/i.test(textOrEmpty(value)) ? textOf(value) : undefined

const readPrize: Readers<StoreEntryRecord> = {
  name: textOrEmpty,
  price: numberOrZero,
  prices: (prices) => recordsOf<StorePriceRecord>(prices, { name: textOrEmpty, price: numberOrZero }),
  card_color: partOf<CardColors>({
    start_color: colorOf,
    end_color: colorOf,
    icon_color: colorOf,
    text_color: colorOf,
  }),
  icon_image: textOrEmpty,
  badge_image: textOrEmpty,
  pattern_image: textOf,
  redeem_url: textOrEmpty,
  category: textOrEmpty,
  available: isTrue,
  totalQuantity: numberOrZero,
}

export const loadStore =
  (params: ApiParams = {}): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.STORE_LOADING })
    try {
      const query = { ...params, deviceLocale: getDeviceCountryAndLocale() }
      const reply = await Api.get('api/v5/getStoreList', query)
      const data = recordOf<StoreListRecord>(reply.data, { entries: (entries) => recordsOf(entries, readPrize) })
      dispatch({ type: ActionTypes.STORE_LOADING_SUCCESS, payload: { ...reply, data } })
    } catch {
      dispatch({ type: ActionTypes.STORE_LOADING_FAIL })
    }
  }

async function requestHistory(params: ApiParams): Promise<HistoryReply> {
  const reply = await Api.get('/api/v5/getStoreHistory', params)
  const data = recordOf<HistoryReply['data']>(reply.data, {
    data: recordsOf,
    current_page: (page) => numberOf(page) ?? numberOf(params.page) ?? 1,
    last_page: numberOf,
  })
  return { ...reply, data }
}

/** Loads the first page of purchases. */
export const loadStoreHistory =
  (params: ApiParams = {}): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.STORE_LOADING_HISTORY })
    try {
      dispatch({ type: ActionTypes.STORE_LOADED_HISTORY, payload: await requestHistory(params) })
    } catch {
      dispatch({ type: ActionTypes.STORE_HISTORY_FAIL })
    }
  }

/** Loads another page of purchases and appends it. */
export const updateStoreHistory =
  (params: { page: number }): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.STORE_UPDATING_HISTROY })
    try {
      dispatch({ type: ActionTypes.STORE_UPDATED_HISTROY, payload: await requestHistory(params) })
    } catch {
      dispatch({ type: ActionTypes.STORE_UPDATED_HISTROY, payload: null })
    }
  }

export const loadUpgrades =
  (params: ApiParams = {}): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.STORE_LOADING_UPGRADES })
    try {
      const reply = await Api.get('/api/v5/getUpgrades', params)
      const data = recordsOf<UpgradeInfoRecord>(reply.data, {
        name: textOrEmpty,
        description: textOrEmpty,
        picture: textOrEmpty,
      })
      dispatch({ type: ActionTypes.STORE_LOADED_UPGRADES, payload: { ...reply, data } })
    } catch {
      dispatch({ type: ActionTypes.STORE_UPGRADES_FAIL })
    }
  }

function historyWith(loaded: StoreHistory | undefined, { data: page }: HistoryReply) {
  const list = joinPage(page, loaded?.list, loaded?.currentPage)
  return list ? { currentPage: page.current_page, lastPage: page.last_page ?? page.current_page, list } : loaded
}

const initialState: StoreState = {
  loading: true,
  error: false,
  loadingHistory: true,
  errorHistory: false,
  updatingHistory: false,
  loadingUpgrades: true,
  errorUpgrades: false,
}

export function prizeStore(state = initialState, action: AppAction): StoreState {
  switch (action.type) {
    case ActionTypes.STORE_LOADING:
      return { ...state, loading: true, error: false }
    case ActionTypes.STORE_LOADING_SUCCESS:
      return { ...state, loading: false, error: false, storeList: action.payload }
    case ActionTypes.STORE_LOADING_FAIL:
      return { ...state, loading: false, error: true }
    case ActionTypes.STORE_LOADING_HISTORY:
      return { ...state, loadingHistory: true, errorHistory: false }
    case ActionTypes.STORE_LOADED_HISTORY:
      return { ...state, loadingHistory: false, errorHistory: false, history: historyWith(undefined, action.payload) }
    case ActionTypes.STORE_HISTORY_FAIL:
      return { ...state, loadingHistory: false, errorHistory: true }
    case ActionTypes.STORE_UPDATING_HISTROY:
      return { ...state, updatingHistory: true }
    case ActionTypes.STORE_UPDATED_HISTROY: {
      const history = action.payload ? historyWith(state.history, action.payload) : state.history
      return { ...state, updatingHistory: false, history }
    }
    case ActionTypes.STORE_LOADING_UPGRADES:
      return { ...state, loadingUpgrades: true, errorUpgrades: false }
    case ActionTypes.STORE_LOADED_UPGRADES:
      return { ...state, loadingUpgrades: false, errorUpgrades: false, upgrades: action.payload }
    case ActionTypes.STORE_UPGRADES_FAIL:
      return { ...state, loadingUpgrades: false, errorUpgrades: true }
    default:
      return state
  }
}
