import { Api } from '@/api/Api'
import type { PaginatedPage } from '@/api/Paginator'
import { numberOf, numberOrZero, recordsOf, textOrEmpty } from '@/api/read'
import { inOrder } from '@/core/inOrder'
import { Latest } from '@/core/Latest'
import type { ChatCategory, ChatMessage } from '@/notifications/records'
import { getNotificationOffset, setNotificationOffset } from '@/session/storedLists'
import { type ActionOf, ActionTypes } from './ActionTypes'
import { joinPage } from './joinPage'
import type { AppAction, Thunk } from './RootState'
import { readChatMessage } from './readChatMessage'

/** A category's id, or the tab that lists them all. */
export type ChatTab = 'All' | number

export interface ChatMessages {
  hasNextPage: boolean
  nextPage: number
  data: ChatMessage[]
}

export type ChatRequest = { category: ChatTab; search_text?: string | null; page?: number }

/** The notification centre. The last three fields exist once per tab, from the tab's first request on. */
export interface ChatState {
  loadingCategories: boolean
  /** The index is the category id. */
  chatCategories: ChatCategory[]
  errorCategories: boolean
  /** The selected tab. */
  index: ChatTab
  unreadedNotifications: number
  /** How many messages were sent to all users since the notification centre was last read. */
  offsetNotification: number
  search_text: string | null
  [loading: `loadingChatC_${string}`]: boolean
  [error: `errorChatC_${string}`]: boolean
  [messages: `chatDataC_${string}`]: ChatMessages
}

export type ChatAction =
  | ActionOf<'CHAT_CATEGORY_LOADING' | 'CHAT_CATEGORY_FAIL'>
  | ActionOf<'CHAT_CATEGORY_SUCCESS', { payload: ChatCategory[] }>
  | ActionOf<'CHAT_LOADING', { params: ChatRequest }>
  | ActionOf<'CHAT_LOADING_SUCCESS', { payload: { params: ChatRequest; data: PaginatedPage<ChatMessage> } }>
  | ActionOf<'CHAT_LOADING_FAIL', { payload: { params: ChatRequest } }>
  | ActionOf<'SET_POSITION_AND_TAB_INDEX_CHAT', { index: ChatTab }>
  | ActionOf<'SET_UNREADED_NOTIFICATIONS_SUCCESS' | 'SET_OFFSET_NOTIFICATIONS_SUCCESS', { value: number }>
  | ActionOf<'ADD_UNREADED_NOTIFICATIONS_SUCCESS', { category?: number }>
  | ActionOf<
      'UPDATE_CHAT_CATEGORIES_SUCCESS',
      { data: { newChatCategories: ChatCategory[]; notificationsReaded: number | null } }
    >

export const loadChatCategories = (): Thunk<Promise<void>> => async (dispatch) => {
  dispatch({ type: ActionTypes.CHAT_CATEGORY_LOADING })
  try {
    const { data } = await Api.get<{ categories: ChatCategory[] }>('api/v5/getCategoryChat')
    const payload = recordsOf<ChatCategory>(data.categories, {
      category_id: numberOrZero,
      name: textOrEmpty,
      unread_count: numberOrZero,
    })
    dispatch({ type: ActionTypes.CHAT_CATEGORY_SUCCESS, payload })
  } catch {
    dispatch({ type: ActionTypes.CHAT_CATEGORY_FAIL })
  }
}

const requests = new Map<ChatTab, Latest>()

/**
 * Loads a page of a tab. Without `page` it loads the first one, which replaces the tab's list. Responses to earlier
 * requests for the same tab are ignored.
 */
export const loadChat =
  (params: ChatRequest): Thunk<Promise<void>> =>
  async (dispatch) => {
    const latest = requests.get(params.category) ?? new Latest()
    requests.set(params.category, latest)
    const isLatest = latest.begin()
    dispatch({ type: ActionTypes.CHAT_LOADING, params })
    try {
      const { data: page } = await Api.get<PaginatedPage<ChatMessage>>('api/v5/getChatV2', params)
      if (!isLatest()) return
      const current_page = numberOf(page.current_page) ?? 1
      const data = { ...page, current_page, data: recordsOf(page.data).map(readChatMessage) }
      dispatch({ type: ActionTypes.CHAT_LOADING_SUCCESS, payload: { params, data } })
    } catch {
      if (isLatest()) dispatch({ type: ActionTypes.CHAT_LOADING_FAIL, payload: { params } })
    }
  }

export const setPositionAndTabIndexChat = (index: ChatTab): ChatAction => ({
  type: ActionTypes.SET_POSITION_AND_TAB_INDEX_CHAT,
  index,
})

export const setUnreadNotifications = (value: number): ChatAction => ({
  type: ActionTypes.SET_UNREADED_NOTIFICATIONS_SUCCESS,
  value,
})

