import type { ErrorHandler, ErrorHook } from './errorHook.types'

interface ErrorUtils {
  getGlobalHandler(): ErrorHandler | undefined
  setGlobalHandler(handler: ErrorHandler): void
}

// React Native puts it there before any code of the app runs, and offers no import for it.
const errorUtils = () => (globalThis as unknown as { ErrorUtils: ErrorUtils }).ErrorUtils

export const errorHook: ErrorHook = {
  get: () => errorUtils().getGlobalHandler(),
  set: (handler) => errorUtils().setGlobalHandler(handler),
}
