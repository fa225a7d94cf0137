import type { AppleCredential, AppleSignIn } from './appleSignIn.types'
import { simulator } from './simulator/simulator'

export const appleSignIn: AppleSignIn = {
  isNative: simulator?.facts.os === 'ios',
  get isSupported() {
    return simulator !== null && simulator.answers['appleSignIn.isSupported'] !== false
  },
  async signIn(webFlow) {
    const credential = await simulator?.ask('appleSignIn.signIn', ...(webFlow ? [webFlow] : []))
    if (!credential) throw new Error('The sign-in was cancelled')
    return credential as AppleCredential
  },
}
