import { recordOf, textOf } from '@/api/read'
import {
  APPLE_WEB_SERVICE_IDENTIFIER,
  AppleLoginRegisterSteps,
  BaseUrl,
  registrationAppleDataRequired,
} from '@/core/AppConstants'
import { Router } from '@/navigation/Router'
import { appleSignIn } from '@/platform/appleSignIn'
import type { AppleCredential } from '@/platform/appleSignIn.types'
import { randomId } from '@/platform/randomId'
import { type LoginResponse, loginAttempt, openRegistration, startSession, unknownUserOf } from '@/store/login'

function register(data: unknown) {
  const user = recordOf<{ email?: string }>(data, { email: textOf })
  openRegistration({
    steps: AppleLoginRegisterSteps,
    dataRequired: registrationAppleDataRequired,
    hasEmail: !!user.email,
    withPassword: false,
    method: 'apple',
    profileData: { ...user, user_email: user.email },
  })
}

export const AppleSignIn = {
  /** Shows Apple's sign-in. Rejects if the user cancels or Apple refuses. */
  requestCredential: () =>
    appleSignIn.isNative
      ? appleSignIn.signIn()
      : appleSignIn.signIn(
          {
            clientId: APPLE_WEB_SERVICE_IDENTIFIER,
            redirectUri: `${BaseUrl}api/apple-auth/callback`,
            nonce: randomId(),
            state: randomId(),
          },
          (page) => Router.push('appleLogin', page),
        ),

  /** Starts the user's session, or the registration if the service doesn't know the user. */
  async loginWithApple(credential: AppleCredential, isLatest?: () => boolean) {
    let reply: LoginResponse
    try {
      reply = await loginAttempt({ appleData: credential, method: 'apple' }, isLatest)
    } catch (failure) {
      const user = unknownUserOf(failure)
      if (!user) throw failure
      return register(user)
    }
    const openNextScene = await startSession(reply)
    openNextScene()
  },
}
