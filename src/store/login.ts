import type { RegistrationParams } from '@/account/registration/userInfo'
import { Api, type ApiParams, type ApiResponse, refusalOf } from '@/api/Api'
import { recordOf, textOf } from '@/api/read'
import { standardRegisterSteps } from '@/core/AppConstants'
import { recordCrashError } from '@/core/analytics'
import { GLOBAL_USER_ID, GlobalState, isLoggedIn } from '@/core/GlobalState'
import { Router } from '@/navigation/Router'
import { analytics } from '@/platform/analytics'
import { attribution } from '@/platform/attribution'
import { crashReporter } from '@/platform/crashReporter'
import { facebook } from '@/platform/facebook'
import { withoutUser } from '@/session/session'
import { getAuthParam, modalLoginFb } from '@/session/signIn'
import { clearBranchCampaigns } from '@/session/storedLists'
import { type SessionRecord, sessionOf, UserDataStorage } from '@/session/UserDataStorage'
import { type ActionOf, ActionTypes } from './ActionTypes'
import type { AppAction, Thunk, ThunkDispatch } from './RootState'

export type LoginMethod = 'email' | 'fb'

export type Credentials = { email: string; password: string }

/** What the service tells of a signed-in user. The session record takes all of it. */
export type LoginResponse = SessionRecord

/** A registration's reply tells the wizard a little more. */
export type RegisterResponse = LoginResponse & {
  email_confirmed?: boolean
  show_set_friend_code?: boolean
  credits_earn_set_friend_code?: number
}

export interface LoginState {
  /** A sign-in's reply, or after a start the stored session. */
  userData: SessionRecord | null
  loading: boolean
  /** A later success leaves it. */
  error: { type: 'fail' | 'cancelled' | 'no_fb_permission' } | null
  /** True after a sign-in, false after a start with a stored session. */
  wasNotLogged: boolean
}

export type LoginAction =
  | ActionOf<'LOGIN_LOADING' | 'LOGIN_FAIL' | 'LOGIN_CANCELLED' | 'LOGIN_NO_FB_PERMISSION'>
  | ActionOf<'LOGIN_SUCCESS', { payload: SessionRecord; wasNotLogged: boolean }>

/** What an accepted sign-in or registration brings; without a session it has failed all the same. */
function requireSession(data: unknown): LoginResponse {
  const session = sessionOf(data)
  if (!session.internal_token) throw new Error('The service gave no session')
  return session
}

/** Counts the sessions of this run. A late answer must not replace the session of somebody who has signed in since. */
let sessions = 0

/**
 * Asks for a session. Fails without a value when somebody has signed in meanwhile, or the guest has begun to register:
 * what is typed there stays.
 */
export async function loginAttempt(fields: ApiParams): Promise<LoginResponse> {
  if (Api.API_TOKEN) return Promise.reject() // while Facebook or Apple were asking the user
  const before = sessions
  const { params } = await getAuthParam(fields)
  const reply = Api.post('api/v5/authenticationV2', params)
  await reply.catch(() => {})
  if (Router.isOpen('registration') || sessions !== before) return Promise.reject()
  return requireSession((await reply).data)
}

/**
 * Signs in. `credentials` are for "email", which resolves with the service's answer; "fb" resolves without a value. A
 * sign-in that the user or Facebook has ended fails without a value: there is nothing to tell.
 */
export const userLogin =
  (
    method: LoginMethod,
    _acceptedTerms?: number,
    credentials?: Credentials,
  ): Thunk<Promise<LoginResponse | undefined>> =>
  async (dispatch) => {
    dispatch({ type: ActionTypes.LOGIN_LOADING })
    if (method === 'fb') {
      await facebookLogin(dispatch)
      return
    }
    const payload = await loginAttempt({ ...credentials, method })
    await authenticationSuccess(dispatch, payload)
    return payload
  }

/** What a refusal tells of the social network's user who has no account here yet; null for any other failure. */
export function unknownUserOf(failure: unknown) {
  const refusal = refusalOf(failure)
  return refusal?.message === 'user not found' ? refusal.data : null
}

async function facebookLogin(dispatch: ThunkDispatch): Promise<void> {
  const attempt = await modalLoginFb()
  if (attempt.success && attempt.data.isCancelled) {
    dispatch({ type: ActionTypes.LOGIN_CANCELLED })
    return Promise.reject()
  }
  const token = attempt.success ? await facebook.currentAccessToken().catch(() => null) : null
  if (!token) {
    dispatch({ type: ActionTypes.LOGIN_FAIL })
    return Promise.reject()
  }
  let payload: LoginResponse
  try {
    payload = await loginAttempt({
      ...token,
      social: 'fb',
      accepted_tc: 1,
      facebook_token: token.accessToken,
      method: 'fb',
    })
  } catch (failure) {
    const user = unknownUserOf(failure)
    if (!user) throw failure
    return registerWithFacebook(dispatch, user)
  }
  authenticationSuccess(dispatch, payload)
}

/** Leads a social network's user who has no account yet from the sign-in sheet on; without the sheet they have left. */
export function openRegistration(params: RegistrationParams) {
  if (Router.isOpen('modalauthentication') && !Router.isOpen('registration')) Router.jump('registration', params)
}

type FacebookUser = { accessToken?: string; [field: string]: unknown }
export type FacebookProfile = { name?: string; email?: string; [field: string]: unknown }

