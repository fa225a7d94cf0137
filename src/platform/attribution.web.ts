import type { Attribution } from './attribution.types'
import { simulator } from './simulator/simulator'

export const attribution: Attribution = {
  subscribe: (listener) => simulator?.attributedLinks.subscribe(listener) ?? (() => {}),
  setIdentity: (id) => simulator?.note('attribution.setIdentity', id),
  logout: () => simulator?.note('attribution.logout'),
  completeRegistration: () => simulator?.note('attribution.completeRegistration'),
  logEvent: (name, params) => simulator?.note('attribution.logEvent', name, ...(params ? [params] : [])),
}
