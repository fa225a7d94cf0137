import { analytics } from '@/platform/analytics'
import { crashReporter } from '@/platform/crashReporter'

export const analyticsLogEvent = (name: string, params?: Record<string, unknown>) => analytics.logEvent(name, params)

/** Begins the report of an error that nobody caught. */
export const FATAL_ERROR = 'Fatal error'

/** Reports an error that was caught. Anything but an error object is ignored: a reply's body is private. */
export function recordCrashError(error: unknown, label = FATAL_ERROR, code = 0) {
  if (!(error instanceof Error)) return
  crashReporter.setAttribute('stack', error.stack ?? '')
  crashReporter.recordError(`${label}: ${error.message}`, code)
}
