import { recordOf, textOf, textsOf } from '@/api/read'
import { type Progress, type Reply, TransferFailure, transfer } from '@/api/transfer'
import { BaseUrl, bundleVersion } from '@/core/AppConstants'
import { sameUserCheck } from '@/core/GlobalState'
import { device } from '@/platform/device'
import { formFile } from '@/platform/formFile'
import { screen } from '@/platform/screen'

/** The body of a reply. Which fields it has depends on the endpoint. */
export type ApiResponse<T = unknown> = {
  success?: boolean
  data: T
  message?: string
  title?: string
  showConfirmButton?: boolean
  confirmText?: string
  redirectTo?: string
  /** "Banned", "Delete" or "Pending Delete", in the refusal of an account. */
  type?: string
  /** When the account's deletion was asked for. */
  request_deleted_at?: string
}

const REASON_CONN_ABORTED = 'reason_conn_aborted'
const REASON_SERVER_ERROR = 'reason_server_error'
const REASON_REQUEST_ERROR = 'reason_request_error'
const REASON_TRANSPORT_ERROR = 'reason_transport_error'
const REASON_SIGNED_OUT = 'reason_signed_out'

/** What every failed call rejects with, and every call whose user has signed out before the answer came. */
export class ApiError {
  constructor(
    readonly reason: string,
    /** The reply's body; without a reply a description that holds nothing of the request. */
    readonly error: Partial<ApiResponse>,
    /** The HTTP status; null when no reply came. */
    readonly status: number | null,
    /** The reply's body where it is no record: some refusals are just a word. */
    readonly text?: string,
    /** Whether the user whose call it was still uses the app. */
    readonly isSameUser = () => true,
  ) {}
}

/** No reply came. Whether the service has heard of the call isn't known. */
export const gotNoReply = (failure: unknown) => failure instanceof ApiError && failure.status === null

/** Too slow, or too many calls at once: nothing is said about the call itself. */
const PASSING = [408, 429]

/** The service has understood the call and refused it; any other failure may be over with the next try. */
export const isRefused = (failure: unknown) =>
  failure instanceof ApiError && failure.reason === REASON_REQUEST_ERROR && !PASSING.includes(failure.status ?? 0)

/** The error keys that the service gave for refusing a call; none for any other failure. */
export const errorKeys = (failure: unknown) =>
  failure instanceof ApiError && isRefused(failure) ? textsOf(failure.error.data) : []

export const errorKey = (failure: unknown) => errorKeys(failure)[0] ?? null

/** Whether the body of a 503 says that the service is down for maintenance. */
export const isMaintenance = ({ message }: Partial<ApiResponse>) => message === 'reason_server_maintenance'

/** The service's own words about a call that failed; what isn't text, or says nothing, is absent. */
export interface Refusal {
  title?: string
  message?: string
  showConfirmButton: boolean
  confirmText?: string
  /** The key of a scene. */
  redirectTo?: string
  data: Record<string, unknown>
}

/** Null when no reply came. */
export function refusalOf(failure: unknown): Refusal | null {
  if (!(failure instanceof ApiError) || failure.status === null) return null
  const { title, message, showConfirmButton, confirmText, redirectTo, data } = failure.error
  return {
    title: title || undefined,
    message: message === 'server error' ? undefined : message || undefined,
    showConfirmButton: showConfirmButton === true,
    confirmText: confirmText || undefined,
    redirectTo: redirectTo || undefined,
    data: recordOf(data),
  }
}

/** Null and absent values are not sent; the empty text is. */
export type ApiParams = Record<string, unknown>

export type ApiOptions = {
  onUploadProgress?: (progress: Progress) => void
  /** A good answer resolves the call also after its user has signed out. Any other would reach the next user. */
  outlivesUser?: boolean
}

/** An answer that concerns the account or the whole app, not the single call. */
export type AccountAnswer = { status: number; body: Partial<ApiResponse> }

type Method = 'GET' | 'POST' | 'DELETE'

const DEFAULT_TIMEOUT = 60000

const APP_VERSION = [
  `device-type=${device.os}`,
  `app-version=${device.buildNumber}`,
  `bundle-version=${bundleVersion}`,
  `pr=${screen.pixelRatio}`,
  `d=${screen.width}x${screen.height}`,
].join(';')

let answerHandler: (answer: AccountAnswer) => void = () => {}
const waitingForService: (() => void)[] = []

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

function pairs(name: string, value: unknown): string[] {
  if (value === null || value === undefined) return []
  if (Array.isArray(value)) {
    const flat = !value.some(isObject)
    return value.flatMap((item, i) => pairs(flat ? `${name}[]` : `${name}[${i}]`, item))
  }
  if (isObject(value)) return Object.entries(value).flatMap(([key, item]) => pairs(`${name}[${key}]`, item))
  return [`${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`]
}

function addressOf(path: string, params: ApiParams) {
  const address = /^https?:\/\//i.test(path) ? path : `${BaseUrl.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`
  const query = Object.entries(params).flatMap(([name, value]) => pairs(name, value))
  return query.length ? `${address}${address.includes('?') ? '&' : '?'}${query.join('&')}` : address
}

