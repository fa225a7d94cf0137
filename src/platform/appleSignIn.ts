import { Platform } from 'react-native'
import type { AppleSignIn, AppleWebFlow } from './appleSignIn.types'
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
  signIn(webFlow?: AppleWebFlow) {
    if (isNative) return signInNatively()
    return webFlow ? appleWebFlow.start(webFlow) : Promise.reject(new Error('The web flow needs its settings'))
  },
}
