import type { ActionOf } from './ActionTypes'
import type { ChatAction, ChatState } from './chat'
import type { CreditConverterAction, CreditConverterState } from './creditConverter'
import type { ImageZoomAction, ImageZoomState } from './imageZoom'
import type { InviteCodeAction, InviteCodeState } from './inviteCode'
import type { LoginAction, LoginState } from './login'
import type { OtherProfileAction, OtherProfileState } from './otherProfile'
import type { StoreSliceAction, StoreState } from './prizeStore'
import type { ProfileAction, ProfileState } from './profile'
import type { PushNotificationAction, PushNotificationState } from './pushNotification'
import type { TokenSenderAction, TokenSenderState } from './tokenSender'
import type { UploadContentAction, UploadContentState } from './uploadContent'
import type { UserDataAction, UserDataState } from './userData'
import type { WalletAction, WalletState } from './wallet'

export interface RootState {
  login: LoginState
  store: StoreState
  profile: ProfileState
  otherProfile: OtherProfileState
  userData: UserDataState
  chat: ChatState
  uploadContent: UploadContentState
  wallet: WalletState
  creditConverter: CreditConverterState
  tokenSender: TokenSenderState
  inviteCode: InviteCodeState
  pushNotification: PushNotificationState
  imageZoom: ImageZoomState
}

export type AppAction =
  | ActionOf<'USER_LOGOUT'>
  | LoginAction
  | StoreSliceAction
  | ProfileAction
  | OtherProfileAction
  | UserDataAction
  | ChatAction
  | UploadContentAction
  | WalletAction
  | CreditConverterAction
  | TokenSenderAction
  | InviteCodeAction
  | PushNotificationAction
  | ImageZoomAction

export interface AppDispatch {
  <Result>(thunk: Thunk<Result>): Result
  <Action extends AppAction>(action: Action): Action
}

/** The dispatch function that thunks get. It returns nothing, because after a sign-out it does nothing. */
export type ThunkDispatch = (action: AppAction | Thunk<unknown>) => void

/** An asynchronous action. It can't read the state: pass everything it needs to its action creator. */
export type Thunk<Result = void> = (dispatch: ThunkDispatch) => Result
