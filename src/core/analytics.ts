import { analytics } from '@/platform/analytics'
import { crashReporter } from '@/platform/crashReporter'

export const analyticsLogEvent = (name: string, params?: Record<string, unknown>) => analytics.logEvent(name, params)

/** Begins the report of an error that nobody caught. */
export const FATAL_ERROR = 'Fatal error'

/** Queries carry passwords and tokens: of an address in the text only what comes before its query is reported. */
export const withoutQueries = (text: string) => text.replace(/(https?:\/\/[^\s?"']*)\?[^\s"')]*/gi, '$1')

/** Reports an error that was caught. Anything but an error object is ignored: a reply's body is private. */
export function recordCrashError(error: unknown, label = FATAL_ERROR, code = 0) {
  if (!(error instanceof Error)) return
  crashReporter.setAttribute('stack', withoutQueries(error.stack ?? ''))
  crashReporter.recordError(withoutQueries(`${label}: ${error.message}`), code)
}
