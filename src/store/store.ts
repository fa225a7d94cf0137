import { applyMiddleware, combineReducers, legacy_createStore, type Reducer } from 'redux'
import { thunk } from 'redux-thunk'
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
import type { AppDispatch, RootState, StoreAction } from './RootState'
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

const root: Reducer<RootState, StoreAction> = (state, action) =>
  slices(action.type === ActionTypes.USER_LOGOUT ? undefined : state, action)

export const createAppStore = () => legacy_createStore(root, undefined, applyMiddleware<AppDispatch, RootState>(thunk))

export const store = createAppStore()
