import type { Facebook, FacebookLogin, FacebookToken } from './facebook.types'
import { simulator } from './simulator/simulator'

const CANCELLED = { isCancelled: true }

export const facebook: Facebook = {
  logIn: async (permissions) => (simulator?.ask('facebook.logIn', permissions) as FacebookLogin) ?? CANCELLED,
  currentAccessToken: async () => (simulator?.ask('facebook.currentAccessToken') as FacebookToken) ?? null,
  logOut: () => simulator?.note('facebook.logOut'),
  canShare: async (content) => Boolean(simulator?.ask('facebook.canShare', content)),
  share: async (content) => (simulator?.ask('facebook.share', content) as { isCancelled: boolean }) ?? CANCELLED,
}
