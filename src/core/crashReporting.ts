import { FATAL_ERROR } from '@/core/analytics'
import { crashReporter } from '@/platform/crashReporter'
import { errorHook } from '@/platform/errorHook'

/** Reports every error that nobody catches; what the system does with it happens all the same. */
export function setupCrashReporting() {
  const systemHandler = errorHook.get()
  errorHook.set((...args) => {
    const error = args[0] || 'Unknown'
    if (error instanceof Error) {
      crashReporter.setAttribute('stack', error.stack ?? '')
      crashReporter.recordError(`${FATAL_ERROR}: ${error.message}`, 0)
    } else crashReporter.recordError(`${FATAL_ERROR}: ${error}`, 0)
    systemHandler?.(...args)
  })
}
