import type { Analytics } from './analytics.types'
import { simulator } from './simulator/simulator'

export const analytics: Analytics = {
  setUserId: (id) => simulator?.note('analytics.setUserId', id),
  logScreenView: (name, screenClass) => simulator?.note('analytics.logScreenView', name, screenClass),
  logEvent: (name, params) => simulator?.note('analytics.logEvent', name, ...(params ? [params] : [])),
}
