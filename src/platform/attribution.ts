import type { Attribution } from './attribution.types'

// Loaded on first use, because loading it already starts a session with the attribution service.
const sdk = () => require('react-native-branch') as typeof import('react-native-branch')

export const attribution: Attribution = {
  subscribe: (listener) =>
    sdk().default.subscribe({ onOpenComplete: ({ error, params }) => listener({ error, params }) }),
  setIdentity: (id) => sdk().default.setIdentity(id),
  logout: () => sdk().default.logout(),
  completeRegistration() {
    const { BranchEvent } = sdk()
    new BranchEvent(BranchEvent.CompleteRegistration).logEvent().catch(() => {}) // a lost event is no problem
  },
  logEvent(name, params) {
    const { BranchEvent } = sdk()
    new BranchEvent(name, undefined, { customData: params }).logEvent().catch(() => {})
  },
}