const bodyFields = {
  message: textOf,
  title: textOf,
  confirmText: textOf,
  redirectTo: textOf,
  type: textOf,
  request_deleted_at: textOf,
}

/** Of a record the fields that all replies share have been read; a reply of "null" is an empty record. */
function bodyOf({ text }: Reply): unknown {
  try {
    const body: unknown = JSON.parse(text)
    return typeof body === 'object' && !Array.isArray(body) ? recordOf<Partial<ApiResponse>>(body, bodyFields) : body
  } catch {
    return text
  }
}

async function uploadForm(photo: unknown, isVideo: boolean) {
  if (typeof photo !== 'string' || !photo) throw new TransferFailure(false)
  const form = new FormData()
  const name = isVideo ? photo.slice(photo.lastIndexOf('/') + 1) : 'photo.jpg'
  await formFile.append(form, 'photo', { uri: photo, name, type: isVideo ? 'video/mp4' : 'image/jpg' })
  return form
}

/** The one way to the service. Each call resolves once with the reply's body or rejects once with an `ApiError`. */
export const Api = {
  REASON_CONN_ABORTED,
  REASON_SERVER_ERROR,
  REASON_REQUEST_ERROR,
  REASON_TRANSPORT_ERROR,
  /** The signed-in user's bearer token; null for a guest. */
  API_TOKEN: null as string | null,
  /** Requests are numbered, so that of two answers the one that was asked for later can hold. */
  lastRequest: 0,
  /** The number of the request whose answer has just come: the answer is read before the next one comes. */
  lastAnswered: 0,

  /** The app root sets what a 401, 409 or 503 does beyond rejecting the call. */
  setAnswerHandler(handler: (answer: AccountAnswer) => void) {
    answerHandler = handler
  },

  /** Resolves with the next call that the service accepts. */
  nextSuccess: () => new Promise<void>((resolve) => waitingForService.push(resolve)),

  get: <T = unknown>(path: string, params?: ApiParams, timeout?: number) =>
    Api.request<T>('GET', path, params, timeout),

  post: <T = unknown>(
    path: string,
    params?: ApiParams,
    timeout?: number,
    options?: ApiOptions,
    body?: FormData | Record<string, unknown> | null,
  ) => Api.request<T>('POST', path, params, timeout, options, body),

  delete: <T = unknown>(path: string, params?: ApiParams, timeout?: number) =>
    Api.request<T>('DELETE', path, params, timeout),

  async request<T = unknown>(
    method: Method,
    path: string,
    params: ApiParams = {},
    timeout = DEFAULT_TIMEOUT,
    { outlivesUser, ...options }: ApiOptions = {},
    body?: FormData | Record<string, unknown> | null,
  ): Promise<ApiResponse<T>> {
    // Read before the first wait: a sign-out right after the call must not change whom it speaks for.
    const token = Api.API_TOKEN
    const isSameUser = sameUserCheck()
    const number = ++Api.lastRequest
    const address = addressOf(path, params)
    const headers: Record<string, string> = { 'QVT-Version-App': APP_VERSION }
    if (token !== null) headers.Authorization = `Bearer ${token}`

    try {
      let content: FormData | string | undefined
      if (method === 'POST' && 'photo' in params) content = await uploadForm(params.photo, params.isVideo === true)
      else if (body instanceof FormData) content = body
      else if (body) {
        headers['Content-Type'] = 'application/json'
        content = JSON.stringify(body)
      }

      const reply = await transfer({ method, address, headers, body: content, timeout, ...options })
      Api.lastAnswered = number
      const { status } = reply
      // A web page is never the service's answer: a hotspot or a proxy has spoken in its place.
      if (status < 500 && /^\s*</.test(reply.text)) throw new TransferFailure(false)
      const answer = bodyOf(reply)
      if (status < 400 || status > 599) {
        for (const resolve of waitingForService.splice(0)) resolve()
        if (outlivesUser || isSameUser()) return answer as ApiResponse<T>
        throw new ApiError(REASON_SIGNED_OUT, {}, status, undefined, isSameUser)
      }

      const error = recordOf<Partial<ApiResponse>>(answer)
      // Maintenance concerns everybody. Any other answer belongs to the session that asked, and would end the present one.
      if (status === 503 || token === Api.API_TOKEN) answerHandler({ status, body: error })
      const reason = status < 500 ? REASON_REQUEST_ERROR : REASON_SERVER_ERROR
      throw new ApiError(reason, error, status, textOf(answer), isSameUser)
    } catch (failure) {
      if (failure instanceof ApiError) throw failure
      const timedOut = failure instanceof TransferFailure && failure.timedOut
      throw new ApiError(
        timedOut ? REASON_CONN_ABORTED : REASON_TRANSPORT_ERROR,
        { message: timedOut ? 'The service took too long.' : 'No reply from the service.' },
        null,
        undefined,
        isSameUser,
      )
    }
  },
}
