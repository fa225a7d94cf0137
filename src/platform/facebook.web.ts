import type { Facebook, FacebookLogin, FacebookToken } from './facebook.types'
import { simulator } from './simulator/simulator'

const CANCELLED = { isCancelled: true }

export const facebook: Facebook = {
  requestTracking: async () => simulator?.answers['facebook.requestTracking'] !== false,
  logIn: async (permissions) => ((await simulator?.ask('facebook.logIn', permissions)) as FacebookLogin) ?? CANCELLED,
  currentAccessToken: async () => ((await simulator?.ask('facebook.currentAccessToken')) as FacebookToken) ?? null,
  logOut: () => simulator?.note('facebook.logOut'),
  canShare: async (content) => Boolean(await simulator?.ask('facebook.canShare', content)),
  share: async (content) => ((await simulator?.ask('facebook.share', content)) as typeof CANCELLED) ?? CANCELLED,
}
