import type { AppleCredential, ApplePage, AppleWebFlow } from './appleSignIn.types'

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

export const appleWebFlow = (settings: AppleWebFlow, openPage: (page: ApplePage) => void) =>
  new Promise<AppleCredential>((resolve, reject) => {
    openPage({
      url: pageOf(settings),
      redirectUri: settings.redirectUri,
      end(answer) {
        // An answer with another state belongs to a request that this app didn't make.
        if (answer?.code && answer.state === settings.state) resolve({ ...answer, nonce: settings.nonce })
        else reject(new Error(answer ? 'Apple refused the sign-in' : 'The sign-in was cancelled'))
      },
    })
  })
