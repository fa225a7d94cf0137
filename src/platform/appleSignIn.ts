import { Platform } from 'react-native'
import type { AppleSignIn } from './appleSignIn.types'
import { appleWebFlow } from './appleWebFlow'

async function signInNatively() {
  const { AppleAuthenticationScope, signInAsync } =
    require('expo-apple-authentication') as typeof import('expo-apple-authentication')
  const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME]
  return { ...(await signInAsync({ requestedScopes })) }
}

const isNative = Platform.OS === 'ios'

export const appleSignIn: AppleSignIn = {
  isNative,
  isSupported: true,
  signIn(webFlow, openPage) {
    if (isNative) return signInNatively()
    if (webFlow && openPage) return appleWebFlow(webFlow, openPage)
    return Promise.reject(new Error('The web flow needs its settings and a page'))
  },
}
