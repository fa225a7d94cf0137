import type { AppleCredential, AppleWebFlow } from './appleSignIn.types'
import { Signal } from './signal'

export interface AppleRequest extends AppleWebFlow {
  /** Apple's page, with the settings in its query. */
  url: string
  /** Call it with the page's unchanged answer, or with null when the user closes the page. */
  end(answer: Record<string, string> | null): void
}

const requests = new Signal<AppleRequest | null>()

function pageOf({ clientId, redirectUri, nonce, state }: AppleWebFlow) {
  const query = {
    client_id: clientId,
    redirect_uri: redirectUri,
    response_type: 'code',
    response_mode: 'form_post',
    scope: 'name email',
    nonce,
    state,
  }
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
  return `https://appleid.apple.com/auth/authorize?${pairs.join('&')}`
}

export const appleWebFlow = {
  requests,
  start: (settings: AppleWebFlow) =>
    new Promise<AppleCredential>((resolve, reject) => {
      if (!requests.hasListeners) return reject(new Error('AppleWebFlowPage is not mounted'))
      requests.emit({
        ...settings,
        url: pageOf(settings),
        end(answer) {
          requests.emit(null)
          // An answer with another state belongs to a request that this app didn't make.
          if (answer?.code && answer.state === settings.state) resolve({ ...answer, nonce: settings.nonce })
          else reject(new Error(answer ? 'Apple refused the sign-in' : 'The sign-in was cancelled'))
        },
      })
    }),
}
