import type { CrashReporter } from './crashReporter.types'
import { simulator } from './simulator/simulator'

export const crashReporter: CrashReporter = {
  setUserId: (id) => simulator?.note('crashReporter.setUserId', id),
  setAttribute: (name, value) => simulator?.note('crashReporter.setAttribute', name, value),
  recordError: (text, code) => simulator?.note('crashReporter.recordError', text, code),
}