/** Opens the registration for a Facebook user who has no account yet. */
async function registerWithFacebook(dispatch: ThunkDispatch, user: FacebookUser) {
  try {
    const query = { facebook_token: user.accessToken }
    const { data } = await Api.get('api/v5/getFacebookUserData', query)
    const profile = recordOf<FacebookProfile>(data, { name: textOf, email: textOf })
    openRegistration({
      steps: standardRegisterSteps,
      hasEmail: !!profile.email,
      withPassword: false,
      method: 'fb',
      profileData: { ...profile, ...user, user_name: profile.name, user_email: profile.email },
    })
  } catch (failure) {
    dispatch({ type: ActionTypes.LOGIN_FAIL })
    throw failure
  }
}

/**
 * Creates an account: the wizard's answers in `userInfo` win over what was known before in `profileData`. Fails without a
 * value when somebody has signed in meanwhile.
 */
export const doRegister =
  (
    method: string | null,
    userInfo: ApiParams,
    profileData?: object | null,
  ): Thunk<Promise<ApiResponse<RegisterResponse>>> =>
  async (dispatch) => {
    const before = sessions
    try {
      const { params } = await getAuthParam({ social: method, accepted_tc: 1 })
      const body = { ...params, method, ...profileData, ...userInfo }
      const reply = await Api.post('api/v5/register', {}, 60000, {}, body)
      if (sessions !== before) return Promise.reject()
      const data: RegisterResponse = requireSession(reply.data)
      authenticationSuccess(dispatch, { ...data, new_user: true })
      return { ...reply, data }
    } catch (failure) {
      if (sessions !== before) return Promise.reject()
      dispatch({ type: ActionTypes.LOGIN_FAIL })
      throw failure
    }
  }

let followSignIn = () => {}
let prepareTabs: () => Promise<unknown> = async () => {}

/** The app root sets what the app does once another user has come, and what it loads before they see the tabs. */
export function setSignInHandler(handler: () => void, prepare: typeof prepareTabs) {
  followSignIn = handler
  prepareTabs = prepare
}

function identify(userId: number, isNewUser: boolean) {
  crashReporter.setUserId(String(userId))
  analytics.setUserId(String(userId))
  attribution.setIdentity(String(userId))
  if (isNewUser) attribution.completeRegistration()
  GlobalState.set({ [GLOBAL_USER_ID]: userId })
  clearBranchCampaigns().catch(() => {}) // they are reported once more
}

/**
 * Makes the user of a sign-in's reply the app's user. Once the session is stored it resolves with the step that opens
 * the scene this user comes to next.
 */
export async function startSession(payload: LoginResponse): Promise<() => Promise<void>> {
  const wasLoggedIn = isLoggedIn()
  sessions++
  Api.API_TOKEN = payload.internal_token ?? null
  if (payload.user_id) identify(payload.user_id, payload.isNewUser === true)

  const known = UserDataStorage.getData()
  // A user whose token couldn't be read at the start has not signed out.
  const isAnother = !!known?.user_id && !!payload.user_id && known.user_id !== payload.user_id
  const record: SessionRecord = { ...(isAnother ? withoutUser(known) : known), ...payload }
  UserDataStorage.unfreezeCreditsData = payload.unfreezeCreditsData ?? null
  await UserDataStorage.setData(record)
  return async () => {
    if (payload.registration_completed || !payload.isActive) {
      if (!wasLoggedIn && !payload.isNewUser) {
        await prepareTabs()
        if (!isLoggedIn()) return // the service has ended the session at once
        Router.reset('main')
      }
    } else if (payload.method !== 'ig' || !payload.user_id) Router.replace('registrationPrompt', { data: record })
    if (!wasLoggedIn) followSignIn()
  }
}

/** The same for the store's own sign-ins. Resolves once the scene has changed, or the session couldn't be stored. */
export const authenticationSuccess = (dispatch: ThunkDispatch, payload: LoginResponse) =>
  startSession(payload).then(
    (openNextScene) => {
      dispatch({ type: ActionTypes.LOGIN_SUCCESS, payload, wasNotLogged: true })
      return openNextScene()
    },
    (error) => recordCrashError(error, 'Failed setting `userData` during login', 2),
  )

/** Takes the stored session into the store, when there is one. */
export const reduceUserData =
  (record: SessionRecord | null): Thunk =>
  (dispatch) => {
    if (record) dispatch({ type: ActionTypes.LOGIN_SUCCESS, payload: record, wasNotLogged: false })
  }

/** Applies what the Instagram authorization page has returned. */
export const endLoginInstagram =
  (payload: LoginResponse): Thunk =>
  (dispatch) =>
    authenticationSuccess(dispatch, payload)

const initialState: LoginState = { userData: null, loading: false, error: null, wasNotLogged: false }

export function login(state = initialState, action: AppAction): LoginState {
  switch (action.type) {
    case ActionTypes.LOGIN_LOADING:
      return { ...state, loading: true }
    case ActionTypes.LOGIN_SUCCESS:
      return { ...state, loading: false, userData: action.payload, wasNotLogged: action.wasNotLogged }
    case ActionTypes.LOGIN_FAIL:
      return { ...state, loading: false, error: { type: 'fail' } }
    case ActionTypes.LOGIN_CANCELLED:
      return { ...state, loading: false, error: { type: 'cancelled' } }
    case ActionTypes.LOGIN_NO_FB_PERMISSION:
      return { ...state, loading: false, error: { type: 'no_fb_permission' } }
    default:
      return state
  }
}
