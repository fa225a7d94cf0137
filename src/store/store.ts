import { applyMiddleware, combineReducers, legacy_createStore, type Middleware, type Reducer } from 'redux'
import { sameUserCheck } from '@/core/GlobalState'
import { ActionTypes } from './ActionTypes'
import { chat } from './chat'
import { creditConverter } from './creditConverter'
import { imageZoom } from './imageZoom'
import { inviteCode } from './inviteCode'
import { login } from './login'
import { otherProfile } from './otherProfile'
import { prizeStore } from './prizeStore'
import { profile } from './profile'
import { pushNotification } from './pushNotification'
import type { AppAction, AppDispatch, RootState, ThunkDispatch } from './RootState'
import { tokenSender } from './tokenSender'
import { uploadContent } from './uploadContent'
import { userData } from './userData'
import { wallet } from './wallet'

const slices = combineReducers({
  login,
  store: prizeStore,
  profile,
  otherProfile,
  userData,
  chat,
  uploadContent,
  wallet,
  creditConverter,
  tokenSender,
  inviteCode,
  pushNotification,
  imageZoom,
})

const root: Reducer<RootState, AppAction> = (state, action) =>
  slices(action.type === ActionTypes.USER_LOGOUT ? undefined : state, action)

/**
 * Runs thunks. A thunk continues after its user has signed out, but the actions that it dispatches then are dropped:
 * the store may already be the next user's.
 */
const runThunks: Middleware<AppDispatch, RootState, AppDispatch> =
  ({ dispatch }) =>
  (next) =>
  (action) => {
    if (typeof action !== 'function') return next(action)
    const isSameUser = sameUserCheck()
    const dispatchForUser: ThunkDispatch = (later) => {
      if (isSameUser()) dispatch(later as AppAction)
    }
    return action(dispatchForUser)
  }

export const createAppStore = () =>
  legacy_createStore(root, undefined, applyMiddleware<AppDispatch, RootState>(runThunks))

export const store = createAppStore()