/** Adds one to the unread messages, and to those of the category if it is given. */
export const addUnreadNotifications = (category?: number): ChatAction => ({
  type: ActionTypes.ADD_UNREADED_NOTIFICATIONS_SUCCESS,
  category,
})

const readOffset = async () => Number.parseInt((await getNotificationOffset()) ?? '', 10) || 0

/** Adds `n` to the count of messages to all users; 0 resets the count. */
export const setOffsetNotifications =
  (n: number): Thunk<Promise<void>> =>
  (dispatch) =>
    // One at a time: each call adds to the count that the previous call has stored.
    inOrder('notificationOffset', async () => {
      const value = n === 0 ? 0 : (await readOffset()) + n
      const stored = setNotificationOffset(value)
      dispatch({ type: ActionTypes.SET_OFFSET_NOTIFICATIONS_SUCCESS, value })
      await stored
    }).catch(() => {}) // after a restart the old count is back

export const getOffsetNotifications = (): Thunk<Promise<void>> => async (dispatch) => {
  try {
    dispatch({ type: ActionTypes.SET_OFFSET_NOTIFICATIONS_SUCCESS, value: await readOffset() })
  } catch {} // keep the current count
}

/** After messages were read: takes the updated categories and the number of messages read, or null for all. */
export const updateChatCategories = (
  newChatCategories: ChatCategory[],
  notificationsReaded: number | null = null,
): ChatAction => ({
  type: ActionTypes.UPDATE_CHAT_CATEGORIES_SUCCESS,
  data: { newChatCategories, notificationsReaded },
})

/** Identifies a notification: it has no id, and some have their text only in `extra_data`. */
export const keyOfMessage = ({ category_id, date, id_photo, id_campaign, message, extra_data }: ChatMessage) =>
  [category_id, date, id_photo, id_campaign, message, JSON.stringify(extra_data)].join(' ')

function messagesWith(loaded: ChatMessages | undefined, page: PaginatedPage<ChatMessage>) {
  const joined = joinPage(page, loaded?.data, loaded && loaded.nextPage - 1)
  if (!joined) return loaded
  // Each new notification moves one that is already listed onto the next page: remove these duplicates.
  const data = [...new Map(joined.map((message) => [keyOfMessage(message), message])).values()]
  return { hasNextPage: page.next_page_url !== null, nextPage: page.current_page + 1, data }
}

const initialState: ChatState = {
  loadingCategories: false,
  chatCategories: [],
  errorCategories: false,
  index: 'All',
  unreadedNotifications: 0,
  offsetNotification: 0,
  search_text: null,
}

export function chat(state = initialState, action: AppAction): ChatState {
  switch (action.type) {
    case ActionTypes.CHAT_CATEGORY_LOADING:
      return { ...state, loadingCategories: true, errorCategories: false }
    case ActionTypes.CHAT_CATEGORY_SUCCESS:
      return { ...state, loadingCategories: false, errorCategories: false, chatCategories: action.payload }
    case ActionTypes.CHAT_CATEGORY_FAIL:
      return { ...state, loadingCategories: false, errorCategories: true }

    case ActionTypes.CHAT_LOADING: {
      const { category } = action.params
      return { ...state, [`loadingChatC_${category}`]: true, [`errorChatC_${category}`]: false }
    }
    case ActionTypes.CHAT_LOADING_SUCCESS: {
      const { params, data } = action.payload
      return {
        ...state,
        [`loadingChatC_${params.category}`]: false,
        [`errorChatC_${params.category}`]: false,
        [`chatDataC_${params.category}`]: messagesWith(state[`chatDataC_${params.category}`], data),
        search_text: params.search_text ?? null,
      }
    }
    case ActionTypes.CHAT_LOADING_FAIL: {
      const { category } = action.payload.params
      return { ...state, [`loadingChatC_${category}`]: false, [`errorChatC_${category}`]: true }
    }

    case ActionTypes.SET_POSITION_AND_TAB_INDEX_CHAT:
      return { ...state, index: action.index }
    case ActionTypes.SET_UNREADED_NOTIFICATIONS_SUCCESS:
      return { ...state, unreadedNotifications: action.value }
    case ActionTypes.SET_OFFSET_NOTIFICATIONS_SUCCESS:
      return { ...state, offsetNotification: action.value }
    case ActionTypes.ADD_UNREADED_NOTIFICATIONS_SUCCESS:
      return {
        ...state,
        unreadedNotifications: state.unreadedNotifications + 1,
        chatCategories: state.chatCategories.map((category, id) =>
          id === action.category ? { ...category, unread_count: category.unread_count + 1 } : category,
        ),
      }
    case ActionTypes.UPDATE_CHAT_CATEGORIES_SUCCESS: {
      const { newChatCategories, notificationsReaded } = action.data
      const unread = notificationsReaded === null ? 0 : state.unreadedNotifications - notificationsReaded
      return { ...state, chatCategories: newChatCategories, unreadedNotifications: Math.max(0, unread) }
    }
    default:
      return state
  }
}
